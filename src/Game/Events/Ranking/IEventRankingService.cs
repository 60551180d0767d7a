namespace Pallmere.Game.Events;

/// <summary>Answers for any kind of event what the screens of its rankings need.</summary>
public interface IEventRankingService : IBaseService
{
    /// <summary>How many places a ranking has.</summary>
    int GetRankingBracketSize(ZoneTypeNames.Key eventType, EventRankingType rankingType);
}
