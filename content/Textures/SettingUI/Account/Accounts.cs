/*
 * Draws the icons of the login choices, each 56 by 56 and measured from the top left corner, with
 * shapes kept between 4 and 52 to leave a margin. The methods don't call each other; the name in
 * the attribute, not that of the method, identifies a picture. Details are painted after the shape
 * that carries them.
 */
namespace Textures.SettingUI.Account;

/// The kinds of accounts with which players can log in.
static class Accounts
{
    /// <summary>
    /// The light colour shared by the lines in the bubble and the screen and button of the phone.
    /// </summary>
    const string Sheet = "#FFF8E8";

    [Picture("icon_guest", 56, 56)]
    static void Guest(Canvas canvas)
    {
        canvas.Inked("M8,51 C8,38 16,32 28,32 C40,32 48,38 48,51 Z", Steel, 3);
        canvas.Inked(Circle(28, 19, 13), Steel, 3);
    }

    /// A fruit with a leaf.
    [Picture("icon_apple", 56, 56)]
    static void Fruit(Canvas canvas)
    {
        canvas.Inked(
            "M28,16 C33,11 48,12 48,27 C48,40 39,52 33,52 C31,52 30,51 28,51 C26,51 25,52 23,52 C17,52 8,40 8,27 C8,12 23,11 28,16 Z",
            Red,
            3
        );
        // The leaf starts at 28, 15, just above the notch of the fruit at 28, 16.
        canvas.Inked("M28,15 C28,8 32,4 39,4 C39,11 35,15 28,15 Z", "#5FE0B8", 3);
    }

    /// A speech bubble with two lines of text.
    [Picture("icon_facebook", 56, 56)]
    static void Bubble(Canvas canvas)
    {
        canvas.Inked("M5,10 H51 V38 H30 L18,49 V38 H5 Z", Blue, 3);
        canvas.Stroke("M15,20 H41 M15,28 H33", Sheet, 4);
    }

    /// A screen on its foot.
    [Picture("icon_google", 56, 56)]
    static void Screen(Canvas canvas)
    {
        canvas.Inked("M22,36 H34 L37,48 H19 Z", "#8C83B8", 3);
        canvas.Inked(Box(6, 8, 50, 38).Soft(4), Blue, 3);
        canvas.Fill("M11,13 H45 V33 Z", "#5FE0B8");
    }

    [Picture("icon_huawei", 56, 56)]
    static void Phone(Canvas canvas)
    {
        canvas.Inked(Box(15, 4, 41, 52).Soft(5), Red, 3);
        canvas.Fill(Box(19, 11, 37, 41), Sheet);
        canvas.Fill(Circle(28, 46.5, 2.5), Sheet);
    }
}
