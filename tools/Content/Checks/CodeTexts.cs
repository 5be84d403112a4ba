using System.Reflection.Emit;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;

/// <summary>A text in quotes in the game's code. Joined constants are one text, because the compiler has already joined them.</summary>
readonly record struct CodeText(string File, int Line, string Text);

/// <summary>Finds the texts in a compiled assembly, with the lines of their source.</summary>
static class CodeTexts
{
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
            foreach (var text in Instruction.In(file.GetMethodBody(address).GetILBytes()!).Where(step => step.Code == OpCodes.Ldstr))
            {
                var point = points.LastOrDefault(point => point.Offset <= text.Offset, points[0]);
                yield return new(lines.GetString(lines.GetDocument(point.Document).Name), point.StartLine,
                    code.GetUserString(MetadataTokens.UserStringHandle(text.Token & 0xFFFFFF)));
            }
        }
    }
}
