/*
 * Works out where to lead the player from the same groups and flags that unveiling uses.
 * GetGuidanceEntities starts at one group, searches outwards for the nearest unveiled ones and
 * returns what still blocks them. GetNeighborsOfAllUnveiledGroups goes the other way, from what is
 * unveiled into the fog. Both only read, and lean on IsBlocking and IsUnveilGroupCleared for the
 * state of the objects.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Finds the places to which the player should go next, by searching groups and their neighbours.</summary>
public sealed partial class ZoneUnveilLogic
{
    /// <summary>
    /// IsSet matches on either bit, so one of the two flags is enough to stop the search.
    /// </summary>
    private const ZoneStageUnveilGroupFlags Impassable =
        ZoneStageUnveilGroupFlags.ContainsBlocker | ZoneStageUnveilGroupFlags.IgnoredByGuidance;

    public IReadOnlyList<UnveilGroupId> GetNeighborGroups(UnveilGroupId group) => GetGroup(group).UnveilGroupNeighbors ?? [];

    public List<EntityId> GetGuidanceEntities(UnveilGroupId unveilGroupId) =>
        GetClosestNonSingleCellUnveiledGroups(unveilGroupId).SelectMany(GetEntitiesInUnveilGroup).FindAll(IsBlocking);

    public HashSet<UnveilGroupId> GetNeighborsOfAllUnveiledGroups(EntityId stageId)
    {
        HashSet<UnveilGroupId> reachable = [];
        foreach (var groupId in GetUnveiledGroups(stageId))
            AddHiddenNeighbors(GetGroup(groupId), reachable);

        return reachable;
    }

    /// <summary>Searches in growing rings, through fog and groups of a single cell.</summary>
    private List<UnveilGroupId> GetClosestNonSingleCellUnveiledGroups(UnveilGroupId start)
    {
        // An unveiled start is its own answer, even if it has a single cell.
        if (IsGroupUnveiled(start))
            return [start];

        List<UnveilGroupId> found = [];
        HashSet<UnveilGroupId> visited = [start];
        IReadOnlyCollection<UnveilGroupId> ring = GetNeighborGroups(start);
        while (found.Count == 0 && ring.Count > 0)
        {
            HashSet<UnveilGroupId> next = [];
            foreach (var group in ring.Select(GetGroup))
            {
                // A group is marked when its turn comes, so it can recur in the next ring if a
                // neighbour in this ring names it first. It adds no marked groups then, so the
                // search still ends.
                visited.Add(group.Id);
                if (group.Flags.IsSet(Impassable))
                    continue;

                // Cells may be null, which makes the comparison false, and the search goes on
                // through the group.
                if (IsGroupUnveiled(group.Id) && group.Cells?.Count > 1)
                    found.Add(group.Id);
                else
                    next.UnionWith(GetNeighborGroups(group.Id).Where(id => !visited.Contains(id)));
            }

            ring = next;
        }

        return found;
    }

    /// <summary>
    /// Goes on through hidden groups that nothing blocks. If A is unveiled, B is hidden and clear,
    /// and C behind it holds a blocking object, the result is B and C, and the walk stops at C.
    /// Adding to the set before the recursion keeps groups that neighbour each other from recursing
    /// forever.
    /// </summary>
    private void AddHiddenNeighbors(ZoneStageUnveilGroupConfig group, HashSet<UnveilGroupId> reachable)
    {
        foreach (var neighbor in GetNeighbors(group))
        {
            if (IsGroupUnveiled(neighbor.Id) || neighbor.Flags.IsSet(ZoneStageUnveilGroupFlags.ContainsBlocker))
                continue;

            if (reachable.Add(neighbor.Id) && IsUnveilGroupCleared(neighbor))
                AddHiddenNeighbors(neighbor, reachable);
        }
    }
}
