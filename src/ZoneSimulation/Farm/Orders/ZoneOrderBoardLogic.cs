/*
 * Delivers and deletes orders and keeps the state that the whole class shares. `CompleteOrder` and
 * `DeleteOrder` make their checks first, including one that a next order exists, and only then
 * change items, slots and the sets of used scripted orders. Both call `RemoveEntityAndCooldown`,
 * which keeps the old order's data in the slot. `DeleteOrder` then calls `CreateNewOrder` itself,
 * while after `CompleteOrder` the caller must do so.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// A board with a row of orders. This part delivers and deletes them; the others choose the next ones and contain the queries.
/// </summary>
public sealed partial class ZoneOrderBoardLogic(
    IZoneLocator locator,
    IOrderBoardDataResolver picks,
    IZoneSetWriteAccess<EntityId> deleted,
    IZoneSetWriteAccess<EntityId> completed,
    IZoneSetWriteAccess<ZoneOrderConfigData> queue,
    List<ZoneOrderBoardSlotState> slots,
    ZoneOrderBoardConfig config,
    Func<int, int> slotCountOfLevel)
    : ZoneLogic(locator), IZoneOrderBoardLogic
{
    private readonly IOrderBoardDataResolver _picks = picks;
    private readonly IZoneSetWriteAccess<EntityId> _deleted = deleted;
    private readonly IZoneSetWriteAccess<EntityId> _completed = completed;
    private readonly IZoneSetWriteAccess<ZoneOrderConfigData> _queue = queue;
    private readonly List<ZoneOrderBoardSlotState> _slots = slots;
    private readonly ZoneOrderBoardConfig _config = config;
    /// <summary>
    /// Maps a player level to the number of slots that the board has then.
    /// </summary>
    private readonly Func<int, int> _slotCountOfLevel = slotCountOfLevel;

    private int PlayerLevel => Locator.LevelXpLogic.Level;

    /// <summary>Delivers an order. It stays in its slot until the caller asks for a new one.</summary>
    public void CompleteOrder(int slotIndex, bool forHardCurrency)
    {
        EnsureUnlocked("complete");
        var order = GetSlotData(slotIndex).OrderConfigData;
        if (IsTimerActive(slotIndex, Now))
            throw Refusal($"Cannot complete order on slot {slotIndex}, because it is on cooldown");

        var goods = GetStacks(slotIndex);
        List<ZoneIntData> rewards = [.. order.Reward ?? []];
        // The checks need the boosted amounts, since `ApplyRewards` grants those and boosted
        // experience can decide the next level.
        var boosted = rewards.ConvertAll(reward => Boost(reward, order.Npc));
        Locator.ItemLogic.EnsurePayable(goods, forHardCurrency);
        Locator.ItemLogic.EnsureGrantable(boosted);
        EnsureNotIn(_completed, order);
        // Without this check, a delivery could take the goods and only then fail to find a next
        // order.
        EnsureRefillable(GetLevelAfter(boosted));

        Locator.ItemLogic.Deduct(goods, forHardCurrency);
        ApplyRewards(rewards, order.Npc);
        // Remembers scripted orders, so that `FindUnusedScriptedOrders` doesn't return them again
        // once they have left the board.
        if (order.OrderType == ZoneOrderType.Scriptable)
            _completed.Add(order.OrderId);

        ReportDelivery(order.OrderId);
        Publish(new ZoneOrderCompleteEvent(order, rewards));
        // Comes after the report and the event, so the order's entity is removed only when both
        // have been sent.
        RemoveEntityAndCooldown(slotIndex);
        if (_config.BuildingKey == Key.Orderboard)
            Locator.UpdateTaskLogic.UpdateTasks(ZoneTaskType.CompleteOrder, Key.Orderboard, 1);
    }

    public void DeleteOrder(int slotIndex)
    {
        EnsureUnlocked("delete");
        if (!HasSlot(slotIndex))
            throw Refusal($"Slot {slotIndex} is not in valid range [0;{_slots.Count}[");

        var order = _slots[slotIndex].OrderConfigData;
        if (!order.CanBeDeleted)
            throw Refusal($"The order on slot {slotIndex} cannot be deleted");

        EnsureRefillable(PlayerLevel);

        if (order.OrderType == ZoneOrderType.Scriptable)
            _deleted.Add(order.OrderId);

        Publish(new ZoneOrderRemovedFromBoardEvent(order, slotIndex));
        RemoveEntityAndCooldown(slotIndex);
        // The replacement gets a cooldown and can't be delivered until that ends.
        CreateNewOrder(slotIndex, PlayerLevel, setCooldownActive: true);
    }

    public void SkipTimer(int slotIndex, bool payHardCurrency)
    {
        var cooldown = GetSlotData(slotIndex).CooldownProcessId;
        // The flag doesn't choose between a paid and a free skip: false is refused.
        if (!payHardCurrency)
            throw Refusal("Cannot skip timer of orderboard slots without Hard Currency");

        SkipForHardCurrency(cooldown, Key.QuestTime);
    }

    private void EnsureUnlocked(string verb)
    {
        if (!IsFeatureUnlocked())
            throw Refusal($"Cannot {verb} order since the feature {NameOf(_config.FeatureUnlockKey)} is not unlocked");
    }

    private static void EnsureNotIn(IZoneSetWriteAccess<EntityId> scriptedOrders, ZoneOrderConfigData order)
    {
        if (order.OrderType == ZoneOrderType.Scriptable && scriptedOrders.Contains(order.OrderId))
            throw ViewRefusals.AlreadyExists<EntityId>(order.OrderId);
    }

    private ZoneIntData Boost(ZoneIntData reward, Key npc) =>
        reward with { Value = Locator.BoostLogic.GetBoostedOrderRewardAmount(npc, reward.ZoneType, reward.Value, Now) };

    /// <summary>Returns the player's level after these rewards, for which the next order is chosen.</summary>
    private int GetLevelAfter(List<ZoneIntData> rewards)
    {
        var levels = Locator.LevelLogic;
        var level = PlayerLevel;
        var xp = Locator.LevelXpLogic.Xp + rewards.Sum(reward => reward.ZoneType == Key.CharacterXp ? reward.Value : 0);
        // Spends experience level by level. At level 3 with 80 and a reward of 50, needing 100 for
        // the next level, 130 - 100 leaves 30 at level 4. `level++` passes the old level before
        // raising it, and the maximum level ends the loop.
        while (level < levels.GetMaxLevel(Key.PlayerCharacter) && xp >= levels.GetXpForNextLevel(Key.PlayerCharacter, level))
            xp -= levels.GetXpForNextLevel(Key.PlayerCharacter, level++);

        return level;
    }

    /// <summary>
    /// Expects unboosted rewards and boosts each one itself; amounts that were already boosted
    /// would be boosted twice.
    /// </summary>
    private void ApplyRewards(List<ZoneIntData> rewards, Key npc)
    {
        foreach (var reward in rewards)
        {
            var boosted = Boost(reward, npc);
            GrantItem(boosted);
            if (boosted.ZoneType == Key.SoftCurrency)
                Locator.QuestSystems.CollectRewardFromOrderboardPerformed(Key.SoftCurrency, boosted.Value);

            PublishLoot(EntityId.Invalid, boosted);
        }
    }

    private void ReportDelivery(EntityId orderId)
    {
        // Only the main board counts towards the market challenge; another board reports a
        // different quest action.
        var isMainBoard = _config.BuildingKey == Key.Orderboard;
        var action = isMainBoard ? Key.QuestActionCompleteOrder : Key.QuestActionCompleteRiftOrder;
        Locator.QuestSystems.ActionPerformed(action, Key.None, CurrentStage, orderId, 1);
        if (isMainBoard)
            Locator.CountOrderForMarketChallenge();
    }

    private void RemoveEntityAndCooldown(int slotIndex)
    {
        var slot = _slots[slotIndex];
        Locator.EntityManager.RemoveOrder(slot.OrderConfigData.OrderId);
        // The process may already be gone although the slot still has its id, so both are tested
        // before the removal.
        if (slot.CooldownProcessId.IsValid && Locator.ProcessLogic.HasProcessData(slot.CooldownProcessId))
        {
            Locator.EntityManager.RemoveProcess(slot.CooldownProcessId);
            // `slot` is a copy of the struct, so the change must be written back to the list. The
            // order's data stays until a new order replaces it.
            _slots[slotIndex] = slot with { CooldownProcessId = ProcessId.Invalid };
        }
    }
}
