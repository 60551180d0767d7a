/*
 * Carries news of the maze event to its subscribers, for instance from ZoneMazeEventLogic through
 * Publish, so that they need not watch its state.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneFinishedMazeEventEvent : IMessage;
public readonly record struct ZoneParticipateOnMazeEventEvent : IMessage;
public readonly record struct ZoneMazeEventDailyRankingDeterminedEvent : IMessage;
public readonly record struct ZoneMazeEventEndRankingDeterminedEvent : IMessage;
public readonly record struct ZoneMazeEventFirstEnergySpendEvent(string MazeEventName) : IMessage;
public readonly record struct ZoneMazeEventShopOfferPurchasedEvent(int OfferIndex) : IMessage;
/// <summary>
/// StageId is the stage just left, not the new active one, and StarRating can be 0.
/// </summary>
public readonly record struct ZoneMazeEventStageFinishedEvent(EntityId EventId, EntityId StageId, int StarRating) : IMessage;
public readonly record struct ZoneMazeEventStarMeterMilestoneClaimedEvent(EntityId MilestoneId, ZoneIntData[] Rewards) : IZoneEvent;
public readonly record struct ZoneMazeEventStarMeterProgressChangedEvent : IZoneEvent;
