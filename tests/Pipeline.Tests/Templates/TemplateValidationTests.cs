/*
 * Checks the messages that templates and their data report when they are empty or wrongly filled,
 * and the description text that a template generates. Cases pairs each faulty template with two
 * expected texts, one for the template's own issues and one for those of the data it creates. The
 * theory receives a case's name, looks the case up, runs both validations and compares the joined
 * messages.
 */
namespace Pallmere.Pipeline.Tests;

public sealed class TemplateValidationTests
{
    /// <summary>
    /// Messages of the data that several cases share, joined with the separator that Text uses.
    /// Quest, milestone, stage and pocket data say "is not set" instead, so their cases spell the
    /// messages out.
    /// </summary>
    private const string NoKey = "ZoneKeyName not set", NoName = "Name not set", NoText = "Description not set";
    private const string NoSize = "Invalid Footprint Size";
    /// <summary>
    /// Both rates fail for the conversion (0, -2, 0), while 1 and -1 pass. A batch size of 0 is
    /// reported for (1, -1, 0) but not for (-1, -1, 0), where both rates are -1.
    /// </summary>
    private const string NoRates = "Invalid HardCurrency ResourceConversionRate|Invalid HardCurrency QuestsConversionRate";

    /// <summary>
    /// Static fields are initialised from top to bottom. Wood must therefore stand above the
    /// amounts, the amounts above Step, and all of them above Cases, or the later ones would be
    /// built from empty values.
    /// </summary>
    private static readonly TemplateToolType Wood = new TemplateToolResource { Name = "Wood" };
    /// <summary>
    /// Each faulty amount breaks one rule: Zero has a type but no valid value, and Nothing has a
    /// value but no type. A default amount breaks both. In the buildable case the materials Zero
    /// and Nothing thus give one message each, and the default reward gives two.
    /// </summary>
    private static readonly TemplateToolZoneInt Two = new(Wood, 2), Zero = new(Wood, 0), Nothing = new(default, 1);
    /// <summary>
    /// A step without issues of its own. In the energy construction case its two materials still
    /// break the limit of one, which that template adds to the common checks.
    /// </summary>
    private static readonly TemplateToolConstructionStepData Step = new([Two, Two], Two);

