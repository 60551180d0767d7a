namespace Pallmere.Game.Events;

/// <summary>Fetches the rankings of running events.</summary>
public interface IEventRankingService : IBaseService;
