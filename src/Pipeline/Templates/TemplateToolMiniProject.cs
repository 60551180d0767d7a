/*
 * Describes a zone key of archetype MiniProject by its construction steps; a treasure pocket can
 * refer to such a template as its entrance.
 */
namespace Pallmere.Pipeline;

public sealed class TemplateToolMiniProject() : TemplateToolZoneKeyType<TemplateToolMiniProject.TemplateData>(ZoneArchetype.MiniProject)
{
    public List<TemplateToolConstructionStepData>? ConstructionSteps;

    public override string GetGeneratedDescription() => $"Construction Steps: \n* {ConstructionSteps.Describe()}";

    private protected override void Validate(TemplateChecks check)
    {
        // The steps are the only game value here, so their absence is an issue.
        check.Filled(ConstructionSteps, "Missing ConstructionSteps");
        check.AllValid(ConstructionSteps);
    }

    public record struct TemplateData(string? ZoneKeyName, string? Name, string? Description, TemplateToolFootprintData Footprint)
        : IDescribedTemplateData, IPlacedTemplateData;
}
