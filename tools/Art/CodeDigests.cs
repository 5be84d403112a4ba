using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.InteropServices;
using System.Security.Cryptography;

/// <summary>
/// Tells whether a method may give another result than before. Its digest changes if the code of the method has changed, or anything that this code
/// uses, or the data that it gets. Comments, places and the names of methods don't matter.
/// </summary>
sealed class CodeDigests
{
    /// <summary>A method, a field or a type of the programs. Tokens are numbers that a member has in its module.</summary>
    readonly record struct Part(Module Module, int Token);

    readonly Dictionary<Part, (byte[] Own, IReadOnlyList<Part> Uses)> m_Parts = [];

    public string Of(IReadOnlyList<MethodInfo> methods, params IEnumerable<byte[]> data)
    {
        List<byte> text = [.. data.SelectMany(SHA256.HashData)];
        List<Part> reached = [.. methods.Select(method => new Part(method.Module, method.MetadataToken))];
        var places = new Dictionary<Part, int>();
        for (int i = 0; i < reached.Count; i++)
        {
            if (!m_Parts.TryGetValue(reached[i], out var part)) m_Parts.Add(reached[i], part = new Reader(reached[i]).Read());
            text.AddRange(part.Own);
            foreach (var use in part.Uses)
            {
                if (places.TryAdd(use, reached.Count)) reached.Add(use);
                text.AddRange(BitConverter.GetBytes(places[use]));
            }
        }
        return Convert.ToHexStringLower(SHA256.HashData(CollectionsMarshal.AsSpan(text)))[..24];
    }

    /// <summary>Reads what a part says itself, and which other parts it uses.</summary>
    sealed class Reader(Part part)
    {
        readonly List<Part> m_Uses = [];
        readonly MemoryStream m_Own = new();

        public (byte[], IReadOnlyList<Part>) Read()
        {
            using var own = new BinaryWriter(m_Own);
            switch (part.Module.ResolveMember(part.Token))
            {
                case MethodBase method: ReadMethod(method, own); break;
                case Type type: ReadType(type, own); break;
                case FieldInfo field:
                    if (field.Attributes.HasFlag(FieldAttributes.HasFieldRVA)) own.Write(field.Name);   // named after the numbers that are in it
                    Use(field.DeclaringType!, own);
                    break;
            }
            return (SHA256.HashData(m_Own.ToArray()), m_Uses);
        }

        void ReadMethod(MethodBase method, BinaryWriter own)
        {
            Use(method.DeclaringType!, own);
            foreach (var mark in method.GetCustomAttributesData().Where(mark => IsOwn(mark.AttributeType.Module)))
            {
                own.Write($"{method.DeclaringType!.Namespace} {mark}");   // the names of the files and their folder
                Use(mark.AttributeType, own);
            }
            Type[]? ofType = method.DeclaringType!.IsGenericType ? method.DeclaringType.GetGenericArguments() : null,
                ofMethod = method.IsGenericMethod ? method.GetGenericArguments() : null;
            foreach (var step in Instruction.In(method.GetMethodBody()?.GetILAsByteArray() ?? []))
            {
                own.Write(step.Code.Value);
                if (step.Code.OperandType == OperandType.InlineString) own.Write(part.Module.ResolveString(step.Token));
                else if (step.Code.OperandType is OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType
                    or OperandType.InlineTok)
                    Use(part.Module.ResolveMember(step.Token, ofType, ofMethod)!, own);
                else own.Write(step.Operand.Span);
            }
        }

        /// <summary>
        /// Who uses a type may also use what no code calls by name: first values of fields, methods that replace others, and properties that are
        /// written as JSON.
        /// </summary>
        void ReadType(Type type, BinaryWriter own)
        {
            const BindingFlags declared = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
            if (type.BaseType != null) Use(type.BaseType, own);
            if (type.TypeInitializer != null) Use(type.TypeInitializer, own);
            foreach (var member in type.GetMembers(declared | BindingFlags.Instance))
            {
                if (member is not (FieldInfo or MethodInfo { IsVirtual: true } or MethodInfo { IsSpecialName: true })) continue;
                own.Write(member.Name);
                Use(member, own);
            }
        }

        void Use(MemberInfo member, BinaryWriter own)
        {
            if (member is Type { HasElementType: true } list) Use(list.GetElementType()!, own);
            else if (member is Type { IsGenericParameter: true }) own.Write(member.Name);
            else if (IsOwn(member.Module)) m_Uses.Add(new(member.Module, member.MetadataToken));
            else own.Write($"{member.Module.ModuleVersionId} {member.MetadataToken}");
            Type[] ofType = (member as Type ?? member.DeclaringType)?.GetGenericArguments() ?? [],
                ofMethod = member is MethodInfo { IsGenericMethod: true } method ? method.GetGenericArguments() : [];
            foreach (var argument in ofMethod.Concat(ofType).Where(argument => !argument.IsGenericParameter)) Use(argument, own);
        }

        bool IsOwn(Module module) => module == part.Module || module == typeof(CodeDigests).Module;
    }
}
