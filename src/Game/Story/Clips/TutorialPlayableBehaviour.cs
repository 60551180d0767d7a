namespace Pallmere.Game.Story;

/// <summary>A clip during one playback. It begins and ends only with the steps of its timeline, and begins again after a rewind.</summary>
public abstract class TutorialPlayableBehaviour : ClipBehaviour
{
    internal TutorialPlayableAsset Asset { get; init; } = null!;

    protected bool IsEntered { get; private set; }

    protected TutorialTimeline Timeline => Asset.Timeline;

    protected TutorialServiceLocator Locator => Asset.Locator;

    protected IMessageHubService MessageHub => Locator.MessageHub;

    public sealed override void ProcessClipFrame(object? trackData)
    {
        if (IsEntered || !Timeline.IsBehaviourEvaluationInProgress())
            return;
        IsEntered = true;
        OnEnter();
    }

    public sealed override void OnClipPaused()
    {
        if (!IsEntered || !Timeline.IsBehaviourEvaluationInProgress())
            return;
        OnExit();
        IsEntered = false;
    }

    /// <summary>Called before the timeline's first step.</summary>
    protected internal virtual void OnCreated() { }

    protected abstract void OnEnter();

    /// <summary>Called when the clip ends, unless the cinematic ends during the clip.</summary>
    protected virtual void OnExit() { }
}

/// <inheritdoc/>
public abstract class TutorialPlayableBehaviour<TAsset> : TutorialPlayableBehaviour where TAsset : class
{
    public TAsset Clip => (TAsset)(object)Asset;
}
