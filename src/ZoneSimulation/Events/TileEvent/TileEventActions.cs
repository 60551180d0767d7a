/*
 * Wraps each player operation of the tile event in a small struct that can be passed around and
 * run later. The creator fills in the required members, and ExecuteOn hands them to one method of
 * the locator's TileEventLogic, which does the work. The execution time and the random states
 * before and after can be set separately; of these, only the time is read here, by the shop
 * purchase. All actions share one main feature type and differ in the subtype string, except that
 * both collect actions use the same one.
 */
namespace Modules.ZoneSimulation.Actions.TileEvent;

public struct ZoneParticipateOnTileEventAction : ISinglePlayerAction
{
    /// <summary>
    /// The event is named explicitly here, while the later actions pass no event id and leave the
    /// choice of event to the logic.
    /// </summary>
    public required EntityId EventId;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.TileEvent;
    public readonly string FeatureSubType => "participate";

    /// <summary>
    /// ExecuteOn is readonly, here as in the other actions, so running an action can't change its
    /// own fields.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.TileEventLogic.ParticipateOnScheduledEvent(EventId);
}

public struct ZoneTileEventUseToolAction : ISinglePlayerAction
{
    /// <summary>
    /// Passed on as a key only; the tool's config, with its pattern and targets, has to be looked
    /// up by whoever handles it.
    /// </summary>
    public required Key Tool;
    /// <summary>
    /// Handed to UseTool as given, so whether the index lies on the board has to be decided there.
    /// </summary>
    public required int FlatIndex;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.TileEvent;
    public readonly string FeatureSubType => "use_tool";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.TileEventLogic.UseTool(Tool, FlatIndex);
}

/// <summary>
/// Names both the place and the object, so the logic can compare the two with what the state holds
/// for that tile.
/// </summary>
public struct ZoneTileEventCollectRewardAction : ISinglePlayerAction
{
    public required int FlatIndex;
    public required EntityId PlacedObjectId;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.TileEvent;
    public readonly string FeatureSubType => "collect";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.TileEventLogic.CollectReward(FlatIndex, PlacedObjectId);
}

/// <summary>
/// Differs from collecting a reward in the method it calls: missions have their own pair of lists
/// in the state, and the item ends up in ActivateMission.
/// </summary>
public struct ZoneTileEventCollectMissionItemAction : ISinglePlayerAction
{
    public required int FlatIndex;
    public required EntityId MissionItemId;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.TileEvent;
    /// <summary>
    /// The same string as for collecting a reward, so the subtype alone doesn't tell the two
    /// actions apart.
    /// </summary>
    public readonly string FeatureSubType => "collect";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.TileEventLogic.ActivateMission(FlatIndex, MissionItemId);
}

/// <summary>
/// Claims by mission id alone, without a tile index, in contrast to collecting the mission item.
/// </summary>
public struct ZoneTileEventClaimMissionAction : ISinglePlayerAction, IEntityReference
{
    /// <summary>
    /// Has to stay a property if IEntityReference asks for it, since a field can't implement an
    /// interface member.
    /// </summary>
    public required EntityId Id { get; set; }

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.TileEvent;
    public readonly string FeatureSubType => "claim_mission";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.TileEventLogic.ClaimMission(Id);
}

/// <summary>
/// Uses the milestone's own id as the reference, not its position in a list.
/// </summary>
public struct ZoneTileEventStarMeterClaimMilestoneAction : ISinglePlayerAction, IEntityReference
{
    public required EntityId Id { get; set; }

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.TileEvent;
    public readonly string FeatureSubType => "claim_star_meter_milestone";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.TileEventLogic.ClaimStarMeterMilestone(Id);
}

/// <summary>
/// Identifies the offer by index only, so the meaning of a number depends on the offers at the
/// moment the action runs.
/// </summary>
public struct ZoneTileEventShopPurchaseAction : ISinglePlayerAction
{
    public required int OfferIndex;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.TileEvent;
    public readonly string FeatureSubType => "offerPurchased";

    /// <summary>
    /// The one action that passes on its own time. ExecutionTime must therefore be set before this
    /// runs; left at its default, the logic would get the earliest possible DateTime.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.TileEventLogic.PurchaseShopOffer(OfferIndex, ExecutionTime);
}

/// <summary>
/// Takes an index like the other shop purchase but calls a different method and passes no time, so
/// the two aren't interchangeable.
/// </summary>
public struct ZoneTileEventPersistentShopPurchaseAction : ISinglePlayerAction
{
    public required int OfferIndex;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.TileEvent;
    public readonly string FeatureSubType => "persistent_shop_purchase";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.TileEventLogic.PurchasePersistentShopOffer(OfferIndex);
}

/// <summary>
/// Has no parameters, so its effect depends wholly on the state at the time it runs, and its order
/// among other actions matters.
/// </summary>
public struct ZoneTileEventShopOfferEndedAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.TileEvent;
    public readonly string FeatureSubType => "offerEnded";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.TileEventLogic.ShopOfferEnded();
}

/// <summary>
/// Doesn't say which index is skipped; the logic has to take the current one from its state.
/// Running it twice is therefore not the same request as running it once.
/// </summary>
public struct ZoneTileEventSkipShopOfferIndexAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.TileEvent;
    public readonly string FeatureSubType => "offerSkipped";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.TileEventLogic.SkipActiveEventShopOfferIndex();
}

/// <summary>
/// Carries no index of what was seen, so the logic has to take that from the state when this runs.
/// </summary>
public struct ZoneTileEventShopNotificationSeenAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.TileEvent;
    public readonly string FeatureSubType => "shopNotificationSeen";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.TileEventLogic.SetShopNotificationSeen();
}

/// <summary>
/// Separate from the shop's notification, so marking one as seen leaves the other to its own
/// action.
/// </summary>
public struct ZoneTileEventRankingNotificationSeenAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.TileEvent;
    public readonly string FeatureSubType => "rankingNotificationSeen";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.TileEventLogic.SetRankingNotificationSeen();
}

/// <summary>
/// Names neither a day nor a rank; both have to come from the state.
/// </summary>
public struct ZoneTileEventCollectDailyRankingRewardsAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.TileEvent;
    public readonly string FeatureSubType => "collectDailyRankingRewards";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.TileEventLogic.CollectDailyRankingRewards();
}

/// <summary>
/// The only action here that implements IMultiplayerAction instead of ISinglePlayerAction, so code
/// that tells actions apart by these interfaces treats it differently.
/// </summary>
public struct ZoneFinishTileEventStageAction : IMultiplayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.TileEvent;
    public readonly string FeatureSubType => "finishStage";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.TileEventLogic.FinishTileEventStage();
}

/// <summary>
/// Ends the event as a whole, whereas the action above ends one stage. It needs no event id because
/// it calls FinishActiveEvent.
/// </summary>
public struct ZoneFinishTileEventAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.TileEvent;
    public readonly string FeatureSubType => "finish";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.TileEventLogic.FinishActiveEvent();
}
