namespace Pallmere.Pipeline;

/// <summary>Refers to an existing type or to the template that will create one. If both are set, the existing type counts.</summary>
public record struct TemplateToolZoneKeyParameter<TExisting, TTemplate>(TExisting? Existing = null, TTemplate? Template = null)
    where TExisting : ZoneKeyData
    where TTemplate : TemplateToolType
{
    public readonly bool IsSet => Existing is not null || Template is not null;

    public static implicit operator TemplateToolZoneKeyParameter<TExisting, TTemplate>(TExisting existing) => new(existing);

    public static implicit operator TemplateToolZoneKeyParameter<TExisting, TTemplate>(TTemplate template) => new(Template: template);

    public readonly string GetGeneratedDescription() => Existing?.Name ?? Template?.Name ?? "Not set";
}
