public partial class App
{
    /// <summary>
    /// Looks the model up at each access, so nothing is cached here.
    /// </summary>
    public DCModel DCModel => ModelManager.GetModel<DCModel>();
}
