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
