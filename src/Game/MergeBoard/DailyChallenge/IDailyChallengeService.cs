namespace Pallmere.Game.MergeBoard;

/// <summary>Starts each day's challenge.</summary>
public interface IDailyChallengeService : IBaseService;
