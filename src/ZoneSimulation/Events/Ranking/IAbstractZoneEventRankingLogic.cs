namespace Modules.ZoneSimulation.Logic;

public interface IAbstractZoneEventRankingLogic
{
    int GetRankingBracketSize(EventRankingType rankingType);
    bool IsParticipatingOnRanking(EventRankingType rankingType);

    /// <summary>-1 while not known, -2 when known but outside the bracket.</summary>
    int GetEventRanking(EventRankingType rankingType);
}
