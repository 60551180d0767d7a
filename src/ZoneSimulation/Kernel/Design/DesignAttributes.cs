namespace Modules.ZoneSimulation.Utils;

// How the design tools treat a configuration type or a field of it. The game itself reads none of this.

/// <summary>Several records of the type may share a key.</summary>
[AttributeUsage(AttributeTargets.Struct | AttributeTargets.Class)]
public sealed class AllowDuplicateKeyAttribute : Attribute;

/// <summary>One record of the type exists, in a file of its own. That of a stage is named after the stage with a suffix.</summary>
[AttributeUsage(AttributeTargets.Struct | AttributeTargets.Class)]
public sealed class StandaloneConfigAttribute : Attribute
{
    public string nameSuffix = "";
}

/// <summary>The records of the type are held as one list.</summary>
[AttributeUsage(AttributeTargets.Struct | AttributeTargets.Class)]
public sealed class ListConfigAttribute : Attribute;

[AttributeUsage(AttributeTargets.Field)]
public sealed class NonEditableAttribute : Attribute;

/// <summary>The field is set while the game runs.</summary>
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
