namespace Pallmere.Content.Art;

/// <summary>Defines the values of a parameter for the overview picture of all models.</summary>
[AttributeUsage(AttributeTargets.Parameter)]
public sealed class SamplesAttribute(params object[] values) : Attribute
{
    public IReadOnlyList<object> Values => values;
}
