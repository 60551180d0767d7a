/*
 * Computes the quest progress of the active timed stage and lays out its gift markers along the
 * bar. Refresh does all the drawing from the player's current data and has to be called again when
 * that data changes. A click on a claimable gift opens the reward screen, and the claim is sent
 * only when that screen completes. The stage button centres a quest of the same stage.
 */
namespace Pallmere.Game.Events;

/// <summary>
/// The bar above the quests' cards. It shows how many quests of the timed stage are complete, and the gifts for some of these numbers.
/// </summary>
public sealed class TimedStageEventQuestMilestonesView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ITimeProvider TimeService = null!;
    [UiRef] public UiPooledItemsHandler Milestones = null!;
    [UiRef] public Label ProgressLabel = null!;
    [UiRef] public ProgressBarSizeDeltaView ProgressBar = null!;
    [UiRef] public ZoneTypeImage StageIcon = null!;
    [UiRef] public Button StageButton = null!;

    private IZoneTimedStageEventInfo Info => InfoService.Player.TimedStageEvents;

    private IZoneQuestsInfo Quests => InfoService.Player.QuestsInfo;

    public void Refresh()
    {
        var stage = Info.GetActiveEventStageId();
        var claimed = Info.GetClaimedMilestones();
        // The quest with the final reward doesn't count.
        var total = Math.Max(0, Quests.CountQuestsOnStage(stage, excludeInProgress: false, excludeHidden: true, excludeInactive: true) - 1);
        // The cap keeps the final quest out of this number too. With 6 quests on the stage the
        // total is 5, and when all 6 are complete the label still reads 5/5.
        var completed =
            Math.Min(total, Quests.CountQuestsOnStage(stage, excludeInProgress: true, excludeHidden: true, excludeInactive: true));

        // The claimed gifts and the completed count are read once above, so the markers of one
        // refresh agree with each other and with the label.
        Milestones.Show(
            Info.GetActiveEventQuestMilestones(), (TimedStageEventQuestMilestoneView marker, ZoneQuestMilestoneConfig milestone) =>
        {
            marker.Place(ShareOf(milestone.RequiredQuestCount));
            marker.Show(milestone, completed, claimed.Contains(milestone.EntityId), () => ShowMilestoneRewardScreen(marker, milestone));
        });
        ProgressLabel.Text = $"{completed}/{total}";
        ProgressBar.SetPercentageInstantly(ShareOf(completed));
        StageIcon.SetEntityId(stage);

        // Without quests the share is 0, which avoids a division by zero. The cast prevents
        // integer division: 3 of 5 gives 0.6. A gift that requires more quests than the total is
        // clamped to the end of the bar.
        float ShareOf(int quests) => total > 0 ? Math.Clamp((float)quests / total, 0, 1) : 0;
    }

    protected override void OnCreated() => StageButton.Clicked.Add(FocusStageQuest);

    private void ShowMilestoneRewardScreen(TimedStageEventQuestMilestoneView marker, ZoneQuestMilestoneConfig milestone)
    {
        // The bar may still be visible after the event has ended, so the time is checked at the
        // click.
        if (Info.GetRunningEvent(TimeService.GetDateTimeNow()) == null)
            return;
        // Hides the claim button before the claim is sent, so the same marker can't be clicked
        // again meanwhile.
        marker.DisplayViewState(QuestMilestoneState.Claimed);
        MessageHub.Publish(new OpenRewardScreenCommand(milestone.Rewards, CompleteCallback: () => OnClaimMilestone(milestone)));
    }

    private void OnClaimMilestone(ZoneQuestMilestoneConfig milestone)
    {
        foreach (var reward in milestone.Rewards)
            MessageHub.Publish(new ResourcesDroppedEvent(reward.ZoneType, reward.Value));
        // Deferred, unlike the drops published just before it.
        MessageHub.PublishDeferred(new ZoneCollectTimedStageQuestMilestoneAction { Id = milestone.EntityId });
    }

    private void FocusStageQuest()
    {
        // Sorting by skin is stable, so quests with equal skins keep the order that
        // GetAllActiveQuests gave them. The first one is taken.
        var quest = Quests.GetAllActiveQuests(sort: true, excludeHidden: true)
            .Where(candidate => Quests.GetQuestStageId(candidate) == Info.GetActiveEventStageId())
            .OrderByDescending(Quests.GetQuestSkin)
            .FirstOrDefault();
        if (quest.IsValid)
            MessageHub.Publish(new CenterQuestViewEvent(quest));
    }
}

public enum QuestMilestoneState
{
    Default = 0,
    Claimable = 1,
    Claimed = 2,
}
