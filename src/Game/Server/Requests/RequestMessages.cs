namespace Pallmere.Game.Server;

public readonly record struct ServerActionRequestEnqueuedEvent : IMessage;

public readonly record struct ServerActionRequestSentEvent(IServerRequest ServerRequestAction) : IMessage;

/// <summary>An answer has come. It is applied after this message.</summary>
public readonly record struct ServerActionRequestSuccessEvent(IServerRequest? ServerRequestAction) : IMessage;

public readonly record struct ServerActionRequestFailedEvent(IServerRequest? ServerRequestAction) : IMessage;

/// <summary>A request for data is back at the head of the queue.</summary>
public readonly record struct ServerActionConnectionLostEvent : IMessage;
