namespace Modules.ZoneSimulation.Utils;

// Attributes that describe a record's fields to design tools. The rules of the game don't read them.

/// <summary>The field is the record's own key. Without this attribute, the first field is.</summary>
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

/// <summary>The field is the id of a stage, quest or other asset of that context. Without this attribute, it is a plain number.</summary>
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
