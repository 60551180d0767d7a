using static Modules.ZoneSimulation.Config.ZoneTileEventTileType;

namespace Pallmere.Design;

/// <summary>
/// The pieces from which boards are assembled. They can follow each other in any order, and energy alone must be enough to get from the
/// start to the gate.
/// </summary>
internal static class TruffleHuntSlices
{
    private const string Drawing = """
        #ll# ll#l l.ll #lBl lll# l#ll
        lBl. l.Bl lB#l lll. .#ll llBG
        .llG Slll .llG lB.l SlBl .lll
        Sl#l ll.G Slll Slll lllG S.#l
        llBl B#ll l#Bl l#lG lB.l lBll
        l.l# lll. #ll. .ll# #lll ll.#
        """;

    private static readonly Dictionary<char, ZoneTileEventTileType> Legend = new()
    {
        ['S'] = MapStart, ['G'] = MapEnd, ['.'] = Empty, ['l'] = NormalObstacle, ['B'] = DifficultObstacle, ['#'] = HardBlock,
    };

    public static List<EntityId> Write()
    {
        var rows = Array.ConvertAll(Drawing.ReplaceLineEndings("\n").Split('\n'), row => row.Split(' '));
        return [.. Enumerable.Range(0, rows[0].Length).Select(number => Slice(number, Array.ConvertAll(rows, row => row[number])))];
    }

    private static EntityId Slice(int number, string[] rows)
    {
        var id = Entity<TileEventSliceEntityConfigData>($"TruffleHunt/slice {number + 1}");
        AddToEntity(new ZoneTileEventSliceConfig
        {
            SliceId = id, CellCountX = rows[0].Length, CellCountY = rows.Length,
            Cells = [.. Enumerable.Range(0, rows[0].Length).SelectMany(x => rows.Select(row => Legend[row[x]]))],
        });
        return id;
    }
}
