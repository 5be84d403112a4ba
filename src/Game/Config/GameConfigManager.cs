using System.Collections;

/// <summary>
/// The designers' tables: typed records by id, shared and not to be changed. The launcher loads them once; what asks for them comes later.
/// </summary>
public sealed class GameConfigManager : HashObject
{
    /// <summary>Run it on the application. Progress tells (tables that have come, all). One of the two others ends it.</summary>
    public IEnumerator LoadConfigs(Action<int, int>? progress, Action? complete, Action? failed = null) => throw new NotImplementedException();

    /// <summary>Null when no record has the id. The three tables of one record are found by the record's type name ("TblCommon").</summary>
    public T? GetConfigValue<T>(string id) where T : class => throw new NotImplementedException();

    public T? GetConfigValue<T>(int id) where T : class => throw new NotImplementedException();

    /// <summary>A copy of one's own.</summary>
    public T? GetConfigValueClone<T>(string id) where T : class => throw new NotImplementedException();

    public T? GetConfigValueClone<T>(int id) where T : class => throw new NotImplementedException();

    /// <summary>All ids of a record type's table, in the order of the file.</summary>
    public List<string> GetConfigSidList(string typeName) => throw new NotImplementedException();

    /// <summary>All records of a type's table, in the order of the file.</summary>
    public IReadOnlyList<object> GetConfigObjList(string typeName) => throw new NotImplementedException();

    public string? GetConfigStr(string path) => throw new NotImplementedException();
}
