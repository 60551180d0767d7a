namespace Pallmere.Game.Simulation;

/// <summary>Published when an action was refused or has failed.</summary>
public readonly record struct RefusedZoneActionEvent(IZoneAction Action, Exception Reason) : IMessage;

public readonly record struct ExecutedServerActionEvent(IZoneAction Action) : IMessage;

/// <summary>Published before the simulation stops: the last moment in which its state can be read.</summary>
public readonly record struct ZoneSimulationStoppingEvent : IMessage;

public readonly record struct ZoneActionBatchQueuedEvent : IMessage;

/// <param name="SaveFileName">The name of a save that comes with the game, or null for the player's own save.</param>
public readonly record struct RequestZoneStateContainerRead(string? SaveFileName) : IMessage;

/// <param name="Container">The saved state, or null if there is no save that can be read.</param>
public readonly record struct ZoneStateContainerReadEvent(ZoneStateContainer? Container) : IMessage;

/// <summary>Published when sending has failed and the oldest batch has waited so long that the player should know. It is kept.</summary>
public readonly record struct ZoneActionOfflineTimeOutEvent : IMessage;

/// <summary>Published when the oldest batch is too old for the server.</summary>
public readonly record struct ZoneActionValidationTimeOutEvent : IMessage;

/// <summary>Published when the server has replayed a batch with another result.</summary>
public readonly record struct ZoneValidationErrorEvent(string Message) : IMessage;

/// <summary>Published when the server has accepted the oldest batch.</summary>
public readonly record struct ZoneActionPersistedEvent : IMessage;

public readonly record struct ZoneActionSendingConnectionFailedEvent : IMessage;

public readonly record struct ZoneActionSendingLogicFailedEvent : IMessage;
