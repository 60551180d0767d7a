namespace Pallmere.Engine.Sequences;

/// <summary>A script of tracks, whose clips are placed on a time axis.</summary>
public sealed class SequenceAsset : ConfiguredAsset
{
    public IReadOnlyList<SequenceTrack> Tracks { get; init; } = [];

    /// <summary>The time at which the last clip ends.</summary>
    public double Duration => Tracks.SelectMany(static track => track.Clips).Select(static clip => clip.End).DefaultIfEmpty().Max();
}
