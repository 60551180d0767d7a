namespace Pallmere.Engine.Sequences;

/// <summary>A track with clips of one kind.</summary>
public class SequenceTrack
{
    public IReadOnlyList<SequenceClip> Clips { get; init; } = [];
}
