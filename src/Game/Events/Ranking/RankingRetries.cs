namespace Pallmere.Game.Events;

/// <summary>Counts how many requests have failed in a row. Requests that share a counter also stop trying together.</summary>
public sealed class RankingRetries
{
    public int RankRequestRetryCount { get; set; }
}
