namespace Pallmere.Engine.Sequences;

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
