/// <summary>The highlight around the target of a guide: a copy of the target that glows beyond its edges.</summary>
public sealed class GuideMaskImage : BlurOutlineImage
{
    public Image Image => (Image)m_Renderer;

    /// <summary>
    /// How far the light reaches beyond the edges of a picture. Enlarging the picture's copy instead would put the light in the wrong places. Only
    /// copies of stretched frames are enlarged, so their value is 0.
    /// </summary>
    public float Reach
    {
        set => Image.ModifyMesh = value > 0 ? mesh => Widen(mesh, value) : null;
    }

    void Widen(MeshBuilder mesh, float reach)
    {
        var vertices = mesh.Vertices;
        if (vertices.Count != 4) return;
        var (first, last) = (vertices[0], vertices[2]);
        var middle = (first.Position + last.Position) / 2;
        var texture = (last.Uv - first.Uv) / (last.Position - first.Position) * reach;
        for (int i = 0; i < vertices.Count; i++)
        {
            var vertex = vertices[i];
            Vector2 side = new(MathF.Sign(vertex.Position.X - middle.X), MathF.Sign(vertex.Position.Y - middle.Y));
            vertices[i] = vertex with { Position = vertex.Position + side * reach, Uv = vertex.Uv + side * texture };
        }
        m_MaterialInstance?.Set("_Reach", new Vector4(Vector2.Abs(texture), 0, 0));
    }

    /// <param name="frames">Frames until the target's picture and place are final. The highlight is hidden until then.</param>
    public void SetData(int frames)
    {
        m_Renderer.Enabled = false;
        App.TimeManager.OnceFrame(frames, () =>
        {
            if (this.Alive()) SetData();
        });
    }

    public void SetData()
    {
        UpdateObjPos();
        SetProperty();
        m_Renderer.Enabled = true;
    }

    public override void SetProperty()
    {
        m_MaterialInstance?.Set("_TextureUV", SpriteRectangle);
        base.SetProperty();
    }
}
