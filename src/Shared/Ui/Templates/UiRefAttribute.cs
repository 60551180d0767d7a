namespace Pallmere.Shared.Ui.Templates;

/// <summary>
/// Marks a field that is filled from the screen's template: with the element whose id is the field's name, or with that element's component
/// of the field's type. An array or list gets all elements whose id ends in "[]".
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class UiRefAttribute : Attribute
{
    /// <summary>Whether a template may lack the element.</summary>
    public bool Optional { get; init; }

    /// <summary>Fills the field from the element that has the component, which needs no id.</summary>
    public bool Own { get; init; }

    /// <summary>Fills the field with a part that the element always has, such as the "Fill" of a bar. It needs no id.</summary>
    public string? Part { get; init; }
}

/// <summary>Adds the component to elements of these kinds as soon as a field asks for it.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ForElementAttribute(params string[] kinds) : Attribute
{
    public IReadOnlyList<string> Kinds { get; } = kinds;
}

/// <summary>
/// Marks a component that waits for this event of an animation. A template without the event is refused, because its screen would wait for
/// ever.
/// </summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class NeedsAnimationEventAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
