namespace Pallmere.TestServer;

/// <summary>A request as it was received. Upper and lower case in header names are equal.</summary>
public sealed record Request(string Method, string Path, string Query, IReadOnlyDictionary<string, string> Headers, string Body)
{
    public JsonNode Json => JsonNode.Parse(Body)!;

    public string? Text(string key) => (string?)Json[key];
}

public sealed record Answer(int Status, byte[] Body, params (string Name, string Value)[] Headers)
{
    public static Answer Ok(JsonNode? json = null) => Text(200, json?.ToJsonString() ?? "");

    public static Answer Text(int status, string body = "", params (string Name, string Value)[] headers) =>
        new(status, Encoding.UTF8.GetBytes(body), headers);
}

/// <summary>Defines what goes wrong with a request.</summary>
public sealed record Fault
{
    public static Fault CutBeforeWork { get; } = new() { SkipsWork = true, Cuts = true };

    public static Fault CutAfterWork { get; } = new() { Cuts = true };

    /// <summary>Doesn't answer, and cuts the connection only when the game no longer waits for an answer.</summary>
    public static Fault Silence { get; } = new() { SkipsWork = true, Cuts = true, Delay = 21 };

    internal bool SkipsWork { get; private init; }

    internal bool Cuts { get; private init; }

    /// <summary>The seconds until the answer is sent, by the clock of the game.</summary>
    public float Delay { get; private init; }

    internal Answer? Instead { get; private init; }

    internal Vandal? Vandal { get; private init; }

    internal Task Release { get; private init; } = Task.CompletedTask;

    public static Fault Answers(int status, string body = "", params (string Name, string Value)[] headers) =>
        new() { SkipsWork = true, Instead = Answer.Text(status, body, headers) };

    /// <summary>Carries out the request, but damages its answer.</summary>
    public static Fault DamagedBy(Vandal vandal) => new() { Vandal = vandal };

    /// <summary>Carries out the request at once, but sends its answer some seconds later.</summary>
    public static Fault Slow(float seconds) => new() { Delay = seconds };

    /// <summary>Carries out the request at once, but sends its answer only when the task ends.</summary>
    public static Fault HoldUntil(Task release) => new() { Release = release };

    public Fault HeldUntil(Task release) => this with { Release = release };
}
