/*
 * Answers questions about the board without changing it. A slot is a position in `_slots`; its
 * order counts as missing when `Stacks` is null, and its cooldown is a process whose entity is the
 * order. Some queries refuse a position outside the list, while others give false or a category
 * for it, so a caller must know which kind it uses.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Logic;

public sealed partial class ZoneOrderBoardLogic
{
    public bool IsFeatureUnlocked() =>
        _config.FeatureUnlockKey == Key.None || Locator.UnlockLogic.IsFeatureUnlocked(_config.FeatureUnlockKey);

    public int GetSlotsAmount() => _slots.Count;

    public ZoneOrderBoardSlotState GetSlotData(int index) =>
        HasSlot(index) ? _slots[index] : throw Refusal($"Can not get order slot with id {index} / {_slots.Count}");

    /// <summary>This runs for each end of a timer while a speed boost is active, so it allocates nothing.</summary>
    public bool Exists(EntityId entityId)
    {
        foreach (var slot in _slots)
        {
            if (slot.OrderConfigData.OrderId == entityId)
                return true;
        }

        return false;
    }

    /// <summary>
    /// Runs lazily and reads the list by position, so a slot may be replaced during the loop
    /// without the exception that a list enumerator would throw.
    /// </summary>
    public IEnumerable<EntityId> GetAllOrders()
    {
        for (var i = 0; i < _slots.Count; i++)
            yield return _slots[i].OrderConfigData.OrderId;
    }

    /// <summary>
    /// Gives the first match, or -1 if no slot has such a reward.
    /// </summary>
    public int GetOrderIndexWithItemTypeAsReward(Key zoneType) =>
        _slots.FindIndex(slot => slot.OrderConfigData.Reward?.Exists(reward => reward.ZoneType == zoneType) ?? false);

    /// <summary>
    /// Finds only slots with a cooldown process; an order placed without one gives -1. Validity is
    /// tested first, so an invalid id isn't looked up.
    /// </summary>
    public int FindGeneratedSlotIndex(EntityId orderId) =>
        _slots.FindIndex(slot => slot.CooldownProcessId.IsValid && Locator.ProcessLogic.GetEntityId(slot.CooldownProcessId) == orderId);

    public EntityId GetGeneratedSlotEntityId(int slotIndex) => Locator.ProcessLogic.GetEntityId(GetSlotData(slotIndex).CooldownProcessId);

    public bool IsTimerActive(int slotIndex, DateTime atTime) =>
        HasSlot(slotIndex) && Locator.ProcessLogic.IsRunning(_slots[slotIndex].CooldownProcessId, atTime);

    /// <summary>
    /// A position outside the list has no active timer, so it gets as far as `GetSlotData`, which
    /// refuses it.
    /// </summary>
    public bool IsOrderFulfillable(int slotIndex, DateTime executionTime) =>
        !IsTimerActive(slotIndex, executionTime)
        && (GetSlotData(slotIndex).OrderConfigData.Stacks ?? []).TrueForAll(
            stack => Locator.ItemLogic.GetAmount(stack.ZoneType, executionTime) >= stack.Value);

    public bool IsAnyOrderFulfilled(DateTime dateTime) => Enumerable.Range(0, _slots.Count).Any(i => IsOrderFulfillable(i, dateTime));

    /// <summary>Whether the slot is the one with the advertisement. It comes after the last real one and has no record.</summary>
    public bool IsVideoAdOrderSlot(int slotIndex) =>
        slotIndex == _slots.Count && Locator.VideoAdsPlacementLogic.IsVideoAdsFeatureUnlockedAndEnabled(Key.OrderBoardVideoAdsFeature);

    public OrderCategory GetOrderCategory(int slotIndex)
    {
        // The position right after the last slot is the advertisement if that feature is on; any
        // other, including a negative one, is locked.
        if (!HasSlot(slotIndex))
            return IsVideoAdOrderSlot(slotIndex) ? OrderCategory.VideoAd : OrderCategory.Locked;

        var order = _slots[slotIndex].OrderConfigData;
        // Tested before the rewards, so a friendship order with a rare reward is still shown as
        // friendship.
        if (order.OrderType == ZoneOrderType.Friendship)
            return OrderCategory.Friendship;

        return order.Reward?.Exists(IsRareReward) == true ? OrderCategory.Rare : OrderCategory.Regular;
    }

    /// <summary>Returns the buildings that make the order's goods. Their boosts are always 0.</summary>
    public Dictionary<Key, BoostData> GetBuildingBoostData(int slotIndex)
    {
        if (!HasSlot(slotIndex))
            throw Refusal($"Incorrect slot {slotIndex} was specified");

        // Two goods can come from one building, and `ToDictionary` would throw on the repeated key
        // without `Distinct`.
        return GetStacks(slotIndex)
            .SelectMany(stack => Design.Recipes.GetProductionLocations(stack.ZoneType))
            .Where(building => building != Key.None)
            .Distinct()
            .ToDictionary(
                building => building, _ => new BoostData { SkillBoostData = new() { [Key.SoftCurrency] = 0, [Key.CharacterXp] = 0 } });
    }

    private static bool IsRareReward(ZoneIntData reward) =>
        reward.ZoneType != Key.FriendshipPoints && !ZoneKeyLookUp.IsInGroup(reward.ZoneType, Group.UserResources);

    private bool HasSlot(int slotIndex) => slotIndex >= 0 && slotIndex < _slots.Count;

    private List<ZoneIntData> GetStacks(int slotIndex) =>
        _slots[slotIndex].OrderConfigData.Stacks ?? throw Refusal($"There is no order on slot {slotIndex}");
}
