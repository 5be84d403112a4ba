/// <summary>The configuration tables, checked by reading them as the game does, then scrambled.</summary>
static class TableFiles
{
    /// <summary>A list, not a table: the game reads it as it stands.</summary>
    const string ObtainWays = "Config/item_obtain_way.json";

    public static void Pack(ContentFolder content, Package package)
    {
        foreach (var (name, record) in ConfigTables.Types)
        {
            byte[] json = content.Read($"Config/{name}.json");
            try { new ConfigTables().Add(record, name, json); }
            catch (InvalidDataException e) { throw new ContentException($"content/Config/{name}.json: {e.Message}"); }
            package.Add($"Config/{name}.bytes", MyStream.Decryption(json));
        }
        package.Add(ObtainWays, content.Read(ObtainWays));
    }
}
