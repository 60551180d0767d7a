/*
 * Checks whole generated stages: that a seed keeps giving the same result, that the player can get
 * everywhere, and that the ground is divided and used without overlap. Each test generates its
 * stage from a seed through SampleRift and then inspects the result lists. The first test boils
 * the stage down to one number with the help of Numbers, while the others test rules that hold for
 * any seed.
 */
using Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

namespace Pallmere.ZoneSimulation.Tests.StageGenerator;

public class StageTests
{
    public static TheoryData<uint> Seeds => [.. Enumerable.Range(1, 12).Select(seed => (uint)seed)];

    /// <summary>The sums are those of the first version. With another sum, the stages would differ from those of the server.</summary>
    [Theory]
    [InlineData(1, 1639158780)]
    [InlineData(2, 1153681414)]
    [InlineData(3, -1140006578)]
    public void Seed_gives_the_same_stage_everywhere(uint seed, int sum)
    {
        var stage = SampleRift.Generate(seed);
        Assert.Equal(seed, stage.Seed);
        // Each number is mixed in as result * 31 + number, so order counts as well as content:
        // from 17, a first number of 5 gives 532. Overflow is meant to wrap.
        Assert.Equal(sum, Numbers(stage).Aggregate(17, (result, number) => unchecked(result * 31 + number)));
    }

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Player_can_reach_every_area(uint seed)
    {
        var stage = SampleRift.Generate(seed);
        var playable = stage.ResultUnveilGroups.Where(group => !group.NonPlayable).ToDictionary(group => group.Id);

        // Walks the neighbours from the start. Groups that aren't playable are missing from the
        // dictionary, so no way leads through them, and Add returns false for a group seen before,
        // which ends loops.
        var open = new Stack<int>([stage.PlayerStartUnveilId]);
        var reached = new HashSet<int>();
        while (open.TryPop(out var id))
        {
            if (playable.TryGetValue(id, out var group) && reached.Add(id))
                group.Neighbours.ForEach(open.Push);
        }

        Assert.Equal(playable.Keys.Order(), reached.Order());
    }

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Groups_share_out_the_map_and_objects_stand_free_on_walkable_ground(uint seed)
    {
        var stage = SampleRift.Generate(seed);
        // Comparing the sorted cells with the full range catches both a cell without a group and a
        // cell in two groups.
        Assert.Equal(
            Enumerable.Range(0, stage.MapWidth * stage.MapHeight),
            stage.ResultUnveilGroups.SelectMany(group => group.Cells).Order());

        var free = stage.ResultUnveilGroups.Where(group => !group.NonPlayable).SelectMany(group => group.Cells).ToHashSet();
        foreach (var placed in stage.ResultPlacedObjects)
        {
            var (width, height) = SampleRift.SizeOf(placed);
            for (var y = 0; y < height; y++)
            {
                for (var x = 0; x < width; x++)
                {
                    // Remove fails both for a cell that isn't walkable and for one that an earlier
                    // object has used up, so one call checks both rules.
                    Assert.True(
                        free.Remove(placed.TargetCell + x + y * stage.MapWidth), $"{placed.ZoneType} at {placed.TargetCell} overlaps");
                }
            }
        }
    }

    /// <summary>
    /// Flattens the stage for the sum. Adding, dropping or reordering a value here changes the
    /// expected sums, even if the generator stays the same.
    /// </summary>
    private static IEnumerable<int> Numbers(ZoneProceduralStageData stage) =>
    [
        stage.PlayerStartUnveilId,
        .. stage.ResultUnveilGroups.SelectMany(group => (int[])[group.Id, group.NonPlayable ? 1 : 0, .. group.Cells, .. group.Neighbours]),
        .. stage.ResultPlacedObjects.SelectMany(
            placed => (int[])[(int)placed.ZoneType, placed.TargetCell, placed.TargetRotation, placed.TargetUnveilGroup]),
        .. stage.PathEdges.SelectMany(edge => (int[])[edge.StartX, edge.StartY, edge.EndX, edge.EndY]),
        .. stage.ResultQuestIds.Select(quest => quest.Key),
        .. stage.ResultTasks.SelectMany(task => (int[])[(int)task.ChallengeKey, task.StageItemCount, task.StageRequiredAmount]),
    ];
}
