namespace Pallmere.Backend.Network;

public enum RequestState
{
    Initial = 0,
    Queued = 1,
    Processing = 2,
    Finished = 3,
    Error = 4,
    Aborted = 5,
    ConnectionTimedOut = 6,
    TimedOut = 7,
}

public sealed class HttpResponse
{
    /// <summary>Absent when no response came.</summary>
    public int? StatusCode { get; init; }

    public RequestState RequestState { get; init; }

    /// <summary>When no response came, the error's text.</summary>
    public string Body { get; init; } = "";

    public HttpHeaders Headers { get; init; } = new(StringComparer.OrdinalIgnoreCase);
}
