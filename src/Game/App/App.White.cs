/// <summary>White users are developers: they get logs and the developer panel.</summary>
public partial class App
{
    bool m_IsWhiteUser;

    public bool AllWhiteUser => false;

    public bool WhiteList => AllWhiteUser || m_IsWhiteUser;

    /// <summary>Exists only for white users; any thread may use it.</summary>
    public LogUtil? LogUtil => global::LogUtil.Instance;
}
