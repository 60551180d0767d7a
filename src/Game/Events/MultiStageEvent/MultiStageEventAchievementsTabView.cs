namespace Pallmere.Game.Events;

/// <summary>Shows the achievements of all the event's stages in one list. Those that are nearest to their reward come first.</summary>
public sealed class MultiStageEventAchievementsTabView : EventAchievementsTabView
{
    [Install] public ITimeProvider TimeService = null!;

    private readonly StandingOrder _order = new();

    protected override bool ShowsGoalSlots => false;

    private IZoneEventMilestonesInfo Milestones => InfoService.Stage.EventMilestones;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _order.Clear();
    }

    // Equally near achievements stay in the order of the stages and of the design.
    protected override List<EventAchievementInfo> GetAchievements() => _order.Arrange(
        (InfoService.Player.MultiStageEventInfo.GetActiveEventInfo()?.EventStages ?? [])
            .SelectMany(stage => Achievements.GetCurrentAchievements(stage).Select(line => (Stage: stage, Line: line)))
            .OrderBy(entry => Milestones.IsQuestClaimed(entry.Line.QuestId))
            .ThenByDescending(entry => Milestones.IsQuestClaimable(entry.Line.QuestId))
            .ThenByDescending(entry => ProgressOf(entry.Line))
            .ThenByDescending(entry => entry.Stage == AchievementsListId)
            .Select(static entry => entry.Line),
        line => Milestones.GetFirstQuestInQuestLine(line.QuestId));

    private float ProgressOf(EventAchievementInfo line) => Milestones.IsQuestActive(line.QuestId)
        ? (float)Milestones.GetConditionCurrentAmount(line.QuestId, TimeService.GetDateTimeNow()) / line.RequiredAmount
        : 0;
}
