/*
 * Holds the small values that templates are built from, such as amounts, construction steps,
 * recipes, loot and goals. Records that implement ITemplateToolData create their own
 * TemplateChecks from the template and report they receive, so their issues count for the template
 * that contains them. The plain records have no checks, and the code that uses them must test
 * their values. Descriptions are nested in the same way, with a step or recipe using the text of
 * its amounts.
 */
namespace Pallmere.Pipeline;

public record struct TemplateToolZoneInt(AnyTemplateKey ZoneType, int Value) : IDescribed
{
    /// <summary>
    /// There is no space before the x: a key described as "Wood" with value 5 gives "Woodx5".
    /// </summary>
    public readonly string GetGeneratedDescription() => $"{ZoneType.GetGeneratedDescription()}x{Value}";
}

/// <summary>
/// The default Amount of 0 fails the checks for goals and additional objects, so callers have to
/// give at least 1.
/// </summary>
public record struct TemplateToolSpawnData(AnyTemplateKey ZoneType, bool SpawnInFence = false, int Amount = 0);

public record struct TemplateToolTreasurePocketSpawnData(AnyTemplateKey ZoneType, bool AllowGuidance = false, int Amount = 0);

public record struct TemplateToolFootprintData(int GridSizeX, int GridSizeY, RotationConfiguration RotationType = default);

public record struct TemplateToolConstructionStepData(List<TemplateToolZoneInt>? RequiredMaterials, TemplateToolZoneInt Reward)
    : ITemplateToolData, IDescribed
{
    public readonly void Validate(TemplateToolType template, TemplateToolValidationReport report)
    {
        var check = new TemplateChecks(template, report);
        // An empty list adds this issue and nothing from the next line, which only looks at
        // existing entries.
        check.Filled(RequiredMaterials, "Invalid ConstructionStep no RequiredMaterials defined");
        check.Amounts(RequiredMaterials, "Invalid ConstructionStep no RequiredMaterial");
        // The reward is required for each step, with a type and a value of at least 1.
        check.Amount(Reward, "Invalid ConstructionStep Reward");
    }

    /// <summary>
    /// Materials are joined with commas to keep a step on one line, since the steps themselves are
    /// separated as bullets.
    /// </summary>
    public readonly string GetGeneratedDescription() =>
        $"Materials: {RequiredMaterials.Describe(", ")} - Reward: {Reward.GetGeneratedDescription()}";
}

/// <param name="ProductionTime">The time in seconds.</param>
public record struct TemplateToolRecipeData(
    AnyTemplateKey ZoneType,
    TemplateToolZoneKeyParameter<ConsumableData, TemplateToolConsumable> SkipTimerItem,
    List<TemplateToolZoneInt>? Ingredients,
    int ProductionTime) : ITemplateToolData, IDescribed
{
    public readonly void Validate(TemplateToolType template, TemplateToolValidationReport report)
    {
        var check = new TemplateChecks(template, report);
        check.That(ZoneType.IsSet, "Invalid Recipe ZoneType");
        // Ingredients may be null or empty, so a recipe without ingredients passes; SkipTimerItem
        // isn't checked either.
        check.Amounts(Ingredients, "Invalid Ingredient");
        check.That(ProductionTime >= 1, "Invalid ProductionTime");
    }

    public readonly string GetGeneratedDescription() =>
        $"{ZoneType.GetGeneratedDescription()} - Ingredients: {Ingredients.Describe(", ")} - Production Time: {ProductionTime}s";
}

public record struct TemplateToolLootData(List<TemplateToolZoneInt>? Loot, int OverrideEnergyValue = 0, string? LootTableId = null)
    : ITemplateToolData
{
    public readonly void Validate(TemplateToolType template, TemplateToolValidationReport report)
    {
        var check = new TemplateChecks(template, report);
        // One source is enough: a filled list or a table ID. If both are given, the listed entries
        // are still checked below.
        check.That(Loot is [_, ..] || !string.IsNullOrEmpty(LootTableId), "Missing Loot");
        check.Amounts(Loot, "Invalid Loot entry");
        check.That(OverrideEnergyValue >= 0, "Invalid OverrideEnergyValue");
    }

    /// <summary>
    /// Describes only the listed amounts, so loot that comes from a table alone gives an empty
    /// text.
    /// </summary>
    public readonly string GetGeneratedDescription() => Loot.Describe();
}

/// <summary>How many diamonds an item costs. A rate of -1 means that diamonds can't replace it.</summary>
public record struct TemplateToolHardCurrencyConversionConfig(int ResourceConversionRate, int ResourceQuestsConversionRate, int BatchSize)
    : ITemplateToolData
{
    public readonly void Validate(TemplateToolType template, TemplateToolValidationReport report)
    {
        var check = new TemplateChecks(template, report);
        // Rates of -1, 1 and 5 pass, while 0 and -2 are reported.
        check.That(ResourceConversionRate is -1 or >= 1, "Invalid HardCurrency ResourceConversionRate");
        check.That(ResourceQuestsConversionRate is -1 or >= 1, "Invalid HardCurrency QuestsConversionRate");
        // The batch size matters only if the first rate is in use: rate -1 with batch 0 passes,
        // rate 5 with batch 0 doesn't.
        check.That(ResourceConversionRate < 1 || BatchSize >= 1, "Invalid HardCurrency BatchSize");
    }
}

/// <summary>
/// The names are written into generated goal descriptions, so renaming a member changes those
/// texts.
/// </summary>
public enum TemplateToolQuestGoalType
{
    /// <summary>
    /// The default value; a goal of this type is treated as absent by
    /// TemplateToolQuestGoalData.Validate.
    /// </summary>
    None = 0,
    QuestActionClearItem = 1,
    QuestActionBuildingCompleted = 2,
    QuestActionProductionStarted = 3,
    QuestActionCollectItemFromProductionBuilding = 4,
    QuestActionActivateStageResourceLootBoost = 5,
    QuestActionSwitchStage = 6,
    QuestActionEnergyInvested = 7,
    QuestActionBuildingPlaced = 8,
    QuestActionOpenChests = 9,
    ResourceCollected = 10,
    PlayerHas = 11,
    HasEncounteredAnimal = 12,
    HasUnveiled = 13,
    HasSolvedWorldPuzzle = 14,
    HasBuilding = 15,
}

public record struct TemplateToolQuestGoalData(TemplateToolQuestGoalType GoalType, TemplateToolSpawnData Goal) : ITemplateToolData
{
    public readonly void Validate(TemplateToolType template, TemplateToolValidationReport report)
    {
        // Without this exit, a default goal would be reported for its missing type and its amount
        // of 0.
        if (GoalType == TemplateToolQuestGoalType.None)
            return;

        var check = new TemplateChecks(template, report);
        check.That(Goal.ZoneType.IsSet, "Invalid Goal ZoneType");
        check.That(Goal.Amount >= 1, "Invalid Goal Amount");
    }

    public readonly string GetGeneratedDescription() => $"{GoalType} - {Goal.ZoneType.GetGeneratedDescription()}x{Goal.Amount}";
}

public record struct MseEventMilestonesTier(List<TemplateToolEventMilestone?>? EventMilestones);
