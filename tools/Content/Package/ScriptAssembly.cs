/// <summary>Packs the scripts that the game loads at run time, and their signature. The private key stays on this machine.</summary>
static class ScriptAssembly
{
    public static void Pack(Package package, Cache cache, string output)
    {
        byte[] dll = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "Hotfix.dll"));
        string global = Directory.CreateDirectory(Path.Combine(output, "Global")).FullName;
        var (signature, publicKey) = HotfixDomain.Sign(dll, Path.Combine(output, "..", "hotfix-private.pem"));
        package.Add("Runlet/KX_Hotfix.bytes", dll);
        // The signature is cached, because a new one would be different. The same scripts must give the same package: another build may be copying
        // it.
        package.Add("Runlet/KX_Hotfix.sig.bytes", cache.GetOrMake("hotfix_signature", [dll, Cache.Bytes(publicKey)], () => signature));
        File.WriteAllText(Path.Combine(global, "HotfixKey.pem"), publicKey);
    }
}
