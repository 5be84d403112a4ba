/// <summary>One entry of a version file: the digest and the size of a file.</summary>
public sealed record AssetBundleFileInfo(string Md5, long FileSize);
