using Microsoft.CodeAnalysis;

namespace Pallmere.Generators;

internal enum WrapperKind
{
    Nested,
    ZoneKey,
    Entity,
    QuestCondition,
    QuestPart,
    Standalone,
}

/// <summary>A configuration record as its wrapper sees it.</summary>
internal sealed class WrappedRecord(INamedTypeSymbol type)
{
    public INamedTypeSymbol Type => type;

    public string Name => type.FullName();

    public string Wrapper => type.Name + "Wrapper";

    public WrapperKind Kind { get; } =
        type.Implements("IZoneKeyConfig") ? WrapperKind.ZoneKey
        : type.Implements("IEntityConfig") ? WrapperKind.Entity
        : type.Implements("IQuestCondition") ? WrapperKind.QuestCondition
        : type.Implements("IQuestId") ? WrapperKind.QuestPart
        : type.FindMark("StandaloneConfigAttribute") is not null ? WrapperKind.Standalone
        : WrapperKind.Nested;

    public bool IsListItem => type.FindMark("ListConfigAttribute") is not null;

    public bool IsPerStage => type.FindMark("StandaloneConfigAttribute") is { NamedArguments.Length: > 0 };

    /// <summary>Whether the record's first field is its own id.</summary>
    public bool IsKeyedEntry => type.Implements("IEntitySubConfig");

    /// <summary>The record's key. The wrapper doesn't store it, because its owner passes it in.</summary>
    public WrappedField? Key => Kind is WrapperKind.Nested or WrapperKind.Standalone
        ? null
        : Members.Find(member => member.IsPrimaryKey) ?? Members[0];

    public List<WrappedField> Fields => Members.FindAll(member => member != Key);

    public List<WrappedField> FieldsWithEntries =>
        Fields.FindAll(member => member.Nested is { IsKeyedEntry: true } or { FieldsWithEntries.Count: > 0 });

    private List<WrappedField> Members => field ??=
    [
        .. type.GetMembers().OfType<IFieldSymbol>()
            .Where(member => member is { IsStatic: false, DeclaredAccessibility: Accessibility.Public })
            .Select(member => new WrappedField(this, member, member.Type)),
        .. type.GetMembers().OfType<IPropertySymbol>()
            .Where(member => member.FindMark("ForeignKey") is not null)
            .Select(member => new WrappedField(this, member, member.Type)),
    ];
}
