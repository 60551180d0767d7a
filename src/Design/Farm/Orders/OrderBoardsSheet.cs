namespace Pallmere.Design;

/// <summary>The simulation can't start without a record for either board.</summary>
internal sealed class OrderBoardsSheet : ISheet
{
    public void Write()
    {
        Board(Orderboard);
        Board(RiftBuildingOrderBoard);
    }

    private static void Board(Key board) => Thing(board, ZoneArchetype.ServiceBuilding, size: (3, 2))
        .In(Group.ServiceBuildings)
        .WithDefault(new ZoneOrderBoardConfig { CooldownSeconds = 3 * 60 });
}
