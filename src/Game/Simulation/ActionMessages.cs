namespace Pallmere.Game.Simulation;

/// <summary>An action threw and was dropped.</summary>
public readonly record struct RefusedZoneActionEvent(IZoneAction Action, Exception Reason) : IMessage;

public readonly record struct ExecutedServerActionEvent(IZoneAction Action) : IMessage;

/// <summary>The last moment in which the state can be read.</summary>
public readonly record struct ZoneSimulationStoppingEvent : IMessage;

public readonly record struct ZoneActionBatchQueuedEvent : IMessage;

/// <param name="SaveFileName">A save that comes with the game; none for the player's own.</param>
public readonly record struct RequestZoneStateContainerRead(string? SaveFileName) : IMessage;

/// <param name="Container">None when there is no save that can be read.</param>
public readonly record struct ZoneStateContainerReadEvent(ZoneStateContainer? Container) : IMessage;

/// <summary>The oldest batch has waited for a connection for too long.</summary>
public readonly record struct ZoneActionOfflineTimeOutEvent : IMessage;

/// <summary>The oldest batch is too old for the server to accept.</summary>
public readonly record struct ZoneActionValidationTimeOutEvent : IMessage;

/// <summary>The server's replay of a batch came to another result.</summary>
public readonly record struct ZoneValidationErrorEvent(string Message) : IMessage;

/// <summary>The server has accepted the oldest batch.</summary>
public readonly record struct ZoneActionPersistedEvent : IMessage;

public readonly record struct ZoneActionSendingConnectionFailedEvent : IMessage;

public readonly record struct ZoneActionSendingLogicFailedEvent : IMessage;
