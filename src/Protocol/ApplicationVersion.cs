using System.Globalization;

/// <summary>Compares versions of the application, such as "1.2.0".</summary>
public static class ApplicationVersion
{
    /// <summary>
    /// Compares part by part as numbers, so 1.2 is less than 1.10. If one version begins with the other, the longer one is the later one.
    /// </summary>
    public static bool IsLessThan(string v1, string v2)
    {
        int[] a = Numbers(v1), b = Numbers(v2);
        for (int i = 0; i < Math.Min(a.Length, b.Length); i++)
            if (a[i] != b[i]) return a[i] < b[i];
        return a.Length < b.Length;
    }

    static int[] Numbers(string version) =>
        version.Split('.').Select(part => int.TryParse(part, CultureInfo.InvariantCulture, out int number) ? number : 0).ToArray();
}
