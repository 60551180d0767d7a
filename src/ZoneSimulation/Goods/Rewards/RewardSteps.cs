namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Rewards that are reached one after the other as progress rises. A player's record only contains the last step that was reached.
/// </summary>
public static class RewardSteps
{
    /// <summary>Sorts the steps without reordering equal ones, because that could move a step past the last one reached.</summary>
    public static void Sort<T>(List<T> steps, Func<T, int> requirement)
    {
        List<T> sorted = [.. steps.OrderBy(requirement)];
        steps.Clear();
        steps.AddRange(sorted);
    }

    /// <summary>Returns the steps after the last one reached, up to the first that needs more progress.</summary>
    public static List<EntityId> FindNewlyReached<T>(IReadOnlyList<T> steps, Func<T, int> requirement, EntityId lastReached, long progress)
        where T : IEntitySubConfig
    {
        var next = lastReached.IsValid ? steps.FindIndexReadOnly(step => step.KeyId == lastReached) + 1 : 0;
        return [.. steps.Skip(next).TakeWhile(step => requirement(step) <= progress).Select(step => step.KeyId)];
    }
}
