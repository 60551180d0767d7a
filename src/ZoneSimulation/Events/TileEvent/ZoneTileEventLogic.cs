/*
 * Carries the tile event from joining through its stages to the final payout. SetupEventState
 * fills State and generates the first board, FinishTileEventStage settles a stage and generates
 * the next, and CleanUpEventState pays out and resets the record. Steps that could be refused,
 * such as grants and board generation, are tried before anything is changed. Stars are counted per
 * stage in State and reach the star meter when the stage is finished.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Generated boards on which the player digs from left to right. A stage is finished when its exit is visible.</summary>
public sealed partial class ZoneTileEventLogic(IZoneLocator locator, ITileEventDataResolver data)
    : ZoneMapEventLogic<ZoneTileEventConfig>(locator), IZoneTileEventLogic
{
    private readonly ITileEventDataResolver _data = data;

    public override EntityId GetActiveEventId() => State.ActiveEvent;

    public override ZoneTileEventConfig GetActiveEventConfig()
    {
        EnsureJoined();
        return GetEventConfig(State.ActiveEvent);
    }

    public override void ParticipateOnScheduledEvent(EntityId eventId) =>
        Join(GetJoinableEvent(EventType, eventId, HasActiveEvent(), EventFeatureFlag));

    public override void FinishActiveEvent()
    {
        EnsureJoinedAndEnabled("Cannot finish TileEvent");
        base.FinishActiveEvent();
        Publish(new ZoneFinishedTileEventEvent());
    }

    /// <summary>
    /// Logs and drops the stars instead of throwing when the feature is off or no event is active.
    /// The amount goes to the stage count, not directly to the star meter.
    /// </summary>
    public void StarCollectedOnStage(int amount)
    {
        if (!IsEventFeatureFlagEnabled())
        {
            PallmereCoreLogger.Error("Can't collect star on tile event stage - Feature flag is disabled");
        }
        else if (!HasActiveEvent())
        {
            PallmereCoreLogger.Error("Can't collect star on tile event stage - there is no active event");
        }
        else
        {
            State = State with { StarsCollectedOnCurrentStage = State.StarsCollectedOnCurrentStage + amount };
            Publish(new ZoneTileEventStarCollectedOnStageEvent());
        }
    }

    public void FinishTileEventStage()
    {
        // A stage that may not be finished ends the call quietly, while a locked feature is
        // refused with an exception.
        if (!MayFinishStage(IsActiveTileEventStageReadyToBeFinished))
            return;
        if (!IsEventFeatureUnlocked())
            throw Refusal("Cannot generate TileEvent map - feature is not yet unlocked");

        var eventId = State.ActiveEvent;
        // Includes uncollected stars, because the leftovers are collected below and can still
        // complete the rating.
        var bonus = GetStarRatingOnCurrentStage(includeNotClaimedStars: true) < AllStars
            ? []
            : GetActiveStarMeterMilestones().FinishedStageStarsReward;
        // Checks leftovers and bonus together, as they are granted in the same call and could fit
        // singly but not jointly.
        Locator.ItemLogic.EnsureGrantable(
            [.. State.ClaimableRewards.SelectMany(item => GetRewardConfig(item.PlacedObject).Rewards), .. bonus]);
        // A trial run whose result is thrown away. It uses the raised stage count, so a next board
        // that cannot be generated fails here, before rewards are paid.
        _ = TileStageGenerator.Generate(State with { FinishedStageAmount = State.FinishedStageAmount + 1 }, Config, Design);

        Locator.QuestSystems.TileEventStageFinished(eventId);
        CollectRemainingRewards();
        // Read after the leftovers are collected, so that their stars count for the meter and the
        // bonus.
        var stars = State.StarsCollectedOnCurrentStage;
        AddStarMeterProgress<ZoneTileEventStarMeterProgressChangedEvent>(stars);
        if (stars >= AllStars)
        {
            GrantLoot(EntityId.Invalid, GetActiveStarMeterMilestones().FinishedStageStarsReward);
            TellQuests(Key.QuestActionTileEventFinishStageWithAllStars, eventId);
        }

        CountFinishedStage();
        // Reset before the new board is generated, so the next stage starts at 0. The event below
        // uses the local copy.
        State = State with { StarsCollectedOnCurrentStage = 0 };
        Publish(new ZoneTileEventStageFinishedEvent(eventId, State.FinishedStageAmount, stars));
        GenerateNewStage();
    }

    public void PurchasePersistentShopOffer(int offerIndex)
    {
        EnsureJoined("Cannot purchase persistent shop offer - ");
        var offer = OfferAt(Config.TileEventShopOffers, offerIndex);
        // Hard currency may be used for the cost here, unlike for tools and mission items.
        if (!Locator.ItemLogic.CanDeduct(offer.Cost, useHardCurrency: true).HasEnough)
            throw Refusal($"Not enough {NameOf(offer.Cost.ZoneType)} to purchase TileEvent persistent shop offer");

        Trade(offer.Cost, useHardCurrency: true, offer.Offer, $"Persistent ShopOffer {offerIndex}: ");
        Publish(new ZoneTileEventPersistentShopOfferPurchasedEvent(offerIndex));
    }

    public override void CollectDailyRankingRewards()
    {
        base.CollectDailyRankingRewards();
        Publish(new ZoneFinishedTileEventEvent());
    }

    protected override void EnsureSetupPossible(ZoneTileEventConfig eventConfig, ZoneEventTimeInfo scheduledEvent)
    {
        base.EnsureSetupPossible(eventConfig, scheduledEvent);
        // Generates a board from a blank state and discards it, so that a broken design stops the
        // setup before the player has joined.
        _ = TileStageGenerator.Generate(new() { ActiveEvent = scheduledEvent.EventId }, eventConfig, Design);
    }

    protected override void SetupEventState(ZoneTileEventConfig eventConfig, ZoneEventTimeInfo scheduledEvent, DateTime executionTime)
    {
        GrantItem(new(eventConfig.EventCurrency, eventConfig.InitialEventCurrency));
        // ActiveEvent must be set before GenerateNewStage, which reads Config through it. Fields
        // not listed keep their values.
        State = State with
        {
            ActiveEvent = scheduledEvent.EventId,
            ActiveMissions = [],
            ClaimedMissionsAmount = 0,
            ClearedTileDuringEvent = false,
        };
        StartPlaying<ZoneParticipateOnTileEventEvent>(ZoneEventPassHost.TileEvent);
        GenerateNewStage();
    }

    protected override void CleanUpEventState(ZoneTileEventConfig eventConfig, DateTime executionTime)
    {
        // Comes first because the payout needs the old state, which the last line replaces.
        PayOut(State.ActiveTileStage);
        // The extra mission item is taken away with the event. The check avoids deducting an item
        // that the player does not hold.
        if (HasPremiumSlots(executionTime))
            Locator.ItemLogic.Deduct(Key.PassRewardTileEventExtraMission, 1, useHardCurrency: false);
        Locator.RemoveStageContainer(eventConfig.EventId);
        // Drops the board, missions, stars and ranks at once, and keeps just the end time.
        State = new() { LastEventEndTimeStamp = executionTime };
    }

    protected override void OnShopOffersExchanged(int cycle) => Publish(new ZoneTileEventShopOfferExchangedEvent(cycle));

    protected override void OnShopOfferPurchased(int offerIndex)
    {
        Publish(new ZoneTileEventShopOfferPurchasedEvent(offerIndex));
        Locator.QuestSystems.TileEventOfferPurchased(State.ActiveEvent);
    }

    protected override void OnStarMeterMilestoneClaimed(EntityId milestoneId, List<ZoneIntData> rewards) =>
        Publish(new ZoneTileEventStarMeterMilestoneClaimedEvent(milestoneId));

    private void GenerateNewStage()
    {
        State = TileStageGenerator.Generate(State, Config, Design);
        Publish(new ZoneTileEventNewStageGeneratedEvent());
    }

    /// <summary>
    /// Collects everything that is uncovered, before the board is removed. Missions are only collected while there are free slots.
    /// </summary>
    private void CollectRemainingRewards()
    {
        // Iterates over a copy, because CollectReward removes entries from this list.
        foreach (var reward in State.ClaimableRewards.ToArray())
            CollectReward(reward.FlatGridPositionIndex, reward.PlacedObject);
        // The open slots are counted once, before the first activation: with 2 open slots and 3
        // uncovered missions, the first 2 are activated. Zero or fewer slots take none.
        foreach (var mission in State.ActivatableMissions.Take(GetOpenMissionSlotsAmount(Now)).ToArray())
            ActivateMission(mission.FlatGridPositionIndex, mission.PlacedObject);
    }
}
