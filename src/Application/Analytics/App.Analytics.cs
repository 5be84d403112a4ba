public partial class App
{
    /// <summary>
    /// Asks the manager at each access and keeps no reference here.
    /// </summary>
    public static DCModel DCModel => ModelManager.GetModel<DCModel>();
}
