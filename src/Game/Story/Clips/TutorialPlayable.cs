namespace Pallmere.Game.Story;

/// <summary>The settings of a clip. The same object can't be used by two timelines at once.</summary>
public abstract class TutorialPlayableAsset : ClipAsset
{
    public string DebugName { get; set; } = "";

    public TutorialTimeline Timeline { get; set; } = null!;

    public TutorialServiceLocator Locator { get; set; } = null!;

    /// <summary>The duration of a clip is one step.</summary>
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

/// <summary>A clip whose entities must be in the world before the timeline starts. Its list can contain invalid ids and markers.</summary>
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
