namespace Modules.ZoneSimulation.Utils;

// Attributes that tell design tools how to treat a configuration type or a field. The game doesn't read them.

/// <summary>Several records of the type may share a key.</summary>
[AttributeUsage(AttributeTargets.Struct | AttributeTargets.Class)]
public sealed class AllowDuplicateKeyAttribute : Attribute;

/// <summary>There is one record of this type, in its own file. The file of a stage has the stage's name and a suffix.</summary>
[AttributeUsage(AttributeTargets.Struct | AttributeTargets.Class)]
public sealed class StandaloneConfigAttribute : Attribute
{
    public string nameSuffix = "";
}

/// <summary>All records of this type are stored as one list.</summary>
[AttributeUsage(AttributeTargets.Struct | AttributeTargets.Class)]
public sealed class ListConfigAttribute : Attribute;

[AttributeUsage(AttributeTargets.Field)]
public sealed class NonEditableAttribute : Attribute;

/// <summary>The field is set while the game is running.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SetValueInPlayModeAttribute : Attribute;

public enum DataSource
{
    Balancing = 0,
    Other = 1,
}

[AttributeUsage(AttributeTargets.Field)]
public sealed class DataSourceAttribute(DataSource source) : Attribute
{
    public DataSource Source { get; } = source;
}

[AttributeUsage(AttributeTargets.Field)]
public sealed class AssetVariationGroupAttribute(AssetVariationGroup group) : Attribute
{
    public AssetVariationGroup Group { get; } = group;
}

[AttributeUsage(AttributeTargets.Field)]
public sealed class FilterByArcheTypeAttribute(params ZoneArchetype[] archetypes) : Attribute
{
    public ZoneArchetype[] Archetypes { get; } = archetypes;

    public bool SearchField { get; init; } = true;
}

[AttributeUsage(AttributeTargets.Field)]
public sealed class FilterByGroupAttribute(params ZoneTypeNames.Group[] groups) : Attribute
{
    public ZoneTypeNames.Group[] Groups { get; } = groups;

    public bool SearchField { get; init; } = true;
}

[AttributeUsage(AttributeTargets.Field)]
public sealed class FilterByIdContextAttribute(IdContext context) : Attribute
{
    public IdContext Context { get; } = context;

    public bool ShowDropDown { get; init; } = true;
}
