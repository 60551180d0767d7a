namespace Modules.ZoneSimulation.Logic;

public interface IAbstractZoneEventRankingLogic
{
    int GetRankingBracketSize(EventRankingType rankingType);
    bool IsParticipatingOnRanking(EventRankingType rankingType);

    /// <summary>The player's place. It is -1 if unknown, and -2 if the player is outside the bracket.</summary>
    int GetEventRanking(EventRankingType rankingType);
}

public interface IZoneEventDailyRankingAdapterLogic : IAbstractZoneEventRankingLogic
{
    /// <summary>The first day whose ranking hasn't been decided.</summary>
    int DailyRankingDay { get; }

    void SetDailyRankState(int rank, int dayOfActiveEvent, int progress);
}

public interface IZoneEventEndRankingAdapterLogic : IAbstractZoneEventRankingLogic
{
    void SetEventEndRanks(int normalRank, int globalRank, int teamRank);
    void SetDummyFinalRankingForActiveEvent();
}

/// <summary>An event whose handler checks the server's places.</summary>
public interface IZoneRankedEventLogic<TEventConfig>
    : IZoneEventAdapterLogic<TEventConfig>, IZoneEventDailyRankingAdapterLogic, IZoneEventEndRankingAdapterLogic;
