public enum PlatformEnum
{
    [EnumStringValue("Android")] Android = 1,
    [EnumStringValue("IOS")] IOS = 2,
    [EnumStringValue("OSX")] OSX = 3,
}

/// <summary>Which servers the game uses. The texts are the names of blocks in the global settings file.</summary>
public enum ServerEnvironment
{
    kNone = 0,
    [EnumStringValue("editor_in")] kEditorIn = 1,
    [EnumStringValue("editor_out_stage")] kEditorOutStage = 2,
    [EnumStringValue("editor_out_prod")] kEditorOutProd = 3,
    [EnumStringValue("qa_test")] kQATest = 4,
    [EnumStringValue("qa_normal")] kQANormal = 5,
    [EnumStringValue("native_stage")] kNativeStage = 6,
    [EnumStringValue("native_prod")] kNativeProd = 7,
    [EnumStringValue("tilmor")] kTilmor = 8,
    [EnumStringValue("product")] kProduct = 9,
}

/// <summary>Who distributes the game. The texts are the platform names that the native SDK returns.</summary>
public enum EnumChannel
{
    [EnumStringValue("local")] kNone = 0,
    [EnumStringValue("googleplay")] kGooglePlay = 1,
    [EnumStringValue("huawei")] kHuaWei = 2,
    [EnumStringValue("apple")] kApple = 3,
    [EnumStringValue("zazivire")] kZazivire = 4,
}

/// <summary>The kind of account with which the player has logged in.</summary>
public enum LoginChannel
{
    [EnumStringValue("local")] kNone = 1,
    [EnumStringValue("googleplay")] kGooglePlay = 2,
    [EnumStringValue("huawei")] kHuaWei = 3,
    [EnumStringValue("apple")] kApple = 4,
    [EnumStringValue("facebook")] kFacebook = 5,
}

/// <summary>Why the launcher starts.</summary>
public enum EnumLauncher { kEngineStart = 0, kResUpdate = 1, kGameUpdate = 2, kMultiLogin = 3, kLogout = 4, kChangeServer = 5 }
