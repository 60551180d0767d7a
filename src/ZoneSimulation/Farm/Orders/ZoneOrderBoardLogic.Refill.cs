/*
 * Fills the board's slots. `UpdateOrderBoard` finds the empty ones and calls `CreateNewOrder`,
 * which tries the queue of scripted orders and otherwise takes the next from the level's list;
 * `AddOrderToBoard` then writes the slot. `EnsureRefillable` counts what this selection could
 * find, so deliveries and deletions can refuse before they change anything. A replaced order is
 * still in its slot during the selection, so it can't directly follow itself.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Chooses the next orders: first the scripted ones, then those in the list of the player's level, one after the other. Nothing is random.
/// </summary>
public sealed partial class ZoneOrderBoardLogic
{
    public void UnlockOrderSlotsForLevel(int newPlayerLevel)
    {
        var count = _slotCountOfLevel(newPlayerLevel);
        if (count < _slots.Count)
            throw Refusal("Invalid order board slot amount!");

        // New slots are empty structs with null `Stacks`, which is how `UpdateOrderBoard`
        // recognises them.
        while (_slots.Count < count)
            _slots.Add(default);
    }

    public void UpdateOrderBoard(int playerLevel)
    {
        _picks.GeneratedOrdersLevelBucketIndex = 0;
        for (var i = 0; i < _slots.Count; i++)
        {
            if (_slots[i].OrderConfigData.Stacks == null)
                CreateNewOrder(i, playerLevel, setCooldownActive: false);
        }
    }

    public void CreateNewOrder(int slotIndex, int playerLevel, bool setCooldownActive)
    {
        if (!HasSlot(slotIndex))
            throw Refusal($"Slot id is incorrect {slotIndex}");

        if (!TryToAddScriptedOrder(slotIndex, playerLevel, setCooldownActive))
            AddOrderToBoard(slotIndex, GetNextOrderFromConfig(playerLevel), setCooldownActive);
    }

    public void ReplaceNpcOrders()
    {
        for (var i = 0; i < _slots.Count; i++)
        {
            // Friendship orders are replaced from the level's list, without a look at the scripted
            // queue.
            if (_slots[i].OrderConfigData.OrderType == ZoneOrderType.Friendship)
                AddOrderToBoard(i, GetNextOrderFromConfig(PlayerLevel), setCooldownActive: false);
        }
    }

    /// <summary>Refuses unless there is an order for the free slot after the slots of a new level have been filled.</summary>
    private void EnsureRefillable(int level)
    {
        // The new slots are filled first, so one more order than `newSlots` is needed. If a new
        // level raises the count from 4 to 5, two orders must be available.
        var newSlots = level > PlayerLevel ? _slotCountOfLevel(level) - _slotCountOfLevel(level - 1) : 0;
        // An order in the queue can be found again in the configuration until it is on the board,
        // hence the count by distinct id.
        var scripted = _queue.Concat(FindUnusedScriptedOrders(level)).Where(IsScripted).DistinctBy(order => order.OrderId).Count();
        if (scripted > newSlots)
            return;

        var candidates = GetOrdersOfLevel(level).Where(IsCandidate).DistinctBy(order => order.OrderId).ToList();
        var rare = candidates.Count(IsToolOrder);
        // Tool orders count only as far as free places allow: with 0 scripted orders, 6
        // candidates, 3 of them tool orders, and 1 free place, 6 - 3 + 1 = 4 are available.
        if (scripted + candidates.Count - rare + Math.Min(rare, CountFreeToolOrders()) <= newSlots)
            throw NoNextOrder(level);
    }

    private bool TryToAddScriptedOrder(int slotIndex, int playerLevel, bool setCooldownActive)
    {
        // The queue is refilled only when empty, so orders that a later level unlocks wait until
        // it has been used up.
        if (_queue.IsEmpty())
            FindUnusedScriptedOrders(playerLevel).ForEach(_queue.Add);

        if (!_queue.GetAll().TryFindIndex(IsScripted, out var index))
            return false;

        var order = _queue.GetAll()[index];
        AddOrderToBoard(slotIndex, order, setCooldownActive);
        _queue.Remove(order);
        return true;
    }

    private List<ZoneOrderConfigData> FindUnusedScriptedOrders(int level) =>
    [
        .. (_config.TutorialOrders ?? []).Distinct().Where(order =>
            IsScripted(order)
            && order.OrderUnlockLevel <= level
            && !_completed.Contains(order.OrderId)
            && !_deleted.Contains(order.OrderId)
            && !Exists(order.OrderId)),
    ];

    /// <summary>
    /// Returns the next order of the level. Both boards share the position in the list, so an order for one of them also advances the
    /// other.
    /// </summary>
    private ZoneOrderConfigData GetNextOrderFromConfig(int playerLevel)
    {
        var orders = GetOrdersOfLevel(playerLevel);
        var allowsTools = CountFreeToolOrders() > 0;
        for (var skipped = 0; skipped < orders.Count; skipped++)
        {
            // Wraps around the end of the list. With 5 orders and a stored position of 4, a
            // blocked order 4 leads to (4 + 1) % 5 = 0, and 1 is stored if that one fits.
            var position = (_picks.GeneratedOrdersLevelBucketIndex + skipped) % orders.Count;
            if (IsCandidate(orders[position]) && (allowsTools || !IsToolOrder(orders[position])))
            {
                _picks.GeneratedOrdersLevelBucketIndex = position + 1;
                return orders[position];
            }
        }

        throw NoNextOrder(playerLevel);
    }

    private void AddOrderToBoard(int slotIndex, ZoneOrderConfigData order, bool setCooldownActive)
    {
        // Replaces the whole slot, including its reference to an earlier cooldown process.
        _slots[slotIndex] = new() { OrderConfigData = order };
        Locator.EntityManager.CreateOrder(
            order.OrderId, _config.FeatureUnlockKey == Key.RiftFeature ? Key.RiftOrderBoardSlot : Key.OrderboardSlot);

        if (setCooldownActive)
        {
            var cooldown = Locator.EntityManager.CreateProcess(order.OrderId, EntityIdConstants.HomeStage);
            _slots[slotIndex] = _slots[slotIndex] with { CooldownProcessId = cooldown };
            Locator.ProcessLogic.Start(cooldown, Now, TimeSpan.FromSeconds(_config.CooldownSeconds));
        }

        Publish(new ZoneOrderAddedToBoardEvent(order, slotIndex));
    }

    /// <summary>
    /// With lists for 3 levels, level 10 uses list 3. No lists give 0, which `GetOrdersOfLevel`
    /// turns into an empty list.
    /// </summary>
    private int ToListedLevel(int playerLevel) => Math.Min(playerLevel, _config.OrdersByLevel?.Count ?? 0);

    private List<ZoneOrderConfigData> GetOrdersOfLevel(int playerLevel) =>
        ToListedLevel(playerLevel) is > 0 and var level ? _config.OrdersByLevel[level - 1].Orders ?? [] : [];

    private ZoneSimulationException NoNextOrder(int playerLevel) =>
        Refusal($"Cannot find next order on player level {ToListedLevel(playerLevel)}");

    private bool IsCandidate(ZoneOrderConfigData order) => order.OrderType != ZoneOrderType.Friendship && !Exists(order.OrderId);

    /// <summary>
    /// Empty slots are left out by the validity test. The result stays at 0 if more tool orders are
    /// on the board than allowed.
    /// </summary>
    private int CountFreeToolOrders() =>
        Math.Max(
            0, _config.MaxToolOrders - _slots.Count(slot => slot.OrderConfigData.OrderId.IsValid && IsToolOrder(slot.OrderConfigData)));

    private static bool IsScripted(ZoneOrderConfigData order) => order.OrderType == ZoneOrderType.Scriptable;

    private static bool IsToolOrder(ZoneOrderConfigData order) => order.OrderType == ZoneOrderType.RareItems;
}
