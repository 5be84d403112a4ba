public partial class App
{
    /// <summary>
    /// Each access asks GetManager again; no reference is kept here.
    /// </summary>
    public static GameUIManager GameUIManager => GetManager<GameUIManager>();
    public static DynamicResolutionUtil DynamicResolutionUtil => GetManager<DynamicResolutionUtil>();
}
