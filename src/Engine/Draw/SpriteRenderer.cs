using System.Numerics;

namespace Engine;

public sealed partial class SpriteRenderer : Renderer
{
    public Sprite? Sprite;
    public bool FlipX, FlipY;

    /// <summary>The drawn size in world units. Zero means the sprite's own size.</summary>
    public Vector2 Size;

    internal override void Draw(Painter painter)
    {
        if (Sprite == null || Color.A <= 0) return;
        var scale = Size == Vector2.Zero ? new Vector2(0.01f) : Size / Sprite.Size;
        if (FlipX) scale.X = -scale.X;
        if (FlipY) scale.Y = -scale.Y;
        painter.Sprite(Sprite, scale, Color, Material, Properties);
    }
}
