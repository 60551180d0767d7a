/*
 * Describes a quest by its goal and rewards, with its texts and character in TemplateData. The
 * template checks the goal and the reward amounts, and the data then check what players need to
 * see.
 */
namespace Pallmere.Pipeline;

public sealed class TemplateToolQuest : TemplateToolType<TemplateToolQuest.TemplateData>
{
    public TemplateToolQuestGoalData Goal;
    public List<TemplateToolZoneInt>? Rewards;

    public override string GetGeneratedDescription() => $"Goal: \n* {Goal.GetGeneratedDescription()}\nRewards: \n* {Rewards.Describe()}";

    private protected override void Validate(TemplateChecks check)
    {
        check.Valid(Goal);
        check.Amounts(Rewards, "Invalid Reward");
    }

    public record struct TemplateData(bool Hidden, string? Name, string? Description, ZoneKeyData? Npc, string? GoalDescription)
        : ITemplateToolData
    {
        public readonly void Validate(TemplateToolType template, TemplateToolValidationReport report)
        {
            // A hidden quest needs no texts, no Npc and no rewards.
            if (Hidden)
                return;

            var check = new TemplateChecks(template, report);
            check.Filled(Name, "Name is not set");
            check.Filled(Description, "Description is not set");
            check.That(Npc is not null, "Npc is not set");
            check.Filled(GoalDescription, "GoalDescription is not set");
            // The rewards are checked here because only the data know Hidden. A treasure pocket
            // also passes itself to this method and checks its rewards on its own.
            if (template is TemplateToolQuest quest)
                check.Filled(quest.Rewards, "No Rewards defined");
        }
    }
}
