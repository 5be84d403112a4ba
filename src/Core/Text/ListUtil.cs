public static class ListUtil
{
    public static void Contcat<T>(List<T> list1, IEnumerable<T> list2) => list1.AddRange(list2);
}
