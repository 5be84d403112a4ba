using System.Numerics;
using Engine;
using EngineTests;
using Xunit;

public sealed class LabelConvergeTests : Screen
{
    static SceneObject Child(string name, Transform parent) => new(name, parent, ui: true);

    [Fact]
    public void LentLabelsFollowTheirItemAndGoBackWhenItHides()
    {
        var list = Add<Image>("List", Vector2.Zero, new(400, 600)).Transform;
        var shared = Child("Shared", list).AddComponent<ItemLabelConvergeContainer>();
        var item = Child("Item", list).AddComponent<ItemLabelConverge>();
        item.m_ConvergeContainer = shared;
        Label[] labels = [Child("Name", item.Transform).AddComponent<Label>(),
            Child("Count", Child("Plate", item.Transform).Transform).AddComponent<Label>()];
        labels[1].Transform.LocalPosition = new(30, 5, 0);

        item.Enable();
        Assert.All(labels, label => Assert.Equal(shared.Transform, label.Transform.Parent));
        item.Transform.LocalPosition = new(10, -80, 0);
        Host.Step();
        Assert.True(Vector3.Distance(item.Transform.ToWorld(new(30, 5, 0)), labels[1].Transform.Position) < 0.001f);

        item.Object.SetActive(false);
        Assert.Equal(["Item", "Plate"], labels.Select(label => label.Transform.Parent!.Object.Name));
        Assert.All(labels, label => Assert.False(label.Object.ActiveInHierarchy));
        Assert.Equal(new(30, 5, 0), labels[1].Transform.LocalPosition);
    }
}
