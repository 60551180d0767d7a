/*
 * Checks the map of free cells and the search for a place that relies on it. The map holds for a
 * cell how many free cells follow in a direction, counting itself, and 0 where something stands.
 */
using Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

namespace Pallmere.ZoneSimulation.Tests.StageGenerator;

public class FreeSpaceTests
{
    private readonly ProceduralStageRandom _random = new(1);

    [Fact]
    public void Space_before_an_object_ends_at_it()
    {
        var map = FreeSpace.CreateFreeSpaceMap(new int[40], mapHeight: 4, mapWidth: 10);
        // Takes 2 by 2 cells from x = 4, y = 1, so the second row has 4 free cells before the
        // object and 4 after it.
        FreeSpace.RemoveFreeSpace(14, 2, 2, map, 10);

        Assert.Equal([4, 3, 2, 1, 0, 0, 4, 3, 2, 1], map[10..20].Select(value => (int)value.FreeSpaceEast));
        Assert.Equal([1, 0, 0, 1], new[] { 4, 14, 24, 34 }.Select(cell => (int)map[cell].FreeSpaceNorth));
    }

    [Fact]
    public void Object_in_a_corridor_stands_at_an_end()
    {
        List<int> corridor = [31, 32, 33, 34, 35];
        var ids = new int[100];
        corridor.ForEach(cell => ids[cell] = 1);
        var map = FreeSpace.CreateFreeSpaceMap(ids, 10, 10);

        // The query is lazy and draws random numbers as it runs, so it should be enumerated only
        // once. Negative results mean that no place was found and are left out below.
        var places = Enumerable.Range(0, 50).Select(_ => FreeSpace.FindFreeSpace(1, 1, corridor, 10, _random, true, map, null, 0));

        Assert.Equal([31, 35], places.Where(place => place >= 0).Distinct().Order());
    }
}
