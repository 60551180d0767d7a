/*
 * Describes a zone key of archetype ProductionBuilding by its construction steps and its recipes,
 * of which there must be some, each valid in itself.
 */
namespace Pallmere.Pipeline;

public sealed class TemplateToolProductionBuilding()
    : TemplateToolZoneKeyType<TemplateToolProductionBuilding.TemplateData>(ZoneArchetype.ProductionBuilding)
{
    public List<TemplateToolConstructionStepData>? ConstructionSteps;
    public List<TemplateToolRecipeData>? Recipes;

    public override string GetGeneratedDescription() =>
        $"Construction Steps: \n* {ConstructionSteps.Describe()}\nRecipes: \n* {Recipes.Describe()}";

    private protected override void Validate(TemplateChecks check)
    {
        check.AllValid(ConstructionSteps);
        check.Filled(Recipes, "Missing Recipes");
        check.AllValid(Recipes);
    }

    /// <summary>
    /// SlotCount is part of the data in the container, so reading it takes a lookup by template and
    /// not just the template.
    /// </summary>
    public record struct TemplateData(
        string? ZoneKeyName, string? Name, string? Description, int SlotCount, TemplateToolFootprintData Footprint)
        : IDescribedTemplateData, IPlacedTemplateData;
}
