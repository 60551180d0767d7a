/*
 * Combines an entrance, the objects behind it and the rewards of a quest. The template checks
 * these game values, while its data wrap those of a quest and leave the check of the texts to
 * them.
 */
namespace Pallmere.Pipeline;

/// <summary>Treasures behind an entrance that has to be built first.</summary>
public sealed class TemplateToolTreasurePocket : TemplateToolType<TemplateToolTreasurePocket.TemplateData>
{
    public TemplateToolZoneKeyParameter<MiniProjectData, TemplateToolMiniProject> Entrance;
    public List<TemplateToolTreasurePocketSpawnData>? StageObjects;
    public List<TemplateToolZoneInt>? QuestRewards;

    /// <summary>
    /// The goal isn't a field but follows from the entrance: having that building once.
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

        check.Filled(QuestRewards, "Missing QuestRewards");
        check.Amounts(QuestRewards, "Invalid QuestReward");
    }

    public record struct TemplateData(TemplateToolQuest.TemplateData Quest) : ITemplateToolData
    {
        /// <summary>
        /// The template passed on isn't a TemplateToolQuest, so the quest data skip their reward
        /// check; Validate above covers QuestRewards.
        /// </summary>
        public readonly void Validate(TemplateToolType template, TemplateToolValidationReport report) => Quest.Validate(template, report);
    }
}
