/*
 * Describes a milestone by one goal and a single reward. It creates no zone key, so its
 * TemplateData holds only texts and brings its own Validate, which a container's full report calls
 * after the template's check.
 */
namespace Pallmere.Pipeline;

public sealed class TemplateToolEventMilestone : TemplateToolType<TemplateToolEventMilestone.TemplateData>
{
    public TemplateToolQuestGoalData Goal;
    public TemplateToolZoneInt Reward;

    public override string GetGeneratedDescription() =>
        $"Goal: \n* {Goal.GetGeneratedDescription()}\nRewards: \n* {Reward.GetGeneratedDescription()}";

    private protected override void Validate(TemplateChecks check)
    {
        check.Valid(Goal);
        check.Amount(Reward, "Invalid Reward");
    }

    public record struct TemplateData(string? MileStoneName, string? GoalDescription) : ITemplateToolData
    {
        public readonly void Validate(TemplateToolType template, TemplateToolValidationReport report)
        {
            // Issues go to the report that already holds those of the template, so both appear
            // together.
            var check = new TemplateChecks(template, report);
            check.Filled(MileStoneName, "MileStoneName is not set");
            check.Filled(GoalDescription, "GoalDescription is not set");
        }
    }
}
