public class EnvInfo : IInfo;

/// <summary>Which servers this player uses, and whether he is a developer.</summary>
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

/// <summary>The answer to a login; the platform user's model reads it.</summary>
public class LoginInfo : IInfo;
