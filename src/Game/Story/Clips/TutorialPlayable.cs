namespace Pallmere.Game.Story;

/// <summary>The settings of a clip. One asset serves one timeline at a time.</summary>
public abstract class TutorialPlayableAsset : ClipAsset
{
    public string DebugName { get; set; } = "";

    public TutorialTimeline Timeline { get; set; } = null!;

    public TutorialServiceLocator Locator { get; set; } = null!;

    /// <summary>One step.</summary>
    public override double NaturalDuration => 1;
}

/// <inheritdoc/>
public abstract class TutorialPlayableAsset<TBehaviour> : TutorialPlayableAsset where TBehaviour : TutorialPlayableBehaviour, new()
{
    public sealed override ClipBehaviour CreateClipBehaviour(SequencePlayer player)
    {
        var behaviour = new TBehaviour { Asset = this };
        behaviour.OnCreated();
        return behaviour;
    }
}

/// <summary>A clip in one playback. It is entered and left only by its timeline's own steps, and again after a rewind.</summary>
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

    /// <summary>Before the timeline's first step.</summary>
    protected internal virtual void OnCreated() { }

    protected abstract void OnEnter();

    /// <summary>Not called for a clip in which the cinematic ends.</summary>
    protected virtual void OnExit() { }
}

/// <inheritdoc/>
public abstract class TutorialPlayableBehaviour<TAsset> : TutorialPlayableBehaviour where TAsset : class
{
    public TAsset Clip => (TAsset)(object)Asset;
}

/// <summary>A clip that needs its entities in the world before the timeline starts. It may name invalid ids and markers.</summary>
public interface IPreloadEntities
{
    void GetEntitiesToPreload(HashSet<EntityId> entitiesToPreload);
}

public class TutorialTrackAsset : SequenceTrack
{
    public virtual void InitClips(TutorialServiceLocator tutorialServiceLocator, TutorialTimeline timeline)
    {
        foreach (var clip in Clips)
        {
            if (clip.Asset is TutorialPlayableAsset asset)
            {
                asset.Locator = tutorialServiceLocator;
                asset.DebugName = clip.DisplayName;
                asset.Timeline = timeline;
            }
        }
    }
}
