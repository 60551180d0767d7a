/*
 * Builds a small merge world from a line of text and compares the board with such a line
 * afterwards. The constructor fills the design, Start adds the board config and runs the start
 * action, and the acting methods return the bench so that steps can be chained. Tests that change
 * the merge design do so between the constructor and Start. Cell reads the notation and Draw
 * writes it back, both through Letters, so an expected layout looks like the one put in.
 */
using static Modules.GameEnums.ZoneTypeNames;
using static Pallmere.ZoneSimulation.Tests.Worlds.MergeItems;

namespace Pallmere.ZoneSimulation.Tests.MergeBoard;

/// <summary>
/// A merge board as text, with rows separated by '/' and cells by spaces. A letter is an item, and '.' is a free cell. After an item, '?'
/// hides it, '#' covers it, and a digit locks it until that level.
/// </summary>
internal sealed class Bench
{
    public const Key BoardKey = Key.MergeTwoTestBoard;
    public const Key FirstTasks = (Key)2_600_100;
    /// <summary>
    /// The place of a letter is the index of its item in All, both for reading and for drawing, so
    /// the two must keep the same order. A letter or an item that is not listed gives index -1 and
    /// throws.
    /// </summary>
    private const string Letters = "nhmxDPG$B";

    private readonly string _layout;

    public Bench(string layout)
    {
        _layout = layout;
        World.Player.UnlockedFeatures = [Key.PremiumFeature];
        // Tests replace entries by index (combination 0 for the nails, producer 0 for the drawer
        // and 1 for the pot), so new entries belong at the end.
        Design.MergeTwoCombinationConfig.AddRange(
            Combination(Nail, Nail, Hinge), Combination(Hinge, Hinge, Mallet), Combination(Match, LockedBox, Parcel));
        Design.MergeTwoProducerConfig.AddRange(
            new() { ZoneType = Drawer, ProductionBatchAmount = 3, ProductionBatchCooldown = 30, Production = Table((Nail, 1)) },
            new() { ZoneType = Pot, AutoProduce = true, IgnoreEnergyCost = true, ProductionBatchAmount = 2, ProductionBatchCooldown = 600,
                Production = Table((Match, 1)) },
            new() { ZoneType = Parcel, IgnoreEnergyCost = true, ProductionAmountCap = 2, Production = Table((Coins, 1)) });
        Design.MergeTwoCollectableConfig.Add(
            new() { ZoneType = Coins, CollectableEntries = [new(Key.SoftCurrency, 5), new(Key.HardCurrency, 1)] });
        // At a chance of 100, merging two nails also spawns a hinge in a bubble, but not before a
        // test unlocks the bubble feature.
        Design.MergeTwoItemBubbleConfigs.Add(
            new() { ZoneType = Hinge, BubbleSpawnChance = 100, BubblePopCost = 3, BubbleAutoPopReward = Coins });
        Design.MergeTwoTaskCollectionConfigs.Add(new() { ZoneType = FirstTasks, FixedTasks = [] });
        Design.SkipTimeConfigs = [new() { ProductionSkipCost = 2 }];
    }

    public World World { get; } = new();

    public ZonePlayerConfig Design => World.Design;

    public IZoneLocator Zone => World.Simulation;

    public IZoneMergeTwoLogic Board => Zone.MergeTwoLogic;

    public int Energy => Zone.MergeTwoEnergyLogic.GetCurrentEnergy(World.Now);

    public static ZoneMergeTwoCombinationConfig Combination(Key item, Key partner, Key result) =>
        new() { Item = item, CombineItem = partner, Result = result };

    public static ZoneMergeTwoProducerWeightedProductions Table(params (Key Item, ulong Weight)[] entries) =>
        new() { Entries =
            [.. entries.Select(entry => new ZoneMergeTwoProducerQueueEntry { ZoneType = entry.Item, ProbabilityWeight = entry.Weight })] };

