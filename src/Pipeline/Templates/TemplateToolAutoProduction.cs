/*
 * Describes a zone key of archetype AutoProduction by its game values, while names and footprint
 * are kept in the nested TemplateData, which a container stores beside the template. The base
 * class calls Validate with checks that write to a new report.
 */
namespace Pallmere.Pipeline;

public sealed class TemplateToolAutoProduction()
    : TemplateToolZoneKeyType<TemplateToolAutoProduction.TemplateData>(ZoneArchetype.AutoProduction)
{
    public List<TemplateToolConstructionStepData>? ConstructionSteps;
    public TemplateToolZoneKeyParameter<RecipeTypeData, TemplateToolGood> Recipe;
    public int ProductionTime;
    public int LifeTimeProductionLimit;
    public int MaxItemsInStock;

    public override string GetGeneratedDescription() =>
        $"Construction Steps: \n* {ConstructionSteps.Describe()}\nAutoProduction: \n* {Recipe.GetGeneratedDescription()}";

    private protected override void Validate(TemplateChecks check)
    {
        check.AllValid(ConstructionSteps);
        // Either an existing recipe or a TemplateToolGood is enough for IsSet.
        check.That(Recipe.IsSet, "Invalid Recipe ZoneType");
        check.That(ProductionTime >= 1, "Invalid ProductionTime");
        // Zero passes here, whereas production time and stock need at least 1.
        check.That(LifeTimeProductionLimit >= 0, "Invalid LifeTimeProductionLimit");
        check.That(MaxItemsInStock >= 1, "Invalid MaxItemsInStock");
    }

    public record struct TemplateData(string? ZoneKeyName, string? Name, string? Description, TemplateToolFootprintData Footprint)
        : IDescribedTemplateData, IPlacedTemplateData;
}
