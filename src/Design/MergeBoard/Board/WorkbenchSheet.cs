namespace Pallmere.Design;

/// <summary>The merge board as it is at the beginning of the game.</summary>
internal sealed class WorkbenchSheet : ISheet
{
    private const int Width = 7;

    /// <summary>
    /// The layout of the board. D is the drawer, and t and l are tools and lights with their tier. A ? hides an item until an equal one is
    /// merged with it, a # also covers it, and a number after @ is the level that unlocks the cell.
    /// </summary>
    private const string Layout = """
        t3@12 l2@10 t2@6  t1@4  l1@6  t3@10 l3@12
        l3#   t2#   l1#   t2#   t3#   l2#   t4#
        t3#   l2#   t1?   t2?   l1?   t1#   l1#
        t2#   t1?   .     .     .     l2?   t3#
        l1#   t3?   .     D1    .     t1?   D1#
        t1#   l1?   .     .     .     t2?   l2#
        l2#   t2#   t2?   l1?   t3?   l1#   t2#
        t4#   l1#   t3#   t1#   l2#   t2#   l3#
        l3@11 t3@9  l1@7  t2@5  t1@7  l2@8  t4@11
        """;

    public void Write()
    {
        var cells = Layout.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Select(CellOf).ToList();
        Declare(MergeTwoTestBoard, ZoneArchetype.MergeTwoBoard).With(new ZoneMergeTwoBoardConfig
        {
            StageId = HomeStage,
            Width = Width,
            Height = cells.Count / Width,
            InitialItems = cells,
            InitialTaskCollection = EverydayTasks1,
            ItemBubbleAutoPopTimeSeconds = 60,
            Inventory = new()
            {
                InitialInventorySize = 4,
                MaxInventorySize = 12,
                InventorySlotBasePrice = 10,
                InventorySlotPriceMultiplier = 2,
                InventorySlotMaxPrice = 40,
            },
        });
        InNewGame(game => game.MergeTwoLogic.StartBoard(MergeTwoTestBoard));
    }

    private static ZoneMergeTwoInitialCellConfig CellOf(string cell) => cell is [var chain, var tier, .. var mark]
        ? new()
        {
            Item = (chain switch { 'D' => Chains.Drawer, 't' => Chains.Tools, _ => Chains.Lights })[tier - '0'],
            IsHidden = mark is "?" or "#",
            IsCovered = mark is "#",
            UnlockLevel = mark is ['@', .. var level] ? int.Parse(level) : 0,
        }
        : default;
}
