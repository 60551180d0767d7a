namespace Pallmere.Game.Server;

/// <summary>Something to ask of the server that is no zone action.</summary>
public interface IServerRequest;

public readonly record struct ServerActionRequestSentEvent(IServerRequest ServerRequestAction) : IMessage;
