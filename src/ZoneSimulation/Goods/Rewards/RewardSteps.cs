namespace Modules.ZoneSimulation.Logic;

/// <summary>A track of rewards that progress reaches one after the other. A player's record keeps only the last step reached.</summary>
public static class RewardSteps
{
    /// <summary>Equal requirements keep their order; else sorting again could move a step past the last one reached.</summary>
    public static void Sort<T>(List<T> steps, Func<T, int> requirement)
    {
        List<T> sorted = [.. steps.OrderBy(requirement)];
        steps.Clear();
        steps.AddRange(sorted);
    }

    /// <summary>The steps after the last one reached, up to the first that needs more progress.</summary>
    public static List<EntityId> FindNewlyReached<T>(IReadOnlyList<T> steps, Func<T, int> requirement, EntityId lastReached, long progress)
        where T : IEntitySubConfig
    {
        var next = lastReached.IsValid ? steps.FindIndexReadOnly(step => step.KeyId == lastReached) + 1 : 0;
        return [.. steps.Skip(next).TakeWhile(step => requirement(step) <= progress).Select(step => step.KeyId)];
    }
}