    public static ZoneMergeTwoMoveItemAction Drag(int x, int y, int toX, int toY) =>
        new() { BoardZoneType = BoardKey, StartPosition = new(x, y), TargetPosition = new(toX, toY) };

    public Bench Start()
    {
        // Dropping empty entries makes the spaces around '/' harmless. The width is taken from the
        // first row, so the other rows need as many cells: "D . / . D" is 2 by 2.
        var rows = _layout.Split('/').Select(row => row.Split(' ', StringSplitOptions.RemoveEmptyEntries)).ToList();
        Design.MergeTwoBoardConfigs.Add(new()
        {
            ZoneType = BoardKey,
            StageId = EntityIdConstants.HomeStage,
            Width = rows[0].Length,
            Height = rows.Count,
            InitialItems = [.. rows.SelectMany(row => row).Select(Cell)],
            InitialTaskCollection = FirstTasks,
            ItemBubbleAutoPopTimeSeconds = 60,
            Inventory = new()
            {
                InitialInventorySize = 2, MaxInventorySize = 4, InventorySlotBasePrice = 10, InventorySlotPriceMultiplier = 1.5f,
                    InventorySlotMaxPrice = 40,
            },
        });
        World.Execute(new ZoneMergeTwoStartBoardAction { BoardZoneType = BoardKey });
        return this;
    }

    public Bench Unlock(Key feature) => Change(zone => zone.UnlockLogic.SetFeatureUnlocked(feature, true));

    public Bench Grant(Key type, int amount) => Change(zone => zone.ItemLogic.Add(type, amount, ItemCollectContext.Undefined));

    /// <summary>
    /// Wraps the change in an action, so that it passes through World.Execute like a player's move.
    /// </summary>
    public Bench Change(Action<IZoneLocator> change) => Do(new Change(change));

    public Bench Do(IZoneAction action)
    {
        World.Execute(action);
        return this;
    }

    public EntityId At(int x, int y = 0) => Board.GetBoardEntity(BoardKey, new(x, y));

    /// <summary>
    /// Looks up the id when the tap is built, not when it runs, so build it after the steps that
    /// move or replace the item.
    /// </summary>
    public ZoneMergeTwoInvokeItemAction Tap(int x, int y = 0) => new() { BoardZoneType = BoardKey, BoardItemEntityId = At(x, y) };

    /// <summary>Checks the board. Items in a bubble are followed by '°'.</summary>
    public void Shows(string layout) => Assert.Equal(
        layout, string.Join(" / ", Board.GetBoard(BoardKey).Cells.Select(Draw).Chunk(Board.GetBoard(BoardKey).Width).Select(row => string.Join(' ', row))));

    /// <summary>
    /// The item is the first character and the level is the last one if that is a digit, so "h#5"
    /// is a covered hinge locked until level 5. Levels have one digit, and 0 means no lock.
    /// </summary>
    private static ZoneMergeTwoInitialCellConfig Cell(string text) => new()
    {
        Item = text == "." ? Key.None : All[Letters.IndexOf(text[0])],
        IsHidden = text.Contains('?'),
        IsCovered = text.Contains('#'),
        UnlockLevel = char.IsDigit(text[^1]) ? text[^1] - '0' : 0,
    };

    /// <summary>
    /// Writes the marks in a fixed order: '?', '#', level, '°'. Expected layouts must follow it, as
    /// Shows compares plain strings.
    /// </summary>
    private string Draw(EntityId item) => item == EntityId.Invalid
        ? "."
        : Letters[Array.IndexOf(All, Zone.ZoneTypeLogic.Get(item))]
            + (Board.IsCellHidden(BoardKey, item) ? "?" : "")
            + (Board.IsCellCovered(BoardKey, item) ? "#" : "")
            + (Board.IsCellLocked(BoardKey, item, out var level) ? $"{level}" : "")
            + (Zone.MergeTwoItemBubbleLogic.IsInBubble(item) ? "°" : "");
}
