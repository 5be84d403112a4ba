using System.Reflection;
using System.Runtime.Loader;
using System.Security.Cryptography;

/// <summary>
/// Holds the script assembly, which comes with the resources and so can change without a new application. It shares the game's types and
/// runs with the player's full rights, so only an assembly that we have signed gets in.
/// </summary>
public sealed class HotfixDomain : AssemblyLoadContext
{
    Assembly? m_Assembly;

    /// <summary>The runtime keeps an unloaded domain for as long as anything knows its assembly, the domain itself included.</summary>
    public HotfixDomain() : base("KX_Hotfix", isCollectible: true) => Unloading += _ => m_Assembly = null;

    protected override Assembly? Load(AssemblyName assemblyName) => null; // the game and the framework are the application's own

    /// <summary>
    /// Signs an assembly for the game. Makes the private key when there is none; the public one goes into the package beside the game
    /// itself.
    /// </summary>
    public static (byte[] Signature, string PublicKey) Sign(byte[] dll, string privateKeyFile)
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        if (File.Exists(privateKeyFile)) key.ImportFromPem(File.ReadAllText(privateKeyFile));
        else File.WriteAllText(privateKeyFile, key.ExportPkcs8PrivateKeyPem());
        return (key.SignData(dll, HashAlgorithmName.SHA256), key.ExportSubjectPublicKeyInfoPem());
    }

    /// <summary>Throws when the signature isn't ours or the bytes are no assembly.</summary>
    public void LoadAssembly(byte[] dll, byte[] signature, string publicKey)
    {
        using var key = ECDsa.Create();
        key.ImportFromPem(publicKey);
        if (!key.VerifyData(dll, signature, HashAlgorithmName.SHA256)) throw new CryptographicException("the assembly isn't signed by us");
        using var stream = new MemoryStream(dll, writable: false);
        m_Assembly = LoadFromStream(stream);
    }

    public bool IsLoaded => m_Assembly != null;

    public Type? FindType(string name) => m_Assembly?.GetType(name);

    /// <summary>Calls a static method without arguments. False, and an error in the log, when it is missing or throws.</summary>
    public bool Invoke(string type, string method)
    {
        try
        {
            var found = FindType(type)?.GetMethod(method, BindingFlags.Public | BindingFlags.Static, [])
                ?? throw new MissingMethodException(type, method);
            found.Invoke(null, BindingFlags.DoNotWrapExceptions, null, null, null);
            return true;
        }
        catch (Exception e)
        {
            LogUtil.Error("script assembly:", e.ToString());
            return false;
        }
    }
}
