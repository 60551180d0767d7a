namespace Pallmere.Engine.Sequences;

/// <summary>An asset placed on a track. It is active from its start until just before its end.</summary>
public sealed record SequenceClip(double Start, double Duration, ClipAsset Asset)
{
    public SequenceClip(double start, ClipAsset asset) : this(start, asset.NaturalDuration, asset) { }

    public string DisplayName { get; init; } = "";

    public double End => Start + Duration;
}
