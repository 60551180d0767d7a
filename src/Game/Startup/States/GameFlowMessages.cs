namespace Pallmere.Game.Startup;

/// <summary>Unloads the world and loads it anew from the save or the server.</summary>
public readonly record struct RestartGameAction : IMessage;

/// <summary>The old world is gone and loading begins again. It may come twice for one restart.</summary>
public readonly record struct GameRestartedEvent : IMessage;

public readonly record struct StartLoadingGameEvent : IMessage;

/// <summary>The simulation and the zone's services run. No stage is shown yet.</summary>
public readonly record struct ZoneLoadedEvent : IMessage;

/// <summary>The stage can be played: after loading, and after each journey.</summary>
public readonly record struct ReadyToPlayEvent : IMessage;

/// <summary>Follows <see cref="ReadyToPlayEvent"/>.</summary>
public sealed record StageActivatedEvent(EntityId StageId) : IMessage;

public readonly record struct StaticAssetsLoadedEvent(double DurationInSec) : IMessage;

public readonly record struct DynamicDataLoadedEvent(double DurationInSec) : IMessage;

/// <summary>The player has given up after an error that a restart didn't cure.</summary>
public readonly record struct GameQuitEvent : IMessage;
