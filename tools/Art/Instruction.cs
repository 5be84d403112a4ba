using System.Buffers.Binary;
using System.Reflection.Emit;

/// <summary>One step of compiled code.</summary>
/// <param name="Operand">What the step works with. If it's a text or a member of a class, this is its token.</param>
readonly record struct Instruction(int Offset, OpCode Code, ReadOnlyMemory<byte> Operand)
{
    static readonly Dictionary<int, OpCode> s_codes = typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!)
        .ToDictionary(code => (int)(ushort)code.Value);

    public int Token => BinaryPrimitives.ReadInt32LittleEndian(Operand.Span);

    public static IEnumerable<Instruction> In(byte[] method)
    {
        for (int at = 0; at < method.Length;)
        {
            int offset = at, value = method[at++];
            if (value == 0xFE) value = 0xFE00 | method[at++];
            var code = s_codes[value];
            int size = SizeOf(code.OperandType, method.AsSpan(at));
            yield return new(offset, code, method.AsMemory(at, size));
            at += size;
        }
    }

    static int SizeOf(OperandType operand, ReadOnlySpan<byte> rest) => operand switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        OperandType.InlineSwitch => 4 + 4 * BinaryPrimitives.ReadInt32LittleEndian(rest),
        _ => 4,
    };
}
