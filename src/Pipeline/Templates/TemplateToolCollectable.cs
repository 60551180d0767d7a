/*
 * Describes a zone key of archetype Collectable, whose one game value is its loot, so the
 * template's own check comes down to whether that loot is valid.
 */
namespace Pallmere.Pipeline;

public sealed class TemplateToolCollectable() : TemplateToolZoneKeyType<TemplateToolCollectable.TemplateData>(ZoneArchetype.Collectable)
{
    public TemplateToolLootData Loot;

    public override string GetGeneratedDescription() => $"Loot: \n* {Loot.GetGeneratedDescription()}";

    private protected override void Validate(TemplateChecks check) => check.Valid(Loot);

    public record struct TemplateData(string? ZoneKeyName, string? Name, TemplateToolFootprintData Footprint)
        : INamedTemplateData, IPlacedTemplateData;
}
