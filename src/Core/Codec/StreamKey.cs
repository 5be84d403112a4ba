using System.Reflection;
using System.Text;

/// <summary>The key of the data-file scrambler, a setting of the build.</summary>
public static class StreamKey
{
    public static byte[] Key { get; } = Encoding.ASCII.GetBytes(
        typeof(StreamKey).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(a => a.Key == "ScrambleKey").Value!);
}
