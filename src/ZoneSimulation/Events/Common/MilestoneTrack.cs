namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Milestones that never end: first some that come only once, and then a round that repeats. Their required progress rises. In the round it
/// is counted from the round's start, and that of the last milestone is the round's length.
/// </summary>
public readonly record struct MilestoneTrack(IReadOnlyList<ZoneMilestoneEntryConfig> Once, IReadOnlyList<ZoneMilestoneEntryConfig> Round)
{
    /// <summary>Returns a milestone by its number, which continues through all rounds.</summary>
    public ZoneMilestoneEntryConfig this[int number] => number < Once.Count ? Once[number] : Round[(number - Once.Count) % Round.Count];

    public ZoneMilestoneEntryConfig? Find(EntityId milestoneId) =>
        Once.Concat(Round).Cast<ZoneMilestoneEntryConfig?>().FirstOrDefault(milestone => milestone!.Value.EntityId == milestoneId);

    public int CountReached(int progress)
    {
        var rest = progress - (Once.Count > 0 ? Once[^1].ProgressRequirement : 0);
        if (Round.Count == 0 || (Once.Count > 0 && rest <= 0))
            return CountReached(Once, progress);

        var length = Round[^1].ProgressRequirement;
        var rounds = length == 0 ? 0 : rest / length;
        return Once.Count + Round.Count * rounds + CountReached(Round, rest - length * rounds);
    }

    /// <summary>The milestones that are reached when progress rises by the step, in order.</summary>
    public List<(int Number, EntityId Id)> GetReached(int progress, int step)
    {
        var reached = new List<(int, EntityId)>();
        for (int number = CountReached(progress), end = CountReached(progress + step); number < end; number++)
            reached.Add((number, this[number].EntityId));
        return reached;
    }

    private static int CountReached(IEnumerable<ZoneMilestoneEntryConfig> milestones, int progress) =>
        milestones.TakeWhile(milestone => milestone.ProgressRequirement <= progress).Count();
}
