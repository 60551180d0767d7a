/*
 * Describes a zone key of archetype BuildableTreasure by the steps that build it and the loot it
 * gives, with names and footprint held apart in TemplateData.
 */
namespace Pallmere.Pipeline;

public sealed class TemplateToolBuildableTreasure()
    : TemplateToolZoneKeyType<TemplateToolBuildableTreasure.TemplateData>(ZoneArchetype.BuildableTreasure)
{
    public List<TemplateToolConstructionStepData>? ConstructionSteps;
    public List<TemplateToolZoneInt>? Loot;

    public override string GetGeneratedDescription() =>
        $"Construction Steps: \n* {ConstructionSteps.Describe()}\nLoot: \n* {Loot.Describe()}";

    private protected override void Validate(TemplateChecks check)
    {
        check.AllValid(ConstructionSteps);
        // Loot has to be present as well as correct, and the separate messages show which of the
        // two failed.
        check.Filled(Loot, "Missing Loot");
        check.Amounts(Loot, "Invalid Loot");
    }

    public record struct TemplateData(string? ZoneKeyName, string? Name, string? Description, TemplateToolFootprintData Footprint)
        : IDescribedTemplateData, IPlacedTemplateData;
}
