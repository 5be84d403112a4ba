using System.Reflection;
using System.Runtime.Loader;
using System.Security.Cryptography;

/// <summary>
/// Holds the script assembly. It comes with the resources, so it can change without a new application. It can do everything that the game itself can
/// do, so only an assembly that we have signed is loaded.
/// </summary>
public sealed class HotfixDomain : AssemblyLoadContext
{
    Assembly? m_Assembly;

    /// <summary>Forgets the assembly when the domain is unloaded. Otherwise the runtime would keep the domain in memory.</summary>
    public HotfixDomain() : base("KX_Hotfix", isCollectible: true) => Unloading += _ => m_Assembly = null;

    protected override Assembly? Load(AssemblyName assemblyName) => null; // scripts use the assemblies that the application has loaded

    /// <summary>
    /// Signs an assembly for the game. If there is no private key yet, one is made. The game needs the public key in its package to check the
    /// signature.
    /// </summary>
    public static (byte[] Signature, string PublicKey) Sign(byte[] dll, string privateKeyFile)
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        if (File.Exists(privateKeyFile)) key.ImportFromPem(File.ReadAllText(privateKeyFile));
        else File.WriteAllText(privateKeyFile, key.ExportPkcs8PrivateKeyPem());
        return (key.SignData(dll, HashAlgorithmName.SHA256), key.ExportSubjectPublicKeyInfoPem());
    }

    /// <summary>Throws if the signature isn't ours or if the bytes aren't an assembly.</summary>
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

    /// <summary>Calls a static method without parameters. If it's missing or throws, logs an error and returns false.</summary>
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
