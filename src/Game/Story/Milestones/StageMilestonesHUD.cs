/*
 * Counts the claimed quests of the current stage for the button and decides whether it carries a
 * notification. Claim and goal events trigger a full recount through UpdateProgress, while a
 * condition update only shows the advance of one quest beside the button.
 */
namespace Pallmere.Game.Story;

/// <summary>Shows the number of claimed milestones on the stage.</summary>
public class StageMilestonesHUD : StageProgressHud
{
    [Install] public ITimeProvider TimeService = null!;

    /// <summary>
    /// Set when a quest of the milestones starts, and kept until the next UpdateProgress shows and
    /// clears it. The start itself doesn't refresh the button.
    /// </summary>
    private bool _newQuestStarted;

    /// <summary>Whether a goal that has advanced is shown beside this button.</summary>
    protected virtual bool ShowsAdvance => true;

    protected IZoneStageMilestonesInfo Milestones => InfoService.Stage.StageMilestones;

    protected override void OnOpenedView()
    {
        RefreshOn<ZoneStageMilestoneRewardClaimedEvent>();
        RefreshOn<ZoneStageMilestoneQuestClaimedEvent>();
        RefreshOn<ZoneStageMilestoneQuestGoalsCompletedEvent>();
        RefreshOn<ZoneStageMilestoneFinalRewardClaimedEvent>();
        MessageHub.Subscribe<ZoneQuestStartedEvent>(started => _newQuestStarted |= Milestones.ContainsQuest(started.QuestId), this);
        MessageHub.Subscribe<ZoneQuestConditionUpdatedEvent>(OnQuestConditionUpdate, this);
    }

    protected override void UpdateProgress()
    {
        var stage = InfoService.Player.Stage.CurrentStage;
        var quests = Milestones.GetAllQuests(stage).Select(static quest => quest.QuestId).ToList();
        var isFinalClaimed = Milestones.IsFinalRewardClaimed(stage);
        // A new quest notifies even after the final reward is claimed, but a claimable one only
        // before that.
        var notifies = _newQuestStarted || (!isFinalClaimed && quests.Exists(Milestones.IsQuestClaimable));
        _newQuestStarted = false;
        Widget.ShowCount(quests.Count(Milestones.IsQuestClaimed), quests.Count, isFinalClaimed, notifies);
    }

    private void OnQuestConditionUpdate(ZoneQuestConditionUpdatedEvent updated)
    {
        if (!ShowsAdvance || !Milestones.ContainsQuest(updated.QuestId) || Milestones.IsQuestClaimed(updated.QuestId))
            return;
        var quest = Milestones.GetQuestInfo(updated.QuestId);
        Widget.ShowAdvance(
            quest.Icon, Milestones.GetConditionCurrentAmount(quest.QuestId, TimeService.GetDateTimeNow()), quest.RequiredAmount);
    }
}
