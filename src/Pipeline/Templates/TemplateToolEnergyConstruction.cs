/*
 * Describes a zone key of archetype EnergyConstructionType by its construction steps, which must
 * be present and follow a stricter material rule than the steps of other templates.
 */
namespace Pallmere.Pipeline;

public sealed class TemplateToolEnergyConstruction()
    : TemplateToolZoneKeyType<TemplateToolEnergyConstruction.TemplateData>(ZoneArchetype.EnergyConstructionType)
{
    public List<TemplateToolConstructionStepData>? ConstructionSteps;

    public override string GetGeneratedDescription() => $"Construction Steps: \n* {ConstructionSteps.Describe()}";

    private protected override void Validate(TemplateChecks check)
    {
        check.Filled(ConstructionSteps, "Missing ConstructionSteps");
        foreach (var step in ConstructionSteps ?? [])
        {
            check.Valid(step);
            // A null list, no material or one material passes; two are reported. This extra rule
            // is why the steps are looped over here.
            check.That(step.RequiredMaterials is not { Count: > 1 }, "EnergyConstructions can only have 1 required material");
        }
    }

    public record struct TemplateData(string? ZoneKeyName, string? Name, TemplateToolFootprintData Footprint)
        : INamedTemplateData, IPlacedTemplateData;
}
