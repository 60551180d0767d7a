// These attributes tell authoring tools about configured fields. The game itself doesn't read them.
namespace Pallmere.Shared.Utils.Authoring;

[AttributeUsage(AttributeTargets.Field)]
public sealed class ConfigValueAttribute(string info, string color = "") : Attribute
{
    public string Info => info;

    /// <summary>The colour written as "#rrggbb". Any other text is transparent.</summary>
    public Color Color => color is ['#', .. { Length: 6 } digits]
        && uint.TryParse(digits, System.Globalization.NumberStyles.HexNumber, null, out var rgb)
        ? Color.FromRgb(rgb)
        : Color.Clear;
}

/// <summary>The limits of a <see cref="RangedFloat"/>.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class MinMaxRangeAttribute(float min, float max) : Attribute
{
    public float Min => min;
    public float Max => max;
}

/// <summary>The limits of each component of a vector.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class VectorRangeAttribute(float min, float max) : Attribute
{
    public float Min => min;
    public float Max => max;
}

[AttributeUsage(AttributeTargets.Field)]
public sealed class ReadOnlyAttribute : Attribute;

[AttributeUsage(AttributeTargets.Field)]
public sealed class NotDefaultAttribute : Attribute;

[AttributeUsage(AttributeTargets.Field)]
public sealed class NotNoneAttribute : Attribute;

/// <summary>The tool offers the components of the object as values for the field.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ComponentSelectorAttribute : Attribute;

/// <summary>The field is the offset of an overlay, which the tool lets the author drag in the scene.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OverlayOffsetGizmoAttribute : Attribute;

/// <summary>The tool shows a button that creates a new asset for the field.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CreateAssetButtonAttribute : Attribute
{
    /// <summary>The path, which may contain "{PrefabName}", "{SceneDir}" and "{SceneName}".</summary>
    public string? AssetPath { get; set; }

    public bool ShowFoldout { get; set; }
    public string? ButtonLabel { get; set; }
    public string? FileExtension { get; set; }
}

[AttributeUsage(AttributeTargets.Field)]
public sealed class CurveSettingsAttribute(float r, float g, float b, float xMin = 0, float xMax = 0, float yMin = 0, float yMax = 0)
    : Attribute
{
    public Color Color => new(r, g, b);
    public Rect Ranges => new(xMin, yMin, xMax - xMin, yMax - yMin);
}

[AttributeUsage(AttributeTargets.Field)]
public sealed class DisallowComponentAttribute(Type componentType) : Attribute
{
    public Type ComponentType => componentType;
}

public enum HelpBoxType
{
    None = 0,
    Info = 1,
    Warning = 2,
    Error = 3,
}

[AttributeUsage(AttributeTargets.Field)]
public sealed class HelpBoxAttribute(string text, HelpBoxType type) : Attribute
{
    public string Text => text;
    public HelpBoxType Type => type;
}

public enum GameEnumMetaInfo
{
    Description = 0,
    GroupKey = 1,
    TypeKey = 2,
    ClassName = 3,
    WrapperClass = 4,
    Namespace = 5,
    GenerationFolder = 6,
    IgnoreGeneration = 7,
}

/// <summary>Additional information for the generator of an enumeration.</summary>
[AttributeUsage(AttributeTargets.Field, AllowMultiple = true)]
public sealed class GameEnumMetaInfoAttribute(GameEnumMetaInfo infoType, string info) : Attribute
{
    public GameEnumMetaInfo InfoType => infoType;
    public string Info => info;
}
