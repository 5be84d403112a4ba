using System.Numerics;
using Engine;

namespace Sample;

/// <summary>A list of a thousand rows that has objects for only a dozen of them.</summary>
static class ItemList
{
    static readonly string[] s_icons =
        ["icon_mail", "icon_tasks", "icon_trophy", "icon_chat", "icon_music", "icon_settings", "icon_crosshair", "icon_season"];

    public static void Fill(UiRect window)
    {
        var view = Kit.Place("List", window, new(0, -40), new(580, 760));
        view.Object.AddComponent<Image>().Color = Color.Clear;
        view.Object.AddComponent<Mask>();
        var list = view.Object.AddComponent<RecyclingScrollView>();
        list.Content = Kit.Place("Content", view, Vector2.Zero, new(580, 100));
        list.Cell = Row(list.Content).Object;
        list.Spacing = 10;
        list.Count = () => 1000;
        var icons = s_icons.Select(name => Assets.Load<Sprite>($"Textures/Common/{name}.png")).ToArray();
        list.Fill = (index, cell) =>
        {
            cell.Name = $"Row{index}";
            cell.Transform.Find("Icon")!.Object.GetComponent<Image>()!.Sprite = icons[index % icons.Length];
            cell.Transform.Find("Name")!.Object.GetComponent<Label>()!.Text = $"Thing number {index + 1}";
        };
        list.Reload(toStart: true);
    }

    static UiRect Row(UiRect content)
    {
        var row = Kit.Place("Row", content, Vector2.Zero, new(570, 110));
        Kit.Picture("Common/row", row, ImageType.Sliced);
        Kit.Picture("Common/icon_mail", Kit.Place("Icon", row, new(70, 2), new(72, 72), new(0, 0.5f))).KeepAspect = true;
        var name = Kit.Text("", 34, Kit.Place("Name", row, new(60, 2), new(360, 50)), italic: false);
        name.Align = TextAlign.Left;
        row.Object.AddComponent<Button>().PressedScale = 0.98f;
        return row;
    }
}
