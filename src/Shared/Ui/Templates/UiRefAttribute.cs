namespace Pallmere.Shared.Ui.Templates;

/// <summary>
/// The field is filled from the screen's template: with the element that has the field's name as its id, or with that element's
/// component of the field's type. An array or list takes all elements that are named with "[]".
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class UiRefAttribute : Attribute
{
    /// <summary>A template may leave it out.</summary>
    public bool Optional { get; init; }

    /// <summary>Taken from the element that carries the component; no id is needed.</summary>
    public bool Own { get; init; }

    /// <summary>Taken from a part that the element brings along, such as the "Fill" of a bar; no id is needed.</summary>
    public string? Part { get; init; }
}

/// <summary>An element of this kind gets the component as soon as a field asks for it.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ForElementAttribute(params string[] kinds) : Attribute
{
    public IReadOnlyList<string> Kinds { get; } = kinds;
}

/// <summary>The component waits for this event of an animation: a template without it would leave its screen waiting for ever.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class NeedsAnimationEventAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
