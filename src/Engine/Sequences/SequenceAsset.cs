namespace Pallmere.Engine.Sequences;

/// <summary>A script of tracks, whose clips are placed on a time axis.</summary>
public sealed class SequenceAsset : ConfiguredAsset
{
    public IReadOnlyList<SequenceTrack> Tracks { get; init; } = [];

    /// <summary>The time at which the last clip ends.</summary>
    public double Duration => Tracks.SelectMany(static track => track.Clips).Select(static clip => clip.End).DefaultIfEmpty().Max();
}

/// <summary>A track with clips of one kind.</summary>
public class SequenceTrack
{
    public IReadOnlyList<SequenceClip> Clips { get; init; } = [];
}

/// <summary>An asset placed on a track. It is active from its start until just before its end.</summary>
public sealed record SequenceClip(double Start, double Duration, ClipAsset Asset)
{
    public SequenceClip(double start, ClipAsset asset) : this(start, asset.NaturalDuration, asset) { }

    public string DisplayName { get; init; } = "";

    public double End => Start + Duration;
}

/// <summary>What a clip does. It keeps no state of a playback; its behaviour does.</summary>
public abstract class ClipAsset : ConfiguredAsset
{
    public const double DefaultDuration = 5;

    /// <summary>The duration of a clip that is placed without one.</summary>
    public virtual double NaturalDuration => DefaultDuration;

    public abstract ClipBehaviour CreateClipBehaviour(SequencePlayer player);
}

/// <summary>One clip during one playback.</summary>
public abstract class ClipBehaviour
{
    /// <summary>The time since the clip's start at the last evaluation.</summary>
    public double ClipTime { get; internal set; }

    /// <summary>Called at every evaluation inside the clip, with the object that the player binds to its track.</summary>
    public virtual void ProcessClipFrame(object? trackData) { }

    /// <summary>Called at the first evaluation outside the clip, and when the playback ends inside it.</summary>
    public virtual void OnClipPaused() { }

    public virtual void OnClipDestroyed() { }
}
