/*
 * Turns a collectable board item into the loot that its config lists. Collect reads everything it
 * needs from the item first, then adds the loot, reports the collection and finally removes the
 * item from the board.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Items on the board that the player clicks to get coins, energy or diamonds.</summary>
public sealed class ZoneMergeTwoCollectableLogic(IZoneLocator locator) : ZoneLogic(locator), IZoneMergeTwoCollectableLogic
{
    public bool CanCollect(Key boardZoneType, EntityId boardItemEntityId) =>
        Design.MergeTwoCollectableConfigs.Contains(Locator.ZoneTypeLogic.Get(boardItemEntityId));

    public void Collect(Key boardZoneType, EntityId boardItemEntityId)
    {
        var type = Locator.ZoneTypeLogic.Get(boardItemEntityId);
        ZoneIntData[] loot = [.. Design.MergeTwoCollectableConfigs.Get(type).CollectableEntries ?? []];
        // Throws if the item isn't on the board, before any loot is added.
        var position = Locator.MergeTwoLogic.GetEntityBoardPosition(boardZoneType, boardItemEntityId);
        // Checks the whole loot before the first entry is added, so an exception here leaves
        // nothing half granted.
        Locator.ItemLogic.EnsureGrantable(loot);

        foreach (var entry in loot)
            Locator.ItemLogic.Add(entry, EntityId.Invalid);

        // Published before the removal, so listeners can still look up the item.
        Publish(new MergeTwoBoardItemCollected(boardZoneType, boardItemEntityId, type, position, loot));
        Locator.MergeTwoLogic.RemoveBoardItem(
            boardZoneType, boardItemEntityId, MergeTwoBoardItemRemoved.RemoveContext.Collectable, destroyEntityStates: true);
    }
}
