namespace Modules.ZoneSimulation.Logic;

public interface IAbstractZoneEventRankingLogic
{
    int GetRankingBracketSize(EventRankingType rankingType);
    bool IsParticipatingOnRanking(EventRankingType rankingType);

    /// <summary>-1 while not known, -2 when known but outside the bracket.</summary>
    int GetEventRanking(EventRankingType rankingType);
}

public interface IZoneEventDailyRankingAdapterLogic : IAbstractZoneEventRankingLogic
{
    /// <summary>The oldest day that no ranking has settled.</summary>
    int DailyRankingDay { get; }

    void SetDailyRankState(int rank, int dayOfActiveEvent, int progress);
}

public interface IZoneEventEndRankingAdapterLogic : IAbstractZoneEventRankingLogic
{
    void SetEventEndRanks(int normalRank, int globalRank, int teamRank);
    void SetDummyFinalRankingForActiveEvent();
}

/// <summary>An event that leaves it to its handler to check the server's places.</summary>
public interface IZoneRankedEventLogic<TEventConfig>
    : IZoneEventAdapterLogic<TEventConfig>, IZoneEventDailyRankingAdapterLogic, IZoneEventEndRankingAdapterLogic;
