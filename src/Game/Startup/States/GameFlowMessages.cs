namespace Pallmere.Game.Startup;

/// <summary>Unloads the world and loads it again from the save or the server.</summary>
public readonly record struct RestartGameAction : IMessage;

/// <summary>Published when the old world is unloaded and loading begins again. One restart may publish it twice.</summary>
public readonly record struct GameRestartedEvent : IMessage;

public readonly record struct StartLoadingGameEvent : IMessage;

/// <summary>Published when the simulation and the zone's services are running. No stage is visible yet.</summary>
public readonly record struct ZoneLoadedEvent : IMessage;

/// <summary>Published when the stage can be played, after loading and after each journey.</summary>
public readonly record struct ReadyToPlayEvent : IMessage;

/// <summary>Published after <see cref="ReadyToPlayEvent"/>.</summary>
public sealed record StageActivatedEvent(EntityId StageId) : IMessage;

public readonly record struct StaticAssetsLoadedEvent(double DurationInSec) : IMessage;

public readonly record struct DynamicDataLoadedEvent(double DurationInSec) : IMessage;

/// <summary>Published when the player quits after an error that a restart hasn't solved.</summary>
public readonly record struct GameQuitEvent : IMessage;
