namespace Pallmere.Engine.Sequences;

/// <summary>A script of tracks, whose clips are placed on a time axis.</summary>
public sealed class SequenceAsset : ConfiguredAsset
{
    public IReadOnlyList<SequenceTrack> Tracks { get; init; } = [];

    /// <summary>The time at which the last clip ends.</summary>
    public double Duration => Tracks.SelectMany(static track => track.Clips).Select(static clip => clip.End).DefaultIfEmpty().Max();
}

/// <summary>An asset placed on a track. It is active from its start until just before its end.</summary>
public sealed record SequenceClip(double Start, double Duration, ClipAsset Asset)
{
    public SequenceClip(double start, ClipAsset asset) : this(start, asset.NaturalDuration, asset) { }

    public string DisplayName { get; init; } = "";

    public double End => Start + Duration;
}
