/// <summary>The device's own clock in Unix time: seconds and milliseconds.</summary>
public static class DateUtil
{
    public static long TimeStamp => MilliTimeStamp / 1000;

    public static long MilliTimeStamp => Engine.Time.UtcMilliseconds;
}
