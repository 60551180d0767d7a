/*
 * Binds the fields and checks of TemplateToolItem to archetype Consumable, with designer data
 * without a footprint.
 */
namespace Pallmere.Pipeline;

public sealed class TemplateToolConsumable() : TemplateToolItem<TemplateToolConsumable.TemplateData>(ZoneArchetype.Consumable)
{
    public record struct TemplateData(string? ZoneKeyName, string? Name, string? Description) : IDescribedTemplateData;
}
