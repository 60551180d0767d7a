/*
 * Covers items held in bubbles: queries in the first interface, commands in the second, which
 * includes the queries. Expiry and price are asked for a time given by the caller.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneMergeTwoItemBubbleInfo
{
    bool IsInBubble(EntityId itemEntityId);
    bool IsBubbleExpired(EntityId itemEntityId, DateTime executionTime);
    int GetBubblePopCost(EntityId itemEntityId, DateTime executionTime);
}

public interface IZoneMergeTwoItemBubbleLogic : IZoneMergeTwoItemBubbleInfo
{
    /// <summary>Buys an item out of its bubble. If the item isn't in one, nothing happens.</summary>
    void PurchaseItemBubble(Key boardZoneType, EntityId itemId, DateTime executionTime);

    void SpawnItemBubble(Key boardZoneType, Key itemType, DateTime executionTime);
    /// <summary>
    /// Unlike the shorter overload, this one makes the caller choose the position and whether dice
    /// are rolled.
    /// </summary>
    void SpawnItemBubble(
        Key boardZoneType, Key itemType, DateTime executionTime, BoardPosition position, bool rollDice);
    void AutoPopItemBubble(Key boardZoneType, EntityId itemEntityId);
}
