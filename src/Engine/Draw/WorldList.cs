using System.Numerics;

namespace Engine;

/// <summary>
/// All renderers and canvases of the scene, without what lies inside a canvas. They are collected again only when the scene's tree has changed. For
/// each camera they are sorted again, which costs hardly any time while the order stays the same.
/// </summary>
sealed class WorldList
{
    readonly Group _all = new();
    int _version = -1;

    /// <summary>Screen canvases without a camera, which lie over everything.</summary>
    public List<Canvas> Overlays { get; } = [];

    /// <summary>The canvases that aren't inside another one, in the order of the hierarchy.</summary>
    public List<Canvas> Canvases { get; } = [];

    public void Refresh()
    {
        if (_version == Scenes.Version) return;
        _version = Scenes.Version;
        _all.Items.Clear();
        Overlays.Clear();
        Canvases.Clear();
        foreach (var root in Scenes.Roots) Gather(root, _all);
    }

    void Gather(Transform at, Group into)
    {
        if (!at.Object.ActiveSelf) return;
        foreach (var component in at.Object.OwnComponents)
            if (component is Canvas canvas)
            {
                canvas.Tree.Stale = true;
                Canvases.Add(canvas);
                if (canvas is { Mode: CanvasMode.Screen, Camera: null }) Overlays.Add(canvas);
                else into.Add(canvas);
                return;
            }
        foreach (var component in at.Object.OwnComponents)
            if (component is SortingGroup group)
            {
                var inner = new Group();
                into.Add(group, inner);
                into = inner;
                break;
            }
        foreach (var component in at.Object.OwnComponents)
            if (component is Renderer renderer) into.Add(renderer);
        foreach (var child in at.ChildList) Gather(child, into);
    }

    public void Draw(Painter painter, Camera camera) => _all.Draw(painter, camera);

    /// <summary>Renderers that are sorted together, apart from all others.</summary>
    public sealed class Group
    {
        public List<Item> Items { get; } = [];

        public void Add(Component component, Group? inner = null)
        {
            (component as SpriteRenderer)?.Sprite?.Texture.Want();
            Items.Add(new() { Component = component, Inner = inner, Index = Items.Count });
        }

        public static Group Of(Transform root)
        {
            var group = new Group();
            GatherBelow(root, group);
            return group;
        }

        static void GatherBelow(Transform at, Group into)
        {
            if (!at.Object.ActiveSelf) return;
            foreach (var component in at.Object.OwnComponents)
                if (component is Renderer renderer) into.Add(renderer);
            foreach (var child in at.ChildList) GatherBelow(child, into);
        }

        public void Draw(Painter painter, Camera? camera)
        {
            Sort(camera);
            for (int i = 0; i < Items.Count; i++)
            {
                var item = Items[i];
                if (item.Inner != null) item.Inner.Draw(painter, camera);
                else if (item.Component is Canvas canvas)
                {
                    if (canvas.Enabled && canvas.IsSeenBy(camera)) canvas.Tree.Draw(painter);
                }
                else if (item.Component.Enabled && (camera == null || (camera.CullingMask & Layers.Mask(item.Component.Object.Layer)) != 0))
                {
                    painter.World = item.Component.Transform.Matrix;
                    ((Renderer)item.Component).Draw(painter);
                }
            }
        }

        /// <summary>Uses insertion sort, because nearly always everything is already in order.</summary>
        void Sort(Camera? camera)
        {
            var (eye, ahead) = camera == null ? (Vector3.Zero, Vector3.UnitZ)
                : (camera.Transform.Position, Vector3.Transform(Vector3.UnitZ, camera.Transform.Rotation));
            for (int i = 0; i < Items.Count; i++)
            {
                var item = Items[i];
                item.Read(Vector3.Dot(item.Component.Transform.Matrix.Translation - eye, ahead));
                int at = i;
                for (; at > 0 && item.ComesBefore(Items[at - 1]); at--) Items[at] = Items[at - 1];
                Items[at] = item;
            }
        }
    }

    public struct Item
    {
        public Component Component;
        public Group? Inner;
        public int Index;
        int _layer, _order;
        float _distance;

        public void Read(float distance)
        {
            _distance = distance;
            (_layer, _order) = Component switch
            {
                Renderer r => (SortingLayers.IndexOf(r.SortingLayer), r.SortingOrder),
                SortingGroup g => (SortingLayers.IndexOf(g.SortingLayer), g.SortingOrder),
                Canvas c => (SortingLayers.IndexOf(c.SortingLayer), c.SortingOrder),
                _ => (0, 0),
            };
        }

        public readonly bool ComesBefore(in Item other)
        {
            if (_layer != other._layer) return _layer < other._layer;
            if (_order != other._order) return _order < other._order;
            if (MathF.Abs(_distance - other._distance) > 1e-4f) return _distance > other._distance;
            return Index < other.Index;
        }
    }
}

/// <summary>The names of all sorting layers, from back to front.</summary>
public static class SortingLayers
{
    public static readonly List<string> Names = ["Background", "Default", "Element", "Effect", "Front", "UI"];

    /// <summary>Returns the index of "Default" for an unknown layer.</summary>
    public static int IndexOf(string name)
    {
        for (int i = 0; i < Names.Count; i++)
            if (Names[i] == name) return i;
        return Names.IndexOf("Default");
    }
}
