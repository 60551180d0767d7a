/*
 * Defines templates for placed buildings and production objects. Game values mostly sit in the
 * template's fields, while the key name, texts and footprint sit in its nested TemplateData.
 * Validate checks the fields through TemplateChecks and carries on after a failure, so one run can
 * report several problems. The TemplateData values are checked separately, by the default Validate
 * of IKeyTemplateData.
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

    /// <summary>
    /// The first bullet is part of this string because Describe puts its separator only between
    /// entries; an empty list leaves a bare "* ".
    /// </summary>
    public override string GetGeneratedDescription() =>
        $"Construction Steps: \n* {ConstructionSteps.Describe()}\nAutoProduction: \n* {Recipe.GetGeneratedDescription()}";

    private protected override void Validate(TemplateChecks check)
    {
        // A null or empty list passes, so construction steps are optional here; steps that do
        // exist must be valid.
        check.AllValid(ConstructionSteps);
        check.That(Recipe.IsSet, "Invalid Recipe ZoneType");
        check.That(ProductionTime >= 1, "Invalid ProductionTime");
        // Zero is accepted here, while the production time and the stock size must be at least 1.
        check.That(LifeTimeProductionLimit >= 0, "Invalid LifeTimeProductionLimit");
        check.That(MaxItemsInStock >= 1, "Invalid MaxItemsInStock");
    }

    public record struct TemplateData(string? ZoneKeyName, string? Name, string? Description, TemplateToolFootprintData Footprint)
        : IDescribedTemplateData, IPlacedTemplateData;
}

public sealed class TemplateToolEnergyConstruction()
    : TemplateToolZoneKeyType<TemplateToolEnergyConstruction.TemplateData>(ZoneArchetype.EnergyConstructionType)
{
    public List<TemplateToolConstructionStepData>? ConstructionSteps;

    public override string GetGeneratedDescription() => $"Construction Steps: \n* {ConstructionSteps.Describe()}";

    private protected override void Validate(TemplateChecks check)
    {
        // Reports a null or empty list; the loop below then has nothing to visit and adds no
        // further issue.
        check.Filled(ConstructionSteps, "Missing ConstructionSteps");
        foreach (var step in ConstructionSteps ?? [])
        {
            check.Valid(step);
            // A null list passes this pattern, since Valid has already reported it. One material
            // passes, two add this issue.
            check.That(step.RequiredMaterials is not { Count: > 1 }, "EnergyConstructions can only have 1 required material");
        }
    }

    public record struct TemplateData(string? ZoneKeyName, string? Name, TemplateToolFootprintData Footprint)
        : INamedTemplateData, IPlacedTemplateData;
}

public sealed class TemplateToolFarmedCollectable()
    : TemplateToolZoneKeyType<TemplateToolFarmedCollectable.TemplateData>(ZoneArchetype.ResourceFactoryType)
{
    public TemplateToolZoneKeyParameter<CollectableData, TemplateToolCollectable> AutoProduction;
    public int ProductionTime;
    /// <summary>
    /// Validate doesn't look at this value, so a template without a skip item passes.
    /// </summary>
    public TemplateToolZoneKeyParameter<ConsumableData, TemplateToolConsumable> SkipTimerItem;

    public override string GetGeneratedDescription() => $"AutoProduction: \n* {AutoProduction.GetGeneratedDescription()}";

    private protected override void Validate(TemplateChecks check)
    {
        check.That(AutoProduction.IsSet, "Invalid AutoProduction ZoneType");
        check.That(ProductionTime >= 1, "Invalid ProductionTime");
    }

    public record struct TemplateData(string? ZoneKeyName, string? Name, string? Description, TemplateToolFootprintData Footprint)
        : IDescribedTemplateData, IPlacedTemplateData;
}

public sealed class TemplateToolMiniProject() : TemplateToolZoneKeyType<TemplateToolMiniProject.TemplateData>(ZoneArchetype.MiniProject)
{
    public List<TemplateToolConstructionStepData>? ConstructionSteps;

    public override string GetGeneratedDescription() => $"Construction Steps: \n* {ConstructionSteps.Describe()}";

    private protected override void Validate(TemplateChecks check)
    {
        // Both checks are needed: Filled reports a list without steps, which AllValid would
        // accept, and AllValid looks inside the steps.
        check.Filled(ConstructionSteps, "Missing ConstructionSteps");
        check.AllValid(ConstructionSteps);
    }

    public record struct TemplateData(string? ZoneKeyName, string? Name, string? Description, TemplateToolFootprintData Footprint)
        : IDescribedTemplateData, IPlacedTemplateData;
}

public sealed class TemplateToolProductionBuilding()
    : TemplateToolZoneKeyType<TemplateToolProductionBuilding.TemplateData>(ZoneArchetype.ProductionBuilding)
{
    public List<TemplateToolConstructionStepData>? ConstructionSteps;
    public List<TemplateToolRecipeData>? Recipes;

    public override string GetGeneratedDescription() =>
        $"Construction Steps: \n* {ConstructionSteps.Describe()}\nRecipes: \n* {Recipes.Describe()}";

    private protected override void Validate(TemplateChecks check)
    {
        // There is no Filled check for the steps, in contrast to Recipes, so a building may have
        // recipes and no construction steps.
        check.AllValid(ConstructionSteps);
        check.Filled(Recipes, "Missing Recipes");
        check.AllValid(Recipes);
    }

    public record struct TemplateData(
        string? ZoneKeyName, string? Name, string? Description, int SlotCount, TemplateToolFootprintData Footprint)
        : IDescribedTemplateData, IPlacedTemplateData;
}

public sealed class TemplateToolResourceLootBoostBuilding()
    : TemplateToolZoneKeyType<TemplateToolResourceLootBoostBuilding.TemplateData>(ZoneArchetype.StageResourceLootBoostBuildingType)
{
    /// <summary>
    /// The template has no game values of its own, so there is nothing to add to the report here.
    /// </summary>
    private protected override void Validate(TemplateChecks check)
    {
    }

    /// <summary>
    /// Without a Name or Description, only the key name and the footprint size are checked.
    /// </summary>
    public record struct TemplateData(string? ZoneKeyName, TemplateToolFootprintData Footprint) : IPlacedTemplateData;
}
