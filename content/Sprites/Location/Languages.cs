namespace Sprites.Location;

/// Pictures that have another version in each language. Only scenes for developers show them.
static class Languages
{
    [Picture("en_us/bg", 150, 150, "#3E8EF0", "M40,122 L75,32 L110,122 M53,92 H97")]
    [Picture("zh_cn/bg", 150, 150, "#F0563E", "M36,46 H114 V92 H36 Z M75,24 V128")]
    static void Letter(Canvas canvas, string color, string letter)
    {
        canvas.Inked(Box(8, 8, 142, 142).Soft(22), color, 8);
        canvas.Stroke(letter, "#FFF0D8", 13);
    }
}
