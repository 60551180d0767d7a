/*
 * Answers questions about the active event, its stage, stars, offers and prizes from State and
 * Config, without changing either. Reading Config runs EnsureJoined, so queries that must also
 * work without an event test HasActiveEvent first and return a neutral value. The end reward
 * queries build on each other: uncollected rewards are gathered and merged, then converted.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Logic;

public sealed partial class ZoneTileEventLogic
{
    /// <summary>
    /// The order is the contract of GetMainPrizeTypeByIndex: 0 is Quest, 1 is Shop and 2 is
    /// EventPass. An index outside this range throws.
    /// </summary>
    private static readonly MainPrizeType[] MainPrizeTypes = [MainPrizeType.Quest, MainPrizeType.Shop, MainPrizeType.EventPass];

    public bool IsTileEventFeatureFlagEnabled() => IsEventFeatureFlagEnabled();

    public bool IsTileEventFeatureUnlocked() => IsEventFeatureUnlocked();

    public EntityId GetActiveEventContainer() => State.ActiveEvent;

    public AssetVariation GetActiveTileEventAssetVariation() => Config.AssetVariation;

    public DateTime GetLastEventEndTime() => State.LastEventEndTimeStamp;

    public EntityId GetActiveEventPassEventId() => HasActiveEvent() ? Config.PassEventId : EntityId.Invalid;

    public bool IsCurrentActiveTileStage(EntityReference stageId) => HasActiveEvent() && State.ActiveTileStage == stageId;

    public EntityId GetActiveStage()
    {
        EnsureJoined();
        return State.ActiveTileStage;
    }

    public int GetCompletedStageCount() => State.FinishedStageAmount;

    public EntityId GetActiveTileStageEntryQuest() => Config.EventEntryQuest;

    /// <summary>
    /// HasActiveEvent has to come first, because IsTileVisible divides by the width of the active
    /// stage.
    /// </summary>
    public bool IsActiveTileEventStageReadyToBeFinished() => HasActiveEvent() && IsTileVisible(State.ActiveStageExitFlatIndex);

    /// <summary>
    /// With the flag set, stars in uncovered but uncollected objects count too: 2 collected stars
    /// and an object worth 1 give 3. FinishTileEventStage uses this to predict the rating before it
    /// collects the leftovers.
    /// </summary>
    public int GetStarRatingOnCurrentStage(bool includeNotClaimedStars)
    {
        EnsureJoinedAndEnabled("Cannot get TileEvent star meter total progress");
        var uncovered = includeNotClaimedStars ? State.ClaimableRewards.SelectMany(item => GetRewardConfig(item.PlacedObject).Rewards) : [];
        // Rewards outside the star group add 0, so objects with mixed rewards can be summed
        // directly.
        return State.StarsCollectedOnCurrentStage
            + uncovered.Sum(item => ZoneKeyLookUp.IsInGroup(item.ZoneType, Group.TileEventStageStar) ? item.Value : 0);
    }

    public IReadOnlyList<ZoneTileEventUnclaimedMilestone> GetUnclaimedStarMeterMilestones() => State.UnclaimedStarMeterMilestones ?? [];

    public ZoneTileEventMilestonesInfo GetActiveStarMeterMilestones() =>
        new(StarMeter.Once, StarMeter.Round, Config.StarMeterMilestoneConfig.FinishedStageStarsReward ?? []);

    public List<ZoneTileEventShopOffer> GetActivePersistentShopOffers()
    {
        EnsureJoined("Cannot get persistent shop offers - ");
        return Config.TileEventShopOffers;
    }

    public List<ZoneIntData> GetUncollectedEndRewards(DateTime executionTime)
    {
        EnsureEndRewardsDue(executionTime);
        return Merge(GetUncollectedQuestRewards(State.ActiveEvent), GetUncollectedRankingRewards(), GetUncollectedPlayRewards());
    }

    /// <summary>
    /// Inherits the refusal of GetUncollectedEndRewards when end rewards are not yet due.
    /// </summary>
    public IReadOnlyList<ZoneIntData> GetEventEndRewardsAfterConversion(DateTime executionTime) =>
        AfterConversion(GetUncollectedEndRewards(executionTime), Config.EndEventItemConversions, executionTime);

    public MazeEventGoalPrizeInfo GetTileEventQuestInfo() => GetGrandPrizeInfo();

    public MainPrizeType GetMainPrizeTypeByIndex(int prizeIndex) => MainPrizeTypes[prizeIndex];

    /// <summary>
    /// Only the shop prize is measured here, by the fragments for Config.ShopGoal. Other prize
    /// types go to the base class.
    /// </summary>
    public override int GetMainPrizeProgress(MainPrizeType mainPrizeType) =>
        mainPrizeType == MainPrizeType.Shop ? GetFragmentProgress(Config.ShopGoal) : base.GetMainPrizeProgress(mainPrizeType);

    protected override MazeEventGoalPrizeInfo GetGrandPrizeInfo() =>
        MazeEventGoalPrizeInfo.Of(Locator, State.ActiveEvent, ZoneQuestSkin.TileStageEventMain);
}
