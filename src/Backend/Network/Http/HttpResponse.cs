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
    /// <summary>The status code, or null if there was no response.</summary>
    public int? StatusCode { get; init; }

    public RequestState RequestState { get; init; }

    /// <summary>Whether the server may have received the request. It certainly hasn't if there was no connection.</summary>
    public bool MayHaveArrived { get; init; } = true;

    /// <summary>The body or, if there was no response, the text of the error.</summary>
    public string Body { get; init; } = "";

    public HttpHeaders Headers { get; init; } = new(StringComparer.OrdinalIgnoreCase);
}
