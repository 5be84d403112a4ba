public partial class App
{
    public static AudioPlayer AudioPlayer => GetManager<AudioPlayer>();
}
