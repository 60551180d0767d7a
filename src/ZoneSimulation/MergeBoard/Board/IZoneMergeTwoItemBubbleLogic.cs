namespace Modules.ZoneSimulation.Logic;

public interface IZoneMergeTwoItemBubbleInfo
{
    bool IsInBubble(EntityId itemEntityId);
    bool IsBubbleExpired(EntityId itemEntityId, DateTime executionTime);
    int GetBubblePopCost(EntityId itemEntityId, DateTime executionTime);
}

public interface IZoneMergeTwoItemBubbleLogic : IZoneMergeTwoItemBubbleInfo
{
    /// <summary>Does nothing for an item that is in no bubble.</summary>
    void PurchaseItemBubble(Key boardZoneType, EntityId itemId, DateTime executionTime);

    void SpawnItemBubble(Key boardZoneType, Key itemType, DateTime executionTime);
    void SpawnItemBubble(
        Key boardZoneType, Key itemType, DateTime executionTime, BoardPosition position, bool rollDice);
    void AutoPopItemBubble(Key boardZoneType, EntityId itemEntityId);
}
