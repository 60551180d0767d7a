/*
 * Keeps one album state per item type, which climbs from Unknown through Hint and Known to
 * RewardCollected. Both setters and the reward go through Raise, which refuses types that aren't
 * merge board items and ignores a state that isn't higher. Making a producer known also gives
 * hints for its products.
 */
using ItemState = Modules.ZoneSimulation.State.ZoneMergeTwoCollectionsState.ItemState;

namespace Modules.ZoneSimulation.Logic;

/// <summary>The sticker album of merge items. The state of an item can only rise.</summary>
public sealed class ZoneMergeTwoCollectionsLogic(IZoneLocator locator, IZoneListWriteAccess<ZoneMergeTwoCollectionsState, Key> album)
    : ZoneLogic(locator), IZoneMergeTwoCollectionsLogic
{
    private const int DiamondsPerSticker = 1;

    public ItemState GetState(Key zoneType) => album.TryGet(zoneType)?.State ?? ItemState.Unknown;

    public bool IsHint(Key zoneType) => GetState(zoneType) == ItemState.Hint;

    /// <summary>
    /// Includes RewardCollected, because that state has a higher number than Known.
    /// </summary>
    public bool IsKnown(Key zoneType) => GetState(zoneType) >= ItemState.Known;

    public bool IsRewardCollected(Key zoneType) => GetState(zoneType) == ItemState.RewardCollected;

    public bool HasUncollectedRewards() => album.Any(sticker => sticker.State == ItemState.Known);

    public void SetHint(Key zoneType) => Raise(zoneType, ItemState.Hint);

    public void SetKnown(Key zoneType, BoardPosition position)
    {
        if (!Raise(zoneType, ItemState.Known))
            return;

        // Runs just the first time the type becomes known. Products that are already known keep
        // their state, because Raise doesn't lower it.
        foreach (var product in Design.MergeTwoProducerConfigs.TryGet(zoneType)?.Production.Entries ?? [])
            SetHint(product.ZoneType);

        Publish(new ZoneMergeTwoCollectionStickerUnlockedEvent(position));
    }

    public void CollectReward(Key zoneType)
    {
        var state = GetState(zoneType);
        // Known is the one state that allows a reward, so a second call is refused after the first
        // has raised the state.
        if (state != ItemState.Known)
            throw Refusal($"Not allowed to collect reward for item with state {state}");

        Locator.ItemLogic.Add(Key.HardCurrency, DiamondsPerSticker, ItemCollectContext.Undefined);
        Raise(zoneType, ItemState.RewardCollected);
        Publish(new ZoneMergeTwoCollectionRewardCollectedEvent());
    }

    /// <returns>Whether the state was lower before.</returns>
    private bool Raise(Key type, ItemState state)
    {
        if (!ZoneKeyLookUp.HasArchetypeType(type, ZoneArchetype.MergeTwoBoardItem))
            throw Refusal($"{ZoneKeyLookUp.GetArchetype(type)} not supported in Collections");

        // The enum's numbers decide: a hint (1) for a known item (2) changes nothing and returns
        // false.
        if (GetState(type) >= state)
            return false;

        album.AddOrSet(type, new() { ZoneType = type, State = state });
        return true;
    }
}
