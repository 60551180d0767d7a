/*
 * Checks the steps that turn a map of areas into fences. Connectors are found where areas meet,
 * linked along common borders, freed of links that run past another connector, merged when close
 * and checked for too many links. After that a connector assigns its fences to sides, and gaps in
 * the grid around it are closed. The tests call these steps one at a time with small inputs, and
 * links are always entered on both connectors.
 */
using Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

namespace Pallmere.ZoneSimulation.Tests.StageGenerator;

public class FenceTests
{
    [Fact]
    public void Connectors_stand_where_three_areas_meet_and_link_along_shared_borders()
    {
        int[] areas =
        [
            -3, -3, -3, -3, -3,
            -3, 1, 1, 2, -3,
            -3, 1, 1, 2, -3,
            -3, 3, 3, 3, -3,
            -3, -3, -3, -3, -3,
        ];

        // A connector at (x, y) looks at the pixels from there to (x + 1, y + 1). At (2, 2) these
        // are 1, 2, 3 and 3, so it's an inner one, while the others touch the outside, -3.
        var connectors = UnveilGroupFloodGeneration.FindFenceConnectors(areas, 5, 5, []);
        UnveilGroupFloodGeneration.FindConnectedFences(connectors);

        Assert.Equal([(2, 0), (0, 2), (2, 2), (3, 2)], connectors.Select(connector => (connector.X, connector.Y)));
        Assert.Equal([false, false, true, false], connectors.Select(connector => connector.IsInner));
        // A link needs two common areas other than -3. The connectors at (2, 0) and (0, 2) share
        // only area 1 and the outside, so they aren't linked.
        Assert.Equal([connectors[0], connectors[1], connectors[3]], connectors[2].Connections);
        Assert.All(connectors.Where(connector => !connector.IsInner), connector => Assert.Equal([connectors[2]], connector.Connections));
    }

    [Fact]
    public void Connector_reached_only_past_another_loses_its_link()
    {
        // There are three connectors on the border of areas 1 and 2, which is a row of pixels from x = 0 to 8.
        var connectors = new[] { 0, 4, 8 }.Select(x => new FenceConnector(x, 0, [1, 2, 10 + x])).ToList();
        // Links all three pairs, since they share areas 1 and 2. The way from x = 0 to x = 8
        // passes the connector at 4, so the next step has to drop that link.
        UnveilGroupFloodGeneration.FindConnectedFences(connectors);
        var edgePixels = new Dictionary<AreaEdge, List<int>> { [new(1, 2)] = [.. Enumerable.Range(0, 9)] };

        UnveilGroupFloodGeneration.FixMultipleConnectorsOnSameEdge(connectors, edgePixels, 20);

        Assert.Equal([connectors[1]], connectors[0].Connections);
        Assert.Equal([connectors[0], connectors[2]], connectors[1].Connections);
    }

    /// <summary>
    /// Four links is the limit. The link between the two vanishes in a merge, so 2 + 2 gives 4 and
    /// is allowed, but 3 + 2 gives 5 and both stay.
    /// </summary>
    [Theory]
    [InlineData(2, 2, 1)]
    [InlineData(3, 2, 2)] // five fences would meet
    public void Connectors_merge_half_way_unless_too_many_fences_would_meet(int linksOfFirst, int linksOfSecond, int remaining)
    {
        var first = new FenceConnector(3, 3, [1, 2, 3]);
        var second = new FenceConnector(4, 4, [2, 3, 4]);
        List<FenceConnector> connectors = [first, second];
        Link(first, second);
        for (var i = 0; i < linksOfFirst + linksOfSecond; i++)
        {
            // These stand far away and touch the outside, so they aren't candidates and only
            // supply links.
            connectors.Add(new FenceConnector(20 + i, 0, [-3, 1, 2]));
            Link(connectors[^1], i < linksOfFirst ? first : second);
        }

        List<FenceConnector> inner = [first, second];
        UnveilGroupFloodGeneration.CombineCloseConnectors(connectors, inner);

        Assert.Equal(remaining, inner.Count);
        if (remaining == 1)
        {
            Assert.Equal((4, 4), (inner[0].X, inner[0].Y)); // 3.5 goes to the even neighbour
            Assert.Equal([1, 2, 3, 4], inner[0].Areas.Order());
            Assert.Equal(4, inner[0].Connections.Count);
            // The neighbours of the connector that was merged away must now point to the remaining
            // one, or this check throws.
            UnveilGroupFloodGeneration.ValidateTwoSidedConnectivity(connectors);
        }
    }

    [Fact]
    public void Crowded_connector_fails_the_attempt()
    {
        var connector = new FenceConnector(1, 2, [1, 2, 3]);
        for (var i = 0; i < 5; i++)
            Link(connector, new FenceConnector(i, 0, [1, 2, 3]));

        var exception = Assert.Throws<ProceduralStageException>(
            () => UnveilGroupFloodGeneration.ValidateMaxConnectionCount([connector], []));
        Assert.Equal("Found connector with too many connections 5 / 4", exception.Message);
        Assert.Equal((1, 2), exception.AffectedPixels[^1]);
    }

    [Fact]
    public void Fences_leave_by_the_side_to_which_they_point()
    {
        var connector = new FenceConnector(10, 10, [1, 2, 3]);
        List<FenceConnector> others = [new(10, 20, [1, 2, 3]), new(2, 10, [1, 2, 3]), new(18, 11, [1, 2, 3])];

        // The index is the side and the value is the position in the list: 0 is towards larger y,
        // 1 larger x, 2 smaller y and 3 smaller x. Nothing lies towards smaller y, hence -1. On an
        // exact diagonal, as in the next line, y wins over x.
        Assert.Equal([0, 2, -1, 1], UnveilFenceGeneration.FindFenceConnectionPortsNew(connector, others));
        Assert.Equal([0, -1, -1, -1], UnveilFenceGeneration.FindFenceConnectionPortsNew(connector, [new(15, 15, [1, 2, 3])]));
    }

    /// <summary>
    /// The grids are 3 by 3 in rows, with the connector as -1 in the middle. In the first, the gap
    /// left of it lies between 2 above and 1 below and takes 1. In the second, the 3 spreads from
    /// gap to gap, but the corner at index 0 stays open.
    /// </summary>
    [Theory]
    [InlineData(new[] { 2, 0, 2, 0, -1, 0, 1, 0, 1 }, new[] { 2, 2, 2, 1, -1, 1, 1, 1, 1 })]
    [InlineData(new[] { 0, 0, 0, 0, -1, 0, 0, 3, 0 }, new[] { 0, 3, 3, 3, -1, 3, 3, 3, 3 })] // round the corner
    public void Gaps_beside_a_connector_take_a_group_next_to_them(int[] grid, int[] closed)
    {
        UnveilFenceGeneration.FixOpenFenceConnectors(1, 1, grid, 3, 3);
        Assert.Equal(closed, grid);
    }

    private static void Link(FenceConnector connector, FenceConnector other)
    {
        connector.Connections.Add(other);
        other.Connections.Add(connector);
    }
}
