namespace Pallmere.Engine.Sequences;

/// <summary>A script: tracks of clips along a time axis.</summary>
public sealed class SequenceAsset : ConfiguredAsset
{
    public IReadOnlyList<SequenceTrack> Tracks { get; init; } = [];

    /// <summary>The end of the last clip.</summary>
    public double Duration => Tracks.SelectMany(static track => track.Clips).Select(static clip => clip.End).DefaultIfEmpty().Max();
}

/// <summary>The clips of one family.</summary>
public class SequenceTrack
{
    public IReadOnlyList<SequenceClip> Clips { get; init; } = [];
}

/// <summary>An asset's place on a track. It is active from its start up to, but not at, its end.</summary>
public sealed record SequenceClip(double Start, double Duration, ClipAsset Asset)
{
    public SequenceClip(double start, ClipAsset asset) : this(start, asset.NaturalDuration, asset) { }

    public string DisplayName { get; init; } = "";

    public double End => Start + Duration;
}

/// <summary>What a clip is to do. It keeps nothing of a playback: that is its behaviour's part.</summary>
public abstract class ClipAsset : ConfiguredAsset
{
    public const double DefaultDuration = 5;

    /// <summary>For clips that are placed without a length.</summary>
    public virtual double NaturalDuration => DefaultDuration;

    public abstract ClipBehaviour CreateClipBehaviour(SequencePlayer player);
}

/// <summary>One clip in one playback.</summary>
public abstract class ClipBehaviour
{
    /// <summary>The time since the clip's start, as of the last evaluation.</summary>
    public double ClipTime { get; internal set; }

    /// <summary>At every evaluation inside the clip, with the object that the player binds to its track.</summary>
    public virtual void ProcessClipFrame(object? trackData) { }

    /// <summary>At the first evaluation outside it, and when the playback ends inside.</summary>
    public virtual void OnClipPaused() { }

    public virtual void OnClipDestroyed() { }
}
