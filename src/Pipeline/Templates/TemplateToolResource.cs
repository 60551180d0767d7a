/*
 * Binds the fields and checks of TemplateToolItem to archetype ResourceType, with data without a
 * footprint.
 */
namespace Pallmere.Pipeline;

public sealed class TemplateToolResource() : TemplateToolItem<TemplateToolResource.TemplateData>(ZoneArchetype.ResourceType)
{
    public record struct TemplateData(string? ZoneKeyName, string? Name, string? Description) : IDescribedTemplateData;
}
