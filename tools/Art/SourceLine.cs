using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

/// <summary>Finds the line in which a method begins, so that editors can jump there.</summary>
static class SourceLine
{
    public static string Of(MethodInfo method)
    {
        using var file = MetadataReaderProvider.FromPortablePdbStream(File.OpenRead(Path.ChangeExtension(method.Module.FullyQualifiedName, ".pdb")));
        var symbols = file.GetMetadataReader();
        var handle = (MethodDefinitionHandle)MetadataTokens.Handle(method.MetadataToken);
        var point = symbols.GetMethodDebugInformation(handle.ToDebugInformationHandle()).GetSequencePoints().First(point => !point.IsHidden);
        return $"{symbols.GetString(symbols.GetDocument(point.Document).Name)}({point.StartLine})";
    }
}
