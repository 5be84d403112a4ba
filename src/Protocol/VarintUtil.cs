namespace QoCore;

/// <summary>
/// The length at the beginning of a fight server's frame: 7 bits in each byte, the lowest first. The high bit is set in all bytes but the last.
/// </summary>
public static class VarintUtil
{
    public static int ComputeRawVarint32Size(int value) => (uint)value switch
    {
        < 1u << 7 => 1,
        < 1u << 14 => 2,
        < 1u << 21 => 3,
        < 1u << 28 => 4,
        _ => 5,
    };

    public static byte[] WriteRawVarint32(int value, int length)
    {
        var bytes = new byte[length];
        uint rest = (uint)value;
        int i = 0;
        for (; rest > 127; rest >>= 7) bytes[i++] = (byte)(rest & 0x7F | 0x80);
        bytes[i] = (byte)rest;
        return bytes;
    }

    public static bool IsVarintEnd(byte value) => (value & 0x80) == 0;

    /// <summary>
    /// Reads the length from the beginning of a buffer that is otherwise zero. Returns 64 bits, so that callers notice a length beyond 32 bits.
    /// </summary>
    public static long GetVarintValue(ReadOnlySpan<byte> buffer)
    {
        long value = 0;
        for (int i = 0; i < buffer.Length && buffer[i] != 0; i++) value += (long)(buffer[i] & 0x7F) << 7 * i;
        return value;
    }
}