    /// <summary>Each template with its own issues and those of its empty data.</summary>
    private static readonly Dictionary<string, (TemplateToolType Template, string Own, string Data)> Cases = new()
    {
        ["encounter"] = (new TemplateToolAnimalEncounter { ResearchWheel = [0, -1], Rewards = [Zero] },
            "Invalid RequiredResearchAmount|Invalid SpinCost Type|Invalid SpinCost Value|ResearchWheel has != 6 values"
            + "|Invalid ResearchWheel Entry Value|Invalid Reward Value", $"{NoKey}|{NoName}|{NoSize}"),
        ["new wheel"] = (new TemplateToolAnimalEncounter { RequiredResearchAmount = 1, SpinCost = Two }, "No Rewards defined",
            $"{NoKey}|{NoName}|{NoSize}"),
        ["auto production"] = (new TemplateToolAutoProduction { LifeTimeProductionLimit = -1 },
            "Invalid Recipe ZoneType|Invalid ProductionTime|Invalid LifeTimeProductionLimit|Invalid MaxItemsInStock",
            $"{NoKey}|{NoName}|{NoText}|{NoSize}"),
        ["buildable"] = (new TemplateToolBuildableTreasure { ConstructionSteps = [new([Zero, Nothing], default)], Loot = [Nothing] },
            "Invalid ConstructionStep no RequiredMaterial Value|Invalid ConstructionStep no RequiredMaterial ZoneType"
            + "|Invalid ConstructionStep Reward ZoneType|Invalid ConstructionStep Reward Value|Invalid Loot ZoneType",
            $"{NoKey}|{NoName}|{NoText}|{NoSize}"),
        ["collectable"] = (new TemplateToolCollectable { Loot = new([Zero], -1) }, "Invalid Loot entry Value|Invalid OverrideEnergyValue",
            $"{NoKey}|{NoName}|{NoSize}"),
        ["consumable"] = (new TemplateToolConsumable { HardCurrencyConversion = new(0, -2, 0), EnergyCost = -1 },
            NoRates + "|Invalid EnergyCost Amount", $"{NoKey}|{NoName}|{NoText}"),
        ["good"] = (new TemplateToolGood { HardCurrencyConversion = new(1, -1, 0) }, "Invalid HardCurrency BatchSize",
            $"{NoKey}|{NoName}|{NoText}"),
        ["priceless resource"] = (new TemplateToolResource { HardCurrencyConversion = new(-1, -1, 0) }, "", $"{NoKey}|{NoName}|{NoText}"),
        ["energy construction"] = (new TemplateToolEnergyConstruction { ConstructionSteps = [Step, new([], Two)] },
            "EnergyConstructions can only have 1 required material|Invalid ConstructionStep no RequiredMaterials defined",
            $"{NoKey}|{NoName}|{NoSize}"),
        ["farmed"] = (new TemplateToolFarmedCollectable(), "Invalid AutoProduction ZoneType|Invalid ProductionTime",
            $"{NoKey}|{NoName}|{NoText}|{NoSize}"),
        ["locked"] = (new TemplateToolLockableTreasure(), "Missing Loot|Missing RequiredKeys", $"{NoKey}|{NoName}|{NoText}|{NoSize}"),
        ["project"] = (new TemplateToolMiniProject(), "Missing ConstructionSteps", $"{NoKey}|{NoName}|{NoText}|{NoSize}"),
        ["workshop"] = (new TemplateToolProductionBuilding { Recipes = [new() { Ingredients = [Zero] }] },
            "Invalid Recipe ZoneType|Invalid Ingredient Value|Invalid ProductionTime", $"{NoKey}|{NoName}|{NoText}|{NoSize}"),
        ["points"] = (new TemplateToolRankingPoints(), "", $"{NoKey}|{NoName}|{NoText}"),
        ["boost"] = (new TemplateToolResourceLootBoostBuilding(), "", $"{NoKey}|{NoSize}"),
        ["totem with a table"] = (new TemplateToolTotemPole { Loot = new(null, 0, "Totem") }, "", $"{NoKey}|{NoSize}"),
        ["chest"] = (new TemplateToolTreasureChest(), "Missing Loot", $"{NoKey}|{NoSize}"),
        ["quest without a goal"] = (new TemplateToolQuest(), "",
            "Name is not set|Description is not set|Npc is not set|GoalDescription is not set|No Rewards defined"),
        ["milestone"] = (new TemplateToolEventMilestone { Goal = new(TemplateToolQuestGoalType.PlayerHas, default), Reward = Zero },
            "Invalid Goal ZoneType|Invalid Goal Amount|Invalid Reward Value", "MileStoneName is not set|GoalDescription is not set"),
        ["stage"] = (new TemplateToolMseStage { Areas = [default, new([null], [default])], EventMilestoneTiers = [default, new([null])] },
            "Null Quest in Area 1|Invalid Additional Object in Area 1|Invalid Additional Object Amount in Area 1"
            + "|EventMilestone Tier without EventMilestones Found|Null EventMilestone Found", "Name is not set"),
        ["pocket"] = (new TemplateToolTreasurePocket { StageObjects = [default] },
            "Invalid Entrance ZoneType|Invalid StageObject ZoneType|Invalid StageObject Amount|Missing QuestRewards",
            "Name is not set|Description is not set|Npc is not set|GoalDescription is not set"),
    };

    /// <summary>
    /// Only the names go to xUnit, because strings can be serialised and so each case can be listed
    /// and run by itself. The templates stay in Cases.
    /// </summary>
    public static TheoryData<string> Names => [.. Cases.Keys];

    [Theory, MemberData(nameof(Names))]
    public void Every_issue_is_reported_in_order(string name)
    {
        var (template, own, data) = Cases[name];
        var report = new TemplateToolValidationReport();
        // The data is fresh from the template, so its texts, key and size are still unset. It
        // writes into the report it is given, whereas the template's own Validate returns a new
        // one.
        template.CreateData().Validate(template, report);

        // Comparing the joined texts also catches a message that is missing, repeated or out of
        // order. Both halves are compared as one tuple, so a failure shows them together.
        Assert.Equal((own, data), (Text(template.Validate()), Text(report)));
    }

    [Fact]
    public void A_template_describes_its_values()
    {
        // The first recipe lacks a product but has an ingredient and a time. The second is a
        // default value without an ingredient list, and must still give a line with no ingredients
        // and 0s instead of failing.
        var mill = new TemplateToolProductionBuilding { ConstructionSteps = [Step], Recipes = [new(default, default, [Two], 30), default] };

        Assert.Equal(
            "Construction Steps: \n* Materials: Woodx2, Woodx2 - Reward: Woodx2\nRecipes: \n"
            + "* Not set - Ingredients: Woodx2 - Production Time: 30s\n* Not set - Ingredients:  - Production Time: 0s",
            mill.GetGeneratedDescription());
    }

    /// <summary>
    /// Keeps the order of the report and drops the template that each issue belongs to.
    /// </summary>
    private static string Text(TemplateToolValidationReport report) => string.Join("|", report.FoundIssues.Select(issue => issue.Message));
}
