namespace Modules.ZoneSimulation.Utils;

// What design tools need to know about a record's fields; the rules of the game never read these.

/// <summary>The record's own key, where that isn't its first field.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PrimaryKey : Attribute;

[AttributeUsage(AttributeTargets.Field)]
public sealed class ContainerKey : Attribute;

[AttributeUsage(AttributeTargets.Field)]
public sealed class CanBeDefault : Attribute;

[AttributeUsage(AttributeTargets.Struct)]
public sealed class IdStruct : Attribute;

[AttributeUsage(AttributeTargets.Field)]
public sealed class ShouldNotWrap : Attribute;

/// <summary>The id names a stage, quest or other asset of that context; without the mark it is a plain number.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ForeignKey : Attribute
{
    public IdContext Context;
}

[AttributeUsage(AttributeTargets.Field)]
public sealed class IgnoreFieldAttribute : Attribute;

[AttributeUsage(AttributeTargets.Field)]
public class EditorPropertyAttribute : Attribute;

[AttributeUsage(AttributeTargets.Field)]
public sealed class ZoneKeyImageAttribute : EditorPropertyAttribute;
