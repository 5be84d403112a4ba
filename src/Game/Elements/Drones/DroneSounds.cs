/// <summary>Plays the sounds of drones: of the player's own, which are icons on the fight's page, and of those in the street.</summary>
static class DroneSounds
{
    public static void Play(ElemViewAniType type, int drone)
    {
        string? sound = type switch
        {
            ElemViewAniType.appear => "spawn",
            ElemViewAniType.attack or ElemViewAniType.cast => drone.ToString(System.Globalization.CultureInfo.InvariantCulture),
            ElemViewAniType.hit => "hit",
            ElemViewAniType.destroy => "break",
            _ => null,
        };
        if (sound != null) App.AudioPlayer.PlaySound($"duel_drone_{sound}.ogg");
    }
}
