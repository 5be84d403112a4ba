using System.Reflection.Emit;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;

/// <summary>A text in quotes in the game's code. Joined constants are one text, because the compiler has already joined them.</summary>
readonly record struct CodeText(string File, int Line, string Text);

/// <summary>Finds the texts in a compiled assembly, with the lines of their source.</summary>
static class CodeTexts
{
    static readonly Dictionary<int, OpCode> s_codes = typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!)
        .ToDictionary(code => (int)(ushort)code.Value);

    public static IEnumerable<CodeText> Of(string assembly)
    {
        using var file = new PEReader(File.OpenRead(assembly));
        using var symbols = MetadataReaderProvider.FromPortablePdbStream(File.OpenRead(Path.ChangeExtension(assembly, ".pdb")));
        var code = file.GetMetadataReader();
        var lines = symbols.GetMetadataReader();
        foreach (var handle in code.MethodDefinitions)
        {
            if (code.GetMethodDefinition(handle).RelativeVirtualAddress is not (> 0 and var address)) continue;
            var points = lines.GetMethodDebugInformation(handle.ToDebugInformationHandle()).GetSequencePoints()
                .Where(point => !point.IsHidden).ToList();
            if (points.Count == 0) continue;
            foreach (var (offset, token) in TextsIn(file.GetMethodBody(address).GetILReader()))
            {
                var point = points.LastOrDefault(point => point.Offset <= offset, points[0]);
                yield return new(lines.GetString(lines.GetDocument(point.Document).Name), point.StartLine,
                    code.GetUserString(MetadataTokens.UserStringHandle(token)));
            }
        }
    }

    static List<(int Offset, int Token)> TextsIn(BlobReader il)
    {
        var found = new List<(int, int)>();
        while (il.RemainingBytes > 0)
        {
            int offset = il.Offset, value = il.ReadByte();
            if (value == 0xFE) value = 0xFE00 | il.ReadByte();
            var code = s_codes[value];
            if (code == OpCodes.Ldstr) found.Add((offset, il.ReadInt32() & 0xFFFFFF));
            else il.Offset += SizeOf(code.OperandType, il);
        }
        return found;
    }

    static int SizeOf(OperandType operand, BlobReader il) => operand switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        OperandType.InlineSwitch => 4 + 4 * il.ReadInt32(),
        _ => 4,
    };
}
