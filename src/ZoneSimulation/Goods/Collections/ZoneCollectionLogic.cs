/*
 * Tells which collections the player can complete with the items in stock and exchanges a complete
 * one for its rewards. The private IsComplete overload decides this from the amounts that
 * ItemLogic reports for a given time. ItemCollected announces a completion that an arriving item
 * brings about, while ConsumeCollection checks the exchange, moves the items and then reports it
 * to the quests and by an event.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Collections of items that the player exchanges for rewards. Each exchange takes one of every item.</summary>
public sealed class ZoneCollectionLogic(IZoneLocator locator) : ZoneLogic(locator), IZoneCollectionLogic
{
    public IReadOnlyList<ZoneCollectionConfig> GetAllCollections() => Design.Collections.GetList();

    public ZoneCollectionConfig GetCollectionConfig(Key collectionId) => Design.Collections.Get(collectionId);

    public List<ZoneCollectionConfig> GetCompletedCollections(DateTime executionTime) =>
        GetAllCollections().Where(collection => IsComplete(collection, executionTime));

    public bool IsComplete(Key collectionId, DateTime executionTime) =>
        IsComplete(GetCollectionConfig(collectionId), executionTime);

    public bool IsPartOfCollection(IReadOnlyList<ZoneCollectionConfig> collections, Key item) =>
        collections.ContainsReadOnly(collection => collection.RequiredResource.Contains(item));

    /// <summary>Called before the item is stored. If the item completes several collections, only the first one is announced.</summary>
    public void ItemCollected(Key item, int amount)
    {
        var now = Now;
        foreach (var collection in GetAllCollections())
        {
            // The set must be incomplete without the item and complete with it, so a further copy
            // stays silent once the set is full.
            if (collection.RequiredResource.Contains(item)
                && !IsComplete(collection, now)
                && IsComplete(collection, now, new ZoneIntData(item, amount)))
            {
                Publish(new ZoneCollectionCompleteEvent(collection.CollectionId));
                return;
            }
        }
    }

    public void ConsumeCollection(Key collection)
    {
        var config = GetCollectionConfig(collection);
        if (!IsComplete(config, Now))
            throw Refusal($"Collection {NameOf(collection)} can not be consumed.");

        var required = Array.ConvertAll(config.RequiredResource, type => new ZoneIntData(type, 1));
        // Both checks come before the first change, so a refusal leaves rewards and items
        // untouched.
        Locator.ItemLogic.EnsureGrantable(config.Rewards);
        Locator.ItemLogic.EnsurePayable(required, useHardCurrency: false);

        foreach (var reward in config.Rewards)
            Locator.ItemLogic.Add(reward, ItemCollectContext.Undefined, EntityId.Invalid);

        Locator.ItemLogic.Deduct(required, useHardCurrency: false);

        Locator.QuestSystems.ActionPerformed(
            Key.QuestActionCollectionConsumed, collection, CurrentStage, EntityId.Invalid, amount: 1);
        Publish(new ZoneCollectionConsumedEvent(collection));
    }

    /// <summary>
    /// The arriving item counts as if it were stored. With 2 of A, none of B and 1 B on its way, B
    /// gives 0 + 1 and the set is complete. Without an arriving item, the default adds 0.
    /// </summary>
    private bool IsComplete(ZoneCollectionConfig collection, DateTime time, ZoneIntData aboutToCome = default) =>
        Array.TrueForAll(
            collection.RequiredResource,
            type => Locator.ItemLogic.GetAmount(type, time) + (type == aboutToCome.ZoneType ? aboutToCome.Value : 0) != 0);
}
