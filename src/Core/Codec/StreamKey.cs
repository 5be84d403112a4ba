using System.Reflection;
using System.Text;

/// <summary>The key that scrambles the data files. It comes from the build setting ScrambleKey.</summary>
public static class StreamKey
{
    public static byte[] Key { get; } = Encoding.ASCII.GetBytes(
        typeof(StreamKey).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(a => a.Key == "ScrambleKey").Value!);
}
