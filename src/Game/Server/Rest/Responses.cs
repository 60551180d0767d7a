namespace Pallmere.Game.Server;

public sealed record RespSupportUrls(string? PrivacyManagementUrl, string? SupportToolUrl);

public sealed record RespGameServerError(string Message, string Stacktrace, string Path)
{
    public override string ToString() => $"message: {Message}, stacktrace: {Stacktrace}, path: {Path}";
}

public sealed record RespZoneError(string? Message, string? Stacktrace, PallmereErrorCode ErrorCode);

public sealed record RespEventInfo(int EventId, DateTime StartTime, DateTime EndTime);

public sealed record RespTrackingSnippet(string Snippet);

/// <param name="Texts">The document of a language.</param>
public sealed record GetLocalizationResponse(byte[]? Texts, string? Hash);

/// <summary>A message that the server sends by itself, or the answer to a request without its own type of answer.</summary>
public sealed record ServerMessage(List<DataNetworkMessage>? DataObjects, List<DataZoneAction>? ZoneActions);

public sealed record RespServerRequest;

public sealed record RespServerRequest<T>(T Payload, List<DataZoneAction>? ServerResponseActions);

public enum BackendGdDataType
{
    BalancingData = 0,
    StagesData = 1,
    All = 2,
}
