using Microsoft.CodeAnalysis;

namespace Pallmere.Generators;

internal sealed class MemberModel(ISymbol symbol)
{
    public ISymbol Symbol { get; } = symbol;

    public string Name => Symbol.Name;

    public ITypeSymbol Type { get; } = symbol is IFieldSymbol field ? field.Type : ((IPropertySymbol)symbol).Type;

    public string TypeName => Type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat);

    public bool IsRequired { get; } = symbol is IFieldSymbol { IsRequired: true } or IPropertySymbol { IsRequired: true };

    public MemberTarget Target { get; } = symbol switch
    {
        IFieldSymbol { IsReadOnly: false } => MemberTarget.Field,
        IPropertySymbol { SetMethod: { IsInitOnly: false, DeclaredAccessibility: Accessibility.Public } } property =>
            IsAutomatic(property) ? MemberTarget.Property : MemberTarget.ComputedSetter,
        _ => MemberTarget.None,
    };

    /// <summary>The reader's method for a plain value. All other types have a formatter.</summary>
    public string? ReadMethod => Type.SpecialType switch
    {
        SpecialType.System_SByte => "ReadSByte",
        SpecialType.System_Int16 => "ReadInt16",
        SpecialType.System_Int32 => "ReadInt32",
        SpecialType.System_Int64 => "ReadInt64",
        SpecialType.System_Byte => "ReadByte",
        SpecialType.System_UInt16 => "ReadUInt16",
        SpecialType.System_UInt32 => "ReadUInt32",
        SpecialType.System_UInt64 => "ReadUInt64",
        SpecialType.System_Single => "ReadSingle",
        SpecialType.System_Double => "ReadDouble",
        SpecialType.System_Boolean => "ReadBoolean",
        SpecialType.System_String => "ReadString",
        _ => null,
    };

    private static bool IsAutomatic(IPropertySymbol property) => property.ContainingType.GetMembers().OfType<IFieldSymbol>()
        .Any(field => SymbolEqualityComparer.Default.Equals(field.AssociatedSymbol, property));
}

internal enum MemberTarget
{
    Field,
    Property,
    ComputedSetter,

    /// <summary>The member is written from its getter, and skipped when read.</summary>
    None,
}
