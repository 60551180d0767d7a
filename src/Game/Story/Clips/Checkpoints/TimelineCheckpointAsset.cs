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
