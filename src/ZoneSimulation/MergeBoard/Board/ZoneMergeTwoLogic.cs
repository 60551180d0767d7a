/*
 * Turns a board's config into a running board and then changes it as items come and go. Cells hold
 * entity ids, with EntityId.Invalid for an empty one, while the hidden, covered and level marks
 * are kept apart in start states under the item's entity. StartBoard has to come first for a
 * board. After that, duplicating, upgrading, downgrading and destroying all go through
 * AddBoardItem and RemoveBoardItem, which write the cell, store the board and only then publish. A
 * removal also wakes neighbouring auto producers, so it can end with a new item on the board.
 */
using AddContext = Modules.ZoneSimulation.Events.MergeTwoBoardItemAdded.Context;
using RemoveContext = Modules.ZoneSimulation.Events.MergeTwoBoardItemRemoved.RemoveContext;

namespace Modules.ZoneSimulation.Logic;

/// <summary>The merge board. This part starts it, and adds and removes items. Every item is an entity.</summary>
public sealed partial class ZoneMergeTwoLogic(
    IZoneLocator locator,
    IZoneListWriteAccess<ZoneMergeTwoBoardState, Key> boards,
    IZoneListWriteAccess<ZoneMergeTwoBoardItemStartState, EntityId> startStates) : ZoneLogic(locator), IZoneMergeTwoLogic
{
    private readonly IZoneListWriteAccess<ZoneMergeTwoBoardState, Key> _boards = boards;
    /// <summary>
    /// PlaceInitialItem adds an entry only for an item that starts hidden, covered or locked, so
    /// many items have none.
    /// </summary>
    private readonly IZoneListWriteAccess<ZoneMergeTwoBoardItemStartState, EntityId> _startStates = startStates;

    public IZoneListWriteAccess<ZoneMergeTwoBoardItemStartState, EntityId> BoardStartStates => _startStates;

    /// <summary>
    /// Looked up again at each use, so locks are judged by the level at that moment.
    /// </summary>
    private int PlayerLevel => Locator.LevelLogic.GetLevel(Key.PlayerCharacter);

    private IZoneMergeTwoProducerLogic Producers => Locator.MergeTwoProducerLogic;

    /// <summary>
    /// Creates the board from its config, then starts its tasks and inventory. The placements are
    /// checked and the first task collection is looked up before anything is stored, so a failure
    /// there leaves no half-started board behind.
    /// </summary>
    public void StartBoard(Key boardZoneType)
    {
        if (IsBoardStarted(boardZoneType))
            throw Refusal("Cannot start same board twice");

        var config = Design.GetMergeBoardOnStage(boardZoneType);
        var initialItems = config.InitialItems ?? [];
        var board = new ZoneMergeTwoBoardState
        {
            ZoneType = boardZoneType, Cells = new EntityId[config.Width * config.Height], Width = config.Width, Height = config.Height,
        };
        // The config lists cells row by row. With a width of 7, index 9 becomes X 2, Y 1. Empty
        // cells are dropped only after the positions are worked out, because they count in the
        // index too.
        var placements = initialItems
            .Select((cell, index) => (Cell: cell, Position: new BoardPosition(index % config.Width, index / config.Width)))
            .Where(placement => placement.Cell.Item != Key.None)
            .ToList();
        // A config with more cells than the board would give a Y beyond the last row, so each
        // position is checked before the board is stored.
        placements.ForEach(placement => board.RunBoundCheck(placement.Position));
        var firstTasks = Design.MergeTwoTaskCollectionConfigs.Get(config.InitialTaskCollection);

        _boards.Add(board);
        foreach (var (cell, position) in placements)
            PlaceInitialItem(board, cell, position);

        // Stores the filled cells before tasks and inventory start, so that code reached from
        // there reads a board with its items in place.
        _boards.Set(board);
        Locator.MergeTwoTaskLogic.ActivateTaskCollection(firstTasks.ZoneType, PlayerLevel);
        Locator.MergeTwoInventoryLogic.InitializeInventory(boardZoneType);
    }

    /// <summary>
    /// Handles the use of one item. The cases are tried in order and the first that fits is taken;
    /// an item that neither produces nor can be collected is refused.
    /// </summary>
    public void Invoke(EntityId boardItemEntity, Key boardZoneType)
    {
        if (!IsBoardStarted(boardZoneType))
            throw Refusal("Board not started");

        if (boardItemEntity == EntityId.Invalid)
            throw Refusal("cell empty");

        // Producers are asked first, so an item that is also collectable produces. Without a hint,
        // Produce searches for a free cell from the producer's own position.
        if (Producers.IsProducer(boardItemEntity, out _))
            Producers.Produce(boardZoneType, boardItemEntity, spawnPositionHint: null);
        else if (Locator.MergeTwoCollectableLogic.CanCollect(boardZoneType, boardItemEntity))
            Locator.MergeTwoCollectableLogic.Collect(boardZoneType, boardItemEntity);
        else
            throw Refusal("item is not invokable");
    }

    /// <summary>
    /// Creates a new entity of the given type and returns its id. The item lands in the free cell
    /// nearest to the hint, or to the centre without one. The origin goes only to the collections
    /// and the event, and falls back to the cell where the item landed.
    /// </summary>
    public EntityId AddBoardItem(
        Key boardZoneType, Key itemType, BoardPosition? spawnLocationHint, AddContext context, bool sendEvent,
        BoardPosition? originLocationHint)
    {
        var board = GetBoard(boardZoneType);
        // A full board throws here, before CreateItem runs, so no entity is left without a cell.
        var position = FindNearestFreeCell(board, spawnLocationHint ?? board.CenterPosition);
        var item = CreateItem(board, itemType, position, updateAutoOrders: true);
        _boards.Set(board);

        var origin = originLocationHint ?? position;
        UpdateCollections(itemType, origin);
        if (sendEvent)
            Publish(new MergeTwoBoardItemAdded(boardZoneType, item, itemType, context, origin));

        return item;
    }

    /// <summary>
    /// Puts an entity that already exists on the board, so no producer state is added and auto
    /// orders aren't updated. The event's origin is the wanted cell, or the centre, even if the
    /// item lands elsewhere because that cell is taken.
    /// </summary>
    public void AddBoardItem(Key boardZoneType, EntityId boardItem, BoardPosition? spawnLocationHint, AddContext context)
    {
        var board = GetBoard(boardZoneType);
        var origin = spawnLocationHint ?? board.CenterPosition;
        var itemType = TypeOf(boardItem);
        board.SetCell(FindNearestFreeCell(board, origin), boardItem);
        _boards.Set(board);

        UpdateCollections(itemType, origin);
        Publish(new MergeTwoBoardItemAdded(boardZoneType, boardItem, itemType, context, origin));
    }

    /// <summary>
    /// AddBoardItem throws on a full board. Here the item type is queued as a pending gift instead,
    /// so the player still gets it later.
    /// </summary>
    public void AddBoardItemOrGift(Key boardZoneType, Key itemType, BoardPosition spawnLocationHint, AddContext context)
    {
        if (IsBoardFull(boardZoneType))
            Locator.MergeTwoPendingGiftsLogic.AddPendingGift(boardZoneType, itemType);
        else
            AddBoardItem(boardZoneType, itemType, spawnLocationHint, context, sendEvent: true, originLocationHint: null);
    }

    public void RemoveBoardItem(Key boardZoneType, BoardPosition position, RemoveContext context, bool destroyEntityStates) =>
        RemoveBoardItem(boardZoneType, GetBoardEntity(boardZoneType, position), context, destroyEntityStates);

    /// <summary>
    /// Takes an item off its board. With destroyEntityStates false the entity lives on and can be
    /// put back with the AddBoardItem overload that takes an entity.
    /// </summary>
    public void RemoveBoardItem(Key boardZoneType, EntityId itemEntityId, RemoveContext context, bool destroyEntityStates)
    {
        if (itemEntityId == EntityId.Invalid)
            throw Refusal("Can't remove empty cell.");

        var board = _boards.Get(boardZoneType);
        // Position and type are read before the entity's states are destroyed, because the event
        // needs both and a destroyed item has no type.
        var position = board.GetEntityPosition(itemEntityId);
        var itemType = TypeOf(itemEntityId);
        if (destroyEntityStates)
            Locator.EntityManager.RemoveMergeTwoItem(itemEntityId);

        board.SetCell(position, EntityId.Invalid);
        _boards.Set(board);

        Publish(new MergeTwoBoardItemRemoved(boardZoneType, itemEntityId, itemType, position, context));
        // Has to follow the storing of the board, since the producers read it again and need to
        // see the free cell. One of them may fill the cell at once, so callers can't count on it
        // being empty afterwards.
        Producers.InvokeNeighbourAutoProducers(boardZoneType, position);
    }

    /// <summary>
    /// With validate false the check for user destruction is skipped, but the removal is still
    /// reported as DestroyByChoice.
    /// </summary>
    public void Destroy(EntityId boardItemEntityId, Key boardZoneType, bool validate)
    {
        if (validate && !CanBeDestroyedByUser(boardZoneType, boardItemEntityId))
            throw Refusal("Can't destroy item by user.");

        RemoveBoardItem(boardZoneType, boardItemEntityId, RemoveContext.DestroyByChoice, destroyEntityStates: true);
    }

    /// <summary>
    /// Lifts the level lock from each cell that IsUnlockable accepts. Events go out per item, while
    /// quests are told once with the total: three unlocked cells give one call with amount 3, and
    /// none gives no call.
    /// </summary>
    public void UnlockTilesViaPlayerLevel(Key boardZoneType)
    {
        var unlocked = 0;
        foreach (var cell in GetBoard(boardZoneType))
        {
            if (!IsUnlockable(cell))
                continue;

            var marks = _startStates.Get(cell.Entity);
            marks.RemoveUnlockLevel();
            _startStates.Set(marks);
            unlocked++;

            Publish(new MergeTwoBoardItemUnlocked(boardZoneType, cell.Entity));
            // The marks that remain still count. An item that is covered stays unreported, a
            // hidden one becomes a hint, and one without marks becomes known.
            UpdateCollections(TypeOf(cell.Entity), cell.Position, marks.IsHidden, marks.IsCovered);
        }

        if (unlocked > 0)
            TellQuests(Key.QuestActionLevelUnlockMergeSlot, boardZoneType, unlocked);
    }

    /// <summary>
    /// Adds a new item of the same type in the free cell nearest to the first one. On a full board
    /// nothing happens, and no gift is queued.
    /// </summary>
    public void DuplicateBoardEntity(Key boardZoneType, EntityId boardEntityId)
    {
        var position = GetEntityBoardPosition(boardZoneType, boardEntityId);
        if (!IsBoardFull(boardZoneType))
            AddBoardItem(boardZoneType, TypeOf(boardEntityId), position, AddContext.Default, sendEvent: true, originLocationHint: null);
    }

    /// <summary>
    /// The higher tier is what two items of this type would merge into. A type that doesn't combine
    /// with itself stays as it is.
    /// </summary>
    public void UpgradeBoardEntity(Key boardZoneType, EntityId boardEntityId)
    {
        var position = GetEntityBoardPosition(boardZoneType, boardEntityId);
        var type = TypeOf(boardEntityId);
        if (TryGetCombinationConfig(type, type, out var combination))
            ReplaceItem(boardZoneType, position, combination.Result);
    }

    /// <summary>
    /// Steps back to the item that this type is made from. A type without a base item stays as it
    /// is.
    /// </summary>
    public void DowngradeBoardEntity(Key boardZoneType, EntityId boardEntityId)
    {
        var position = GetEntityBoardPosition(boardZoneType, boardEntityId);
        if (TryGetBaseItem(TypeOf(boardEntityId), out var baseType))
            ReplaceItem(boardZoneType, position, baseType);
    }

    /// <summary>
    /// Returns the free cell nearest to the wanted one, which may lie outside the board. If several are equally near, the first one on the
    /// board wins.
    /// </summary>
    private static BoardPosition FindNearestFreeCell(ZoneMergeTwoBoardState board, BoardPosition wanted)
    {
        BoardPosition? nearest = null;
        // Squared distances sort in the same order as real ones, so no root is needed. For a
        // wanted cell (2,2), a free cell (3,3) scores 2 and beats (2,4), which scores 4. On a full
        // board nearest stays null, which leads to the refusal below.
        var shortest = int.MaxValue;
        foreach (var cell in board)
        {
            var x = wanted.X - cell.Position.X;
            var y = wanted.Y - cell.Position.Y;
            if (!cell.IsOccupied && x * x + y * y < shortest)
            {
                nearest = cell.Position;
                shortest = x * x + y * y;
            }
        }

        return nearest ?? throw MergeBoardRefusals.BoardIsFull();
    }

    /// <summary>
    /// Creates one configured item and records its marks. At player level 5 an unlock level of 8
    /// locks the item and is stored; at level 8 it is not locked, and 0 is stored if another mark
    /// needs an entry.
    /// </summary>
    private void PlaceInitialItem(ZoneMergeTwoBoardState board, ZoneMergeTwoInitialCellConfig cell, BoardPosition position)
    {
        var isLocked = PlayerLevel < cell.UnlockLevel;
        // Auto orders are left alone here, because StartBoard activates the tasks only after all
        // initial items are placed.
        var item = CreateItem(board, cell.Item, position, updateAutoOrders: false);
        // A locked item is treated as covered, so the collections hear nothing of it yet.
        UpdateCollections(cell.Item, position, cell.IsHidden, cell.IsCovered || isLocked);
        if (cell.IsHidden || cell.IsCovered || isLocked)
        {
            _startStates.Add(new()
            {
                EntityId = item, IsHidden = cell.IsHidden, IsCovered = cell.IsCovered, UnlockLevel = isLocked ? cell.UnlockLevel : 0,
            });
        }
    }

    /// <summary>
    /// Changes the board it is given but doesn't store it, so the caller has to call _boards.Set
    /// afterwards. A producer gets its state here because Produce reads that state later.
    /// </summary>
    private EntityId CreateItem(ZoneMergeTwoBoardState board, Key type, BoardPosition position, bool updateAutoOrders)
    {
        var item = Locator.EntityManager.CreateMergeTwoItem(type);
        board.SetCell(position, item);
        if (Design.MergeTwoProducerConfigs.Contains(type))
            Producers.AddProducerState(item);

        if (updateAutoOrders)
            Locator.MergeTwoTaskLogic.UpdateAutoOrders(type);

        return item;
    }

    /// <summary>
    /// The old item goes first to free its cell. A neighbouring auto producer may take that cell
    /// during the removal, so the new item goes to the nearest free one, or becomes a pending gift
    /// if the board is full again.
    /// </summary>
    private void ReplaceItem(Key boardZoneType, BoardPosition position, Key newType)
    {
        RemoveBoardItem(boardZoneType, position, RemoveContext.None, destroyEntityStates: true);
        AddBoardItemOrGift(boardZoneType, newType, position, AddContext.Default);
    }

    private void UpdateCollections(Key type, BoardPosition position, bool isHidden = false, bool isCovered = false)
    {
        // Tested before isHidden, so an item that is both covered and hidden gives no hint.
        if (isCovered)
            return;

        if (isHidden)
            Locator.MergeTwoCollectionsLogic.SetHint(type);
        else
            Locator.MergeTwoCollectionsLogic.SetKnown(type, position);
    }

    private void TellQuests(Key action, Key item, int amount) =>
        Locator.QuestSystems.ActionPerformed(action, item, EntityId.Invalid, EntityId.Invalid, amount);
}
