/// <summary>The scripts that the game loads at run time, with their signature. The key that signs stays on this machine.</summary>
static class ScriptAssembly
{
    public static void Pack(Package package, string output)
    {
        byte[] dll = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "Hotfix.dll"));
        string global = Directory.CreateDirectory(Path.Combine(output, "Global")).FullName;
        var (signature, publicKey) = HotfixDomain.Sign(dll, Path.Combine(output, "..", "hotfix-private.pem"));
        package.Add("Runlet/KX_Hotfix.bytes", dll);
        package.Add("Runlet/KX_Hotfix.sig.bytes", signature);
        File.WriteAllText(Path.Combine(global, "HotfixKey.pem"), publicKey);
    }
}
