namespace Pallmere.Game.Story;

/// <summary>
/// Pauses the timeline until all conditions in one of its four groups are met, or rewinds it when all conditions for that are met. If the
/// main group is empty, the timeline continues at once.
/// </summary>
public sealed class TimelineCheckpointAsset : TutorialPlayableAsset<TimelineCheckpointBehaviour>
{
    public BaseCompleteCondition?[] CompletionConditions { get; init; } = [];
    public BaseCompleteCondition?[] OrCompletionConditions { get; init; } = [];
    public BaseCompleteCondition?[] OrCompletionConditions2 { get; init; } = [];
    public BaseCompleteCondition?[] OrCompletionConditions3 { get; init; } = [];
    public BaseCompleteCondition?[] RewindConditions { get; init; } = [];

    /// <summary>
    /// How many steps to rewind, counted from the step after the checkpoint. 1 continues after the checkpoint, and 2 repeats the step
    /// before it.
    /// </summary>
    public int RewindUnits { get; init; }
    public bool CausesTrackingEvent { get; init; }
    public string? TrackingEventName { get; init; }

    public BaseCompleteCondition[] CreateConditionInstances(BaseCompleteCondition?[] conditions)
    {
        foreach (var (index, _) in conditions.Index().Where(static entry => entry.Item == null))
            PallmereCoreLogger.Warning($"Null condition in timeline {DebugName} {index}");
        return [.. conditions.OfType<BaseCompleteCondition>().Select(static condition => condition.Copy())];
    }
}

public class TimelineCheckpointBehaviour : TutorialPlayableBehaviour
{
    private BaseCompleteCondition[] _rewindConditions = [];

    public int RewindUnits { get; private set; }

    public bool CausesTrackingEvent { get; private set; }

    public string? TrackingEventName { get; private set; }

    /// <summary>The groups of conditions, beginning with the main group.</summary>
    protected BaseCompleteCondition[][] CompletionGroups { get; set; } = [[]];

    private IEnumerable<BaseCompleteCondition> Conditions => CompletionGroups.Append(_rewindConditions).SelectMany(static group => group);

    public bool IsComplete() => CompletionGroups[0] is [] || Array.Exists(CompletionGroups, AreAllCompleted);

    public bool IsRewindDue() => AreAllCompleted(_rewindConditions);

    public void UninitConditions()
    {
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
