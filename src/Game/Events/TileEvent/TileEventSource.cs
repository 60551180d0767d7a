/*
 * Connects the shared map event views to this event. Data is read from the player on each access
 * and not cached here, and requests leave as messages on the hub. A join request goes to
 * TileEventService, while the other steps, purchases and claims are published directly as actions.
 */
using static Pallmere.Game.Events.TileEventMainScreenView;

namespace Pallmere.Game.Events;

internal sealed class TileEventSource(IInfoService infoService, IMessageHubService hub) : MapEventSource(infoService, hub)
{
    private const int MainPrizeCount = 3;

    public override IZoneTileEventInfo Info => Player.TileEvents;
    public override EntityId PassId => Info.GetActiveEventPassEventId();
    public override List<int> UnclaimedMilestones =>
        [.. Info.GetUnclaimedStarMeterMilestones().Select(static one => one.ContinuousRewardIndex)];
    public override int StarRating => Info.GetStarRatingOnCurrentStage(includeNotClaimedStars: false);
    public override IReadOnlyList<ZoneIntData> ThreeStarRewards => Info.GetActiveStarMeterMilestones().FinishedStageStarsReward;
    /// <summary>
    /// The sequence is lazy: indexes 0, 1 and 2 are looked up again each time it is enumerated.
    /// </summary>
    public override IEnumerable<MainPrizeType> MainPrizes => Enumerable.Range(0, MainPrizeCount).Select(Info.GetMainPrizeTypeByIndex);

    /// <summary>
    /// A null result doesn't match the pattern and gives the default track. The third value is
    /// skipped here.
    /// </summary>
    public override MilestoneTrack StarMeter =>
        Info.GetActiveStarMeterMilestones() is var (once, round, _) ? new MilestoneTrack(once, round) : default;

    /// <summary>
    /// Both ways of joining share one message and differ only in its flag. A step without a case is
    /// ignored.
    /// </summary>
    public override void Ask(MapEventStep step)
    {
        switch (step)
        {
            case MapEventStep.Join or MapEventStep.JoinAndEnter:
                Hub.Publish(new TileEventService.ParticipateOnTileEventAction(step == MapEventStep.JoinAndEnter));
                break;
            case MapEventStep.EndShopCycle:
                Hub.Publish(new ZoneTileEventShopOfferEndedAction());
                break;
            case MapEventStep.SkipShopCycle:
                Hub.Publish(new ZoneTileEventSkipShopOfferIndexAction());
                break;
            case MapEventStep.SeeShop:
                Hub.Publish(new ZoneTileEventShopNotificationSeenAction());
                break;
            case MapEventStep.SeeRanking:
                Hub.Publish(new ZoneTileEventRankingNotificationSeenAction());
                break;
        }
    }

    public override void Purchase(int offerIndex) => Hub.Publish(new ZoneTileEventShopPurchaseAction { OfferIndex = offerIndex });

    public override void ClaimMilestone(EntityId milestoneId) =>
        Hub.Publish(new ZoneTileEventStarMeterClaimMilestoneAction { Id = milestoneId });

    /// <summary>
    /// A shop prize opens the main window on the shop tab, and other prizes except a quest open it
    /// on the pass tab. For a quest, the caller's leave action runs before the guidance starts.
    /// </summary>
    public override void GuideTo(MainPrizeType prize, IDeepLinkGuidanceService guidance, Action leave)
    {
        if (prize != MainPrizeType.Quest)
        {
            Open(nameof(TileEventMainScreenView), new UiData(prize == MainPrizeType.Shop ? TabTypes.EventShop : TabTypes.EventPass));
            return;
        }

        leave();
        guidance.GuideMeToQuest(Info.GetTileEventQuestInfo().QuestId);
    }
}
