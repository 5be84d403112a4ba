using System.Collections;

namespace QoCore;

/// <summary>Fetches files into the folder of downloaded resources.</summary>
public sealed class GameResLoader : HashObject
{
    /// <summary>What failed in the last batch.</summary>
    public List<string> DownloadErrorUrls { get; } = [];

    /// <summary>One after another, each no larger than announced. Progress tells the bytes of the whole batch so far.</summary>
    public IEnumerator DoDownloadFiles(IReadOnlyDictionary<string, long> urls, Action<long> onProgress, Action<bool> onComplete)
    {
        DownloadErrorUrls.Clear();
        long done = 0;
        foreach (var (url, size) in urls)
        {
            long bytes = 0;
            yield return DoDownloadFile(url, (_, now) => onProgress(done + (bytes = now)), success =>
            {
                if (success) done += bytes;
                else DownloadErrorUrls.Add(url);
            }, size);
        }
        onComplete(DownloadErrorUrls.Count == 0);
    }

    /// <summary>Kept under the last part of its address. Progress tells (0 to 1, bytes).</summary>
    /// <param name="dealName">Without the digest before the first point.</param>
    public IEnumerator DoDownloadFile(string url, Action<float, long> onProgress, Action<bool> onComplete, long largest = long.MaxValue,
        bool dealName = false)
    {
        string name = url[(url.LastIndexOf('/') + 1)..];
        if (dealName) name = name[(name.IndexOf('.') + 1)..];
        Directory.CreateDirectory(Host.Current.WritableFolder);
        var file = Path.Combine(Host.Current.WritableFolder, name);
        LogUtil.Instance?.Log("download", url, "path:", file);
        var download = Web.Download(url, file, largest);
        while (!download.IsDone)
        {
            onProgress(download.Progress, download.Bytes);
            yield return null;
        }
        if (download.Error.Length > 0) LogUtil.Instance?.Warn("download failed:", url, download.Error);
        else onProgress(download.Progress, download.Bytes);
        onComplete(download.Error.Length == 0);
    }
}
