/*
 * Describes a zone key of archetype TreasureChest by its loot, which alone decides the template's
 * check; its data consist of a key name and a footprint.
 */
namespace Pallmere.Pipeline;

public sealed class TemplateToolTreasureChest()
    : TemplateToolZoneKeyType<TemplateToolTreasureChest.TemplateData>(ZoneArchetype.TreasureChest)
{
    public TemplateToolLootData Loot;

    public override string GetGeneratedDescription() => $"Treasure Loot: \n* {Loot.GetGeneratedDescription()}";

    private protected override void Validate(TemplateChecks check) => check.Valid(Loot);

    public record struct TemplateData(string? ZoneKeyName, TemplateToolFootprintData Footprint) : IPlacedTemplateData;
}
