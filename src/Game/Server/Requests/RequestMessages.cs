namespace Pallmere.Game.Server;

public readonly record struct ServerActionRequestEnqueuedEvent : IMessage;

public readonly record struct ServerActionRequestSentEvent(IServerRequest ServerRequestAction) : IMessage;

/// <summary>Published when an answer has arrived, before it is applied.</summary>
public readonly record struct ServerActionRequestSuccessEvent(IServerRequest? ServerRequestAction) : IMessage;

public readonly record struct ServerActionRequestFailedEvent(IServerRequest? ServerRequestAction) : IMessage;

/// <summary>Published when a request for data was put back at the beginning of the queue.</summary>
public readonly record struct ServerActionConnectionLostEvent : IMessage;
