namespace Pallmere.Shared.Ui.Templates;

/// <summary>Adds the component to elements of these kinds as soon as a field asks for it.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ForElementAttribute(params string[] kinds) : Attribute
{
    public IReadOnlyList<string> Kinds { get; } = kinds;
}
