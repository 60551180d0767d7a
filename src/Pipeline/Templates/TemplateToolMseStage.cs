/*
 * Groups the areas and milestone tiers of a stage. Validate looks for gaps in these lists and for
 * wrong placed objects, but doesn't descend into quests or milestones, which the dependency search
 * enters in the map by themselves.
 */
namespace Pallmere.Pipeline;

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
        // Index counts from 0, so the messages call the first area Area 0. A missing list of areas
        // counts as empty.
        foreach (var (number, area) in (Areas ?? []).Index())
        {
            // A missing list of quests passes, but a null element in it doesn't.
            area.Quests?.ForEach(quest => check.That(quest is not null, $"Null Quest in Area {number}"));
            foreach (var placed in area.AdditionalStageObjects ?? [])
            {
                check.That(placed.ZoneType.IsSet, $"Invalid Additional Object in Area {number}");
                check.That(placed.Amount >= 1, $"Invalid Additional Object Amount in Area {number}");
            }
        }

        foreach (var tier in EventMilestoneTiers ?? [])
        {
            check.Filled(tier.EventMilestones, "EventMilestone Tier without EventMilestones Found");
            // The null test is needed because a tier without a list still gets here after being
            // reported.
            tier.EventMilestones?.ForEach(milestone => check.That(milestone is not null, "Null EventMilestone Found"));
        }
    }

    /// <summary>
    /// The search follows the backing fields of this struct, so the pocket gets its own map entry
    /// too.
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
