public class EnvInfo : IInfo;

/// <summary>Which server environment the player uses, and whether the player is a developer.</summary>
public sealed class EnvironmentModel : BaseModel
{
    public string env { get; private set; } = "";
    public bool IsWhite { get; set; }

    public override void InitData() => Follow<EnvInfo>();

    public override void InfoChange(object?[] obj)
    {
        var info = (JsonMap)obj[0]!;
        DictUtil.CopyObject(out string? name, info, "env", env);
        DictUtil.CopyObject(out bool white, info, "whiteUser", IsWhite);
        (env, IsWhite) = (name ?? "", white);
    }
}

/// <summary>The holder for the answer to a login, which <see cref="PlatUserModel"/> reads.</summary>
public class LoginInfo : IInfo;
