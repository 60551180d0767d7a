/*
 * Describes a zone key of archetype StageResourceLootBoostBuildingType just by key name and
 * footprint, so Validate stays empty and the description is the inherited empty text.
 */
namespace Pallmere.Pipeline;

public sealed class TemplateToolResourceLootBoostBuilding()
    : TemplateToolZoneKeyType<TemplateToolResourceLootBoostBuilding.TemplateData>(ZoneArchetype.StageResourceLootBoostBuildingType)
{
    private protected override void Validate(TemplateChecks check)
    {
    }

    public record struct TemplateData(string? ZoneKeyName, TemplateToolFootprintData Footprint) : IPlacedTemplateData;
}
