using Microsoft.CodeAnalysis;

namespace Pallmere.Generators;

/// <summary>A field of a record and how the wrapper stores it: as an asset, as a nested wrapper, or unchanged.</summary>
internal sealed class WrappedField
{
    private const string Lists = "global::Modules.ZoneSimulation.Utils.ListExtensions";
    private const string Arrays = "global::Modules.ZoneSimulation.Utils.ArrayUtils";

    private static readonly Dictionary<string, (string Class, string Id)> EntityAssets = new()
    {
        ["Stage"] = ("StageMetaData", "StageId"),
        ["Quest"] = ("BaseQuestData", "Id"),
        ["LevelDynamicAmount"] = ("LevelBasedAmountEntityConfigData", "EntityId"),
        ["LevelDynamicItem"] = ("LevelBasedZoneKeyEntityConfigData", "EntityId"),
        ["EventPassEvent"] = ("EventPassEventEntityConfigData", "EntityId"),
        ["TileEventSlice"] = ("TileEventSliceEntityConfigData", "EntityId"),
    };

    private readonly WrappedRecord _owner;
    private readonly ISymbol _member;
    private readonly ITypeSymbol _type;
    private readonly ITypeSymbol _element;
    private readonly (string Class, string Id)? _asset;

    public WrappedField(WrappedRecord owner, ISymbol member, ITypeSymbol type)
    {
        _owner = owner;
        _member = member;
        _type = type;
        _element = IsArray ? ((IArrayTypeSymbol)type).ElementType : IsList ? ((INamedTypeSymbol)type).TypeArguments[0] : type;
        _asset = FindAsset();
        if (_element.FindMark("JsonRecordAttribute") is not null && _element.ContainingNamespace.Name != "Ids")
            Nested = new WrappedRecord((INamedTypeSymbol)_element);
    }

    public string Name => _member.Name;

    public bool IsPrimaryKey => _member.FindMark("PrimaryKey") is not null;

    public WrappedRecord? Nested { get; }

    public string RecordType => _type.FullName();

    public string WrapperType => (_asset?.Class + (_asset is null ? Nested?.Wrapper : "?")) switch
    {
        "" => RecordType,
        var element => IsArray ? $"{element}[]" : IsList ? $"List<{element}>" : element,
    };

    /// <summary>The statement for this field in the wrapper's SetValue method.</summary>
    public string Fill => (_asset, Nested) switch
    {
        ({ } asset, _) when IsArray || IsList => $"this.{Name} = references.ArrayDeferAssign<{asset.Class}>(config.{Name});",
        ({ } asset, _) => $"references.DeferAssignment({(IsTypeKey ? $"(int)config.{Name}" : $"config.{Name}.Key")}, data => "
            + $"WrapperUtils.ApplyAssignment<{asset.Class}, {_owner.Name}>(data, ref this.{Name}, \"{Name}\"));",
        (_, { } nested) => $"this.{Name} = {Convert("config", value => $"new {nested.Wrapper}({value}, references)", _owner.IsPerStage)};",
        _ => $"this.{Name} = config.{Name};",
    };

    /// <summary>The expression for this field in the wrapper's ToConfig method.</summary>
    public string Read => (_asset, Nested) switch
    {
        ({ } asset, _) => Convert("this", value => $"{value}?.{asset.Id} ?? default"),
        (_, not null) => Convert("this", value => $"{value}.ToConfig()"),
        _ => $"this.{Name}",
    };

    private bool IsArray => _type is IArrayTypeSymbol;

    private bool IsList => _type is INamedTypeSymbol { Name: "List", IsGenericType: true };

    private bool IsTypeKey => _element is { Name: "Key", ContainingType.Name: "ZoneTypeNames" };

    private string Convert(string source, Func<string, string> convert, bool neverAbsent = false) =>
        IsList ? $"{Lists}.Select({source}.{Name}, item => {convert("item")})"
        : IsArray ? $"{Arrays}.{(neverAbsent ? "SelectWithNullCheck" : "Select")}({source}.{Name}, item => {convert("item")})"
        : convert($"{source}.{Name}");

    private (string Class, string Id)? FindAsset()
    {
        if (_member.FindMark("ForeignKey") is { } foreignKey)
            return EntityAssets[foreignKey.NamedArguments[0].Value.MemberName()];
        if (!IsTypeKey)
            return null;
        var archetypes = _member.FindMark("FilterByArcheTypeAttribute")?.ConstructorArguments[0].Values;
        return (archetypes?.Length == 1 ? archetypes.Value[0].MemberName() + "Data" : "ZoneKeyData", "ZoneKey");
    }
}
