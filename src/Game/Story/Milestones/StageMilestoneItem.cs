/*
 * Supplies a milestone quest's state, texts and points to the shared row logic, and redraws the
 * row when quest conditions change or something is claimed.
 */
namespace Pallmere.Game.Story;

public sealed class StageMilestoneItem : BaseProgressionItem<IStageMilestoneQuestInfo>
{
    [Install] public ITimeProvider TimeService = null!;

    private IZoneStageMilestonesInfo Milestones => InfoService.Stage.StageMilestones;

    protected override void OnEnabled()
    {
        RefreshOn<ZoneStageMilestoneQuestClaimedEvent>();
        RefreshOn<ZoneStageMilestoneRewardClaimedEvent>();
        RefreshOn<ZoneQuestConditionUpdatedEvent>();
    }

    protected override bool IsItemClaimed() => Milestones.IsQuestClaimed(Data.QuestId);

    /// <summary>
    /// The progress is asked for with the current time on each redraw, so it isn't kept between
    /// them.
    /// </summary>
    protected override (int Current, int Total) GetRewardProgress() =>
        (Milestones.GetProgress(Data, TimeService.GetDateTimeNow()), Data.RequiredAmount);

    protected override void UpdateProgress()
    {
        base.UpdateProgress();
        Icon.ZoneType = Data.Icon;
        Title.Text = Loca.GetText(Data.Description);
        RewardIcon.ZoneType = Key.StageMilestoneStarRatingStar;
        RewardAmount.Text = $"{Data.Points}";
    }

    protected override void OnClaim()
    {
        // The landmark quest isn't claimed from its row: the button only closes the screen, and no
        // claim action is published.
        if (Data.QuestId == InfoService.GetLandmarkQuest())
            CloseScreen();
        else
            MessageHub.Publish(new ZoneStageMilestoneClaimPointAction { QuestId = Data.QuestId });
    }

    /// <summary>
    /// A true result makes the base class close the screen.
    /// </summary>
    protected override bool ShowGuidance() =>
        GuidanceService.GuideMeToQuestCondition(Data.ConditionId, Data.QuestId, GuidanceButton.Rectangle);
}
