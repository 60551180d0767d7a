namespace Pallmere.Game.Server;

public readonly record struct ServerActionRequestEnqueuedEvent : IMessage;

public readonly record struct ServerActionRequestSentEvent(IServerRequest ServerRequestAction) : IMessage;

/// <summary>Published when an answer has arrived, before it is applied.</summary>
public readonly record struct ServerActionRequestSuccessEvent(IServerRequest ServerRequestAction) : IMessage;

public readonly record struct ServerActionRequestFailedEvent(IServerRequest ServerRequestAction) : IMessage;

/// <summary>Published when a request for data was put back at the end of the queue.</summary>
public readonly record struct ServerActionConnectionLostEvent : IMessage;

/// <summary>Published when the farm may differ from the server's. It is loaded again as soon as no work is lost with it.</summary>
public readonly record struct FarmOutdatedEvent : IMessage;

/// <summary>
/// Published when nobody knows whether the server has made a change that it was asked for. The player's state must be loaded again.
/// </summary>
public readonly record struct ServerActionOutcomeUnknownEvent : IMessage;
