/*
 * Adapts the maze event to the interface that the shared map event screens use. Reads go to the
 * player's event state and the stage design at each access, so nothing is cached here. Changes
 * leave as messages on the hub, and prizes are answered by guidance or by opening a screen.
 */
using static Pallmere.Game.Events.MazeEventMainScreenView;

namespace Pallmere.Game.Events;

internal sealed class MazeEventSource(IInfoService infoService, IMessageHubService hub) : MapEventSource(infoService, hub)
{
    public override IZoneMazeEventInfo Info => Player.MazeEvents;
    public override EntityId PassId => Info.GetActiveEventConfig().PassEventId;
    /// <summary>
    /// Identifies milestones by their continuous index, not by their position in this list, which
    /// lacks the claimed ones.
    /// </summary>
    public override List<int> UnclaimedMilestones =>
        [.. Info.GetUnclaimedStarMeterMilestones().Select(static one => one.ContinuousRewardIndex)];
    public override int StarRating => Info.GetStarRatingOnCurrentStage();
    public override IReadOnlyList<ZoneIntData> ThreeStarRewards => InfoService.Stage.StageChallenge.GetFinalReward();
    public override IEnumerable<MainPrizeType> MainPrizes => Enum.GetValues<MainPrizeType>();
    public override IReadOnlyList<ZoneMilestoneEntryConfig> SpecialMilestones => Convert(Info.GetSpecialStarMeterMilestones());

    /// <summary>
    /// Without active milestones the pattern doesn't match and the result is a default track.
    /// Otherwise the pair keeps its order, first once, then round.
    /// </summary>
    public override MilestoneTrack StarMeter =>
        Info.GetActiveStarMeterMilestones() is var (once, round) ? new MilestoneTrack(Convert(once), Convert(round)) : default;

    public override void Ask(MapEventStep step)
    {
        // A step that has no case here publishes nothing.
        switch (step)
        {
            case MapEventStep.Join or MapEventStep.JoinAndEnter:
                // Both ways of joining share one action. Its argument is true only for
                // JoinAndEnter, so a plain Join passes false.
                Hub.Publish(new MazeEventService.ParticipateOnEventAction(step == MapEventStep.JoinAndEnter));
                break;
            case MapEventStep.EndShopCycle:
                Hub.Publish(new ZoneMazeEventShopOfferEndedAction());
                break;
            case MapEventStep.SkipShopCycle:
                Hub.Publish(new ZoneMazeEventSkipShopOfferIndexAction());
                break;
            case MapEventStep.SeeShop:
                Hub.Publish(new ZoneMazeEventShopNotificationSeenAction());
                break;
            case MapEventStep.SeeRanking:
                Hub.Publish(new ZoneMazeEventRankingNotificationSeenAction());
                break;
        }
    }

    public override void Purchase(int offerIndex) => Hub.Publish(new ZoneMazeEventShopPurchaseAction { OfferIndex = offerIndex });

    public override void ClaimMilestone(EntityId milestoneId) =>
        Hub.Publish(new ZoneMazeEventStarMeterClaimMilestoneAction { Id = milestoneId });

    /// <summary>
    /// Leads the player to where a main prize is earned. Only the quest prize calls leave, and it
    /// does so before the guidance starts; the others open a screen instead.
    /// </summary>
    public override void GuideTo(MainPrizeType prize, IDeepLinkGuidanceService guidance, Action leave)
    {
        if (prize == MainPrizeType.Quest)
        {
            leave();
            guidance.GuideMeToQuest(Player.MazeEventsGoal.GetPrizeInfo().QuestId);
        }
        else if (prize == MainPrizeType.StarRating)
        {
            OpenStarRatingOverview();
        }
        else
        {
            // Shop, for example, opens the main screen on EventShop. A prize that has no case of
            // its own here ends up on the EventPass tab, so a newly added one would too.
            Open(nameof(MazeEventMainScreenView), new UiData(prize switch
            {
                MainPrizeType.Achievement => TabTypes.Achievements,
                MainPrizeType.Shop => TabTypes.EventShop,
                _ => TabTypes.EventPass,
            }));
        }
    }

    /// <summary>Opens the screen of the current stage's exit, no matter how far away the exit is.</summary>
    public void OpenStarRatingOverview()
    {
        // The exit is found by its type on the current stage. If no valid entity is there, no
        // screen opens.
        var stage = Player.Stage.CurrentStage;
        var type = InfoService.Stage.StageExit.GetStageExitForStage(stage);
        if (InfoService.Stage.EntityQuery.GetFirst(Has.ZoneTypeState, stage, type) is { IsValid: true } exit)
            Open(nameof(StageExitScreenView), new EntityViewData(exit));
    }

    /// <summary>
    /// Copies the maze's milestones into the shared type, in the same order. A null list becomes an
    /// empty one, so callers needn't check for null.
    /// </summary>
    private static List<ZoneMilestoneEntryConfig> Convert(List<ZoneMazeEventStarMeterMilestoneEntryConfig>? milestones) =>
        milestones?.ConvertAll(static one => new ZoneMilestoneEntryConfig
        {
            EntityId = one.EntityId, ProgressRequirement = one.ProgressRequirement, Rewards = one.Rewards, Icon = one.Icon,
        }) ?? [];
}
