static class DuelTable
{
    public static void Print(int seeds) { }
}
