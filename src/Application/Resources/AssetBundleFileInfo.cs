/// <summary>One file of a version file: its digest and its size.</summary>
public sealed record AssetBundleFileInfo(string Md5, long FileSize);
