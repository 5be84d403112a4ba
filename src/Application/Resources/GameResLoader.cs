using System.Collections;

namespace QoCore;

/// <summary>Downloads files into the folder of downloaded resources.</summary>
public sealed class GameResLoader : HashObject
{
    /// <summary>The addresses from which the last call of <see cref="DoDownloadFiles"/> couldn't download.</summary>
    public List<string> DownloadErrorUrls { get; } = [];

    /// <summary>Downloads files one after another.</summary>
    /// <param name="urls">The size of each file by its address. Larger files aren't accepted.</param>
    /// <param name="onProgress">Gets the number of bytes so far, of all files together.</param>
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

    /// <summary>Downloads a file and stores it under the last part of its address.</summary>
    /// <param name="onProgress">Gets the progress from 0 to 1 and the number of bytes so far.</param>
    /// <param name="dealName">Whether the file is stored without the digest with which its name begins.</param>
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
