/*
 * Multiplayer actions that bring ranking places into the simulation. Each one carries its data as
 * fields, and ExecuteOn passes them unchanged to the event ranking logic, so checks and state
 * changes happen there and in the event's handler. There is one action for a single day, one for
 * the end of the event, and one that combines both.
 */
namespace Modules.ZoneSimulation.Actions.EventRanking;

public struct ZoneSetDailyEventRankingAction : IMultiplayerAction
{
    public EntityId EventId;
    public int Rank;
    public int Day;
    public Key InGameEventType;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.EventRanking;
    public readonly string FeatureSubType => "setDailyRanking";

    /// <summary>
    /// Day goes before Rank here, unlike in the field order. Both are ints, so the compiler
    /// wouldn't notice a swap.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.EventRankingLogic.SetDailyRanking(EventId, Day, Rank, InGameEventType);
}

public struct ZoneSetEventRankingEndAction : IMultiplayerAction
{
    public EntityId EventId;
    public long? EventStartTime;
    public int Rank;
    public int GlobalRank;
    public int TeamRank;
    public Key InGameEventType;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.EventRanking;
    public readonly string FeatureSubType => "setEndRanking";

    /// <summary>
    /// The start time is optional. The rift season handler passes it on along with the event id.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) =>
        locator.EventRankingLogic.SetEventEndRanking(EventId, EventStartTime, Rank, GlobalRank, TeamRank, InGameEventType);
}

public struct ZoneSetFinalEventRankingAction : IMultiplayerAction
{
    public EntityId EventId;
    public long? EventStartTime;
    public int Rank;
    public int GlobalRank;
    public int TeamRank;
    public int Day;
    public int DailyRank;
    public Key InGameEventType;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.EventRanking;
    public readonly string FeatureSubType => "setFinalRanking";

    /// <summary>
    /// Day and DailyRank belong to the daily ranking, the other ranks to the end of the event.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) =>
        locator.EventRankingLogic.SetFinalEventRanking(EventId, EventStartTime, Rank, GlobalRank, TeamRank, Day, DailyRank, InGameEventType);
}
