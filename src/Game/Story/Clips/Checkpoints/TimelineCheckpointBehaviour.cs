/*
 * Decides when a waiting timeline may go on or rewind, by checking its own copies of the clip's
 * conditions. OnCreated copies them from the asset, OnEnter announces the checkpoint and
 * initializes them, and IsComplete and IsRewindDue evaluate them after that. A subclass with
 * another type of asset fills CompletionGroups itself before it calls base.OnEnter, which
 * initializes whatever the groups hold then.
 */
namespace Pallmere.Game.Story;

public class TimelineCheckpointBehaviour : TutorialPlayableBehaviour
{
    private BaseCompleteCondition[] _rewindConditions = [];

    public int RewindUnits { get; private set; }

    public bool CausesTrackingEvent { get; private set; }

    public string? TrackingEventName { get; private set; }

    /// <summary>The groups of conditions, beginning with the main group.</summary>
    protected BaseCompleteCondition[][] CompletionGroups { get; set; } = [[]];

    private IEnumerable<BaseCompleteCondition> Conditions => CompletionGroups.Append(_rewindConditions).SelectMany(static group => group);

    /// <summary>
    /// An empty main group completes at once, even if another group is unmet. Exists stops at the
    /// first completed group, so later groups aren't evaluated in that call.
    /// </summary>
    public bool IsComplete() => CompletionGroups[0] is [] || Array.Exists(CompletionGroups, AreAllCompleted);

    /// <summary>
    /// False without rewind conditions, because an empty group doesn't count as completed.
    /// </summary>
    public bool IsRewindDue() => AreAllCompleted(_rewindConditions);

    public void UninitConditions()
    {
        // Uninit throws for a condition that isn't initialized, so the filter makes repeated calls
        // and calls before OnEnter possible.
        foreach (var condition in Conditions.Where(static condition => condition.IsInitialized))
            condition.Uninit();
    }

    public override void OnClipDestroyed() => UninitConditions();

    protected internal override void OnCreated()
    {
        if (Asset is not TimelineCheckpointAsset clip)
            return;
        CompletionGroups = Array.ConvertAll(
            [clip.CompletionConditions, clip.OrCompletionConditions, clip.OrCompletionConditions2, clip.OrCompletionConditions3],
            clip.CreateConditionInstances);
        _rewindConditions = clip.CreateConditionInstances(clip.RewindConditions);
        RewindUnits = clip.RewindUnits;
        CausesTrackingEvent = clip.CausesTrackingEvent;
        TrackingEventName = clip.TrackingEventName;
    }

    protected override void OnEnter()
    {
        MessageHub.Publish(new CheckpointReachedEvent(this, Timeline));
        foreach (var condition in Conditions)
            condition.Init(Locator);
    }

    /// <summary>Returns whether all conditions are met. Each one is updated, even if an earlier one isn't met.</summary>
    private static bool AreAllCompleted(BaseCompleteCondition[] group)
    {
        var isComplete = group.Length > 0;
        foreach (var condition in group)
            isComplete &= condition.IsCompleted();
        return isComplete;
    }
}
