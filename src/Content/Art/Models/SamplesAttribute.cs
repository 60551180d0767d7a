namespace Pallmere.Content.Art;

/// <summary>The values of a model's parameter that the contact sheet shows.</summary>
[AttributeUsage(AttributeTargets.Parameter)]
public sealed class SamplesAttribute(params object[] values) : Attribute
{
    public IReadOnlyList<object> Values => values;
}
