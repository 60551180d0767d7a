/*
 * Defines templates for quests, event milestones, multi-stage event stages and treasure pockets. A
 * template's Validate checks its goals, rewards and objects, while the Validate of its
 * TemplateData checks the texts entered for it. Some rules need both sides: a quest's TemplateData
 * looks back at the template to require rewards. A treasure pocket reuses the quest's
 * TemplateData, so that code also runs for templates that aren't quests.
 */
namespace Pallmere.Pipeline;

public sealed class TemplateToolQuest : TemplateToolType<TemplateToolQuest.TemplateData>
{
    public TemplateToolQuestGoalData Goal;
    public List<TemplateToolZoneInt>? Rewards;

    public override string GetGeneratedDescription() => $"Goal: \n* {Goal.GetGeneratedDescription()}\nRewards: \n* {Rewards.Describe()}";

    private protected override void Validate(TemplateChecks check)
    {
        // A goal of type None passes without further checks, so a quest may have no goal.
        check.Valid(Goal);
        // Checks only the rewards that exist. Whether there must be any depends on Hidden, which
        // is known in TemplateData.Validate.
        check.Amounts(Rewards, "Invalid Reward");
    }

    public record struct TemplateData(bool Hidden, string? Name, string? Description, ZoneKeyData? Npc, string? GoalDescription)
        : ITemplateToolData
    {
        public readonly void Validate(TemplateToolType template, TemplateToolValidationReport report)
        {
            // A hidden quest may lack its texts, Npc and rewards. The checks on the template
            // itself don't depend on this flag.
            if (Hidden)
                return;

            var check = new TemplateChecks(template, report);
            check.Filled(Name, "Name is not set");
            check.Filled(Description, "Description is not set");
            check.That(Npc is not null, "Npc is not set");
            check.Filled(GoalDescription, "GoalDescription is not set");
            // The template can also be a TemplateToolTreasurePocket, which passes itself on to
            // this method. It has QuestRewards instead and requires them in its own Validate.
            if (template is TemplateToolQuest quest)
                check.Filled(quest.Rewards, "No Rewards defined");
        }
    }
}

public sealed class TemplateToolEventMilestone : TemplateToolType<TemplateToolEventMilestone.TemplateData>
{
    public TemplateToolQuestGoalData Goal;
    public TemplateToolZoneInt Reward;

    public override string GetGeneratedDescription() =>
        $"Goal: \n* {Goal.GetGeneratedDescription()}\nRewards: \n* {Reward.GetGeneratedDescription()}";

    private protected override void Validate(TemplateChecks check)
    {
        check.Valid(Goal);
        // A milestone has exactly one reward, and it is required: the default value has amount 0
        // and is reported.
        check.Amount(Reward, "Invalid Reward");
    }

    public record struct TemplateData(string? MileStoneName, string? GoalDescription) : ITemplateToolData
    {
        public readonly void Validate(TemplateToolType template, TemplateToolValidationReport report)
        {
            var check = new TemplateChecks(template, report);
            check.Filled(MileStoneName, "MileStoneName is not set");
            check.Filled(GoalDescription, "GoalDescription is not set");
        }
    }
}

/// <summary>
/// One stage of a multi-stage event. Its quests, milestones and treasure pockets are separate templates with their own reports.
/// </summary>
public sealed class TemplateToolMseStage : TemplateToolType<TemplateToolMseStage.TemplateData>
{
    public List<MseAreaTemplate>? Areas;
    public List<MseEventMilestonesTier>? EventMilestoneTiers;

    public override string GetGeneratedDescription() =>
        $"Areas: {Areas?.Count ?? 0}, EventMilestoneTiers: {EventMilestoneTiers?.Count ?? 0}";

    private protected override void Validate(TemplateChecks check)
    {
        // Index counts from 0, so problems in the first area are reported as "Area 0".
        foreach (var (number, area) in (Areas ?? []).Index())
        {
            // Only missing entries are reported here, because the content of a quest belongs to
            // the quest's own report.
            area.Quests?.ForEach(quest => check.That(quest is not null, $"Null Quest in Area {number}"));
            foreach (var placed in area.AdditionalStageObjects ?? [])
            {
                check.That(placed.ZoneType.IsSet, $"Invalid Additional Object in Area {number}");
                // Amount is 0 unless it is given, so an object added with only a type is reported.
                check.That(placed.Amount >= 1, $"Invalid Additional Object Amount in Area {number}");
            }
        }

        foreach (var tier in EventMilestoneTiers ?? [])
        {
            // A null list and an empty one give the same issue; the line below skips both.
            check.Filled(tier.EventMilestones, "EventMilestone Tier without EventMilestones Found");
            tier.EventMilestones?.ForEach(milestone => check.That(milestone is not null, "Null EventMilestone Found"));
        }
    }

    /// <summary>
    /// TreasurePocket may stay null, and Validate doesn't report that, while a null entry in Quests
    /// is an issue.
    /// </summary>
    public record struct MseAreaTemplate(
        List<TemplateToolQuest?>? Quests,
        List<TemplateToolSpawnData>? AdditionalStageObjects = null,
        TemplateToolTreasurePocket? TreasurePocket = null);

    public record struct TemplateData(string? Name) : ITemplateToolData
    {
        public readonly void Validate(TemplateToolType template, TemplateToolValidationReport report) =>
            new TemplateChecks(template, report).Filled(Name, "Name is not set");
    }
}

/// <summary>Treasures behind an entrance that has to be built first.</summary>
public sealed class TemplateToolTreasurePocket : TemplateToolType<TemplateToolTreasurePocket.TemplateData>
{
    public TemplateToolZoneKeyParameter<MiniProjectData, TemplateToolMiniProject> Entrance;
    public List<TemplateToolTreasurePocketSpawnData>? StageObjects;
    public List<TemplateToolZoneInt>? QuestRewards;

    /// <summary>
    /// Builds the goal text from Entrance, in the form a quest uses for its own goal, because a
    /// pocket has no goal field: building the entrance once is the goal.
    /// </summary>
    public override string GetGeneratedDescription() =>
        $"Goal: \n* {TemplateToolQuestGoalType.HasBuilding} - {Entrance.GetGeneratedDescription()} x1\nRewards: \n* {QuestRewards.Describe()}";

    private protected override void Validate(TemplateChecks check)
    {
        check.That(Entrance.IsSet, "Invalid Entrance ZoneType");
        foreach (var placed in StageObjects ?? [])
        {
            check.That(placed.ZoneType.IsSet, "Invalid StageObject ZoneType");
            check.That(placed.Amount >= 1, "Invalid StageObject Amount");
        }

        // Required even if the quest data is hidden, in contrast to the rewards of a
        // TemplateToolQuest.
        check.Filled(QuestRewards, "Missing QuestRewards");
        check.Amounts(QuestRewards, "Invalid QuestReward");
    }

    public record struct TemplateData(TemplateToolQuest.TemplateData Quest) : ITemplateToolData
    {
        /// <summary>
        /// Passes on the pocket, not a quest, so issues with the quest texts appear under the
        /// pocket.
        /// </summary>
        public readonly void Validate(TemplateToolType template, TemplateToolValidationReport report) => Quest.Validate(template, report);
    }
}
