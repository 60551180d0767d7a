/*
 * Covers collections, sets of items that a player exchanges for rewards. The constructor defines
 * two that both need milk and stocks the wheat, so one milk completes both at once. The tests add
 * items with Grant, then check the completion event or run the shared consume action and compare
 * stock, currency and events.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Collections;

public class CollectionTests
{
    private readonly World _world = new();
    private readonly ZoneConsumeCollectionAction _consume = new() { CollectionId = Key.CollectionQuests };

    public CollectionTests()
    {
        _world.Design.CollectionConfigs =
        [
            new()
            {
                CollectionId = Key.CollectionQuests,
                RequiredResource = [Key.Wheat, Key.Milk],
                Rewards = [new(Key.SoftCurrency, 50), new(Key.Eggs, 2)],
            },
            new() { CollectionId = Key.CollectionsBuilding, RequiredResource = [Key.Milk], Rewards = [] },
        ];
        _world.Player.StorageContent.Add(new ZoneIntData(Key.Wheat, 3));
    }

    [Fact]
    public void The_last_missing_item_announces_the_first_collection_that_it_completes()
    {
        Grant(Key.Eggs);
        Assert.Empty(_world.Published<ZoneCollectionCompleteEvent>());

        Grant(Key.Milk);
        Grant(Key.Milk);

        // The first milk completes both collections, but just the first in the config is
        // announced. The second milk completes nothing new and stays silent.
        Assert.Equal([new(Key.CollectionQuests)], _world.Published<ZoneCollectionCompleteEvent>());
    }

    [Fact]
    public void A_collection_is_exchanged_one_of_each_item_at_a_time()
    {
        Grant(Key.Milk);
        _world.Execute(_consume);

        // An item used up keeps its entry with amount 0.
        Assert.Equal([new(Key.Wheat, 2), new(Key.Milk, 0), new(Key.Eggs, 2)], _world.Player.StorageContent);
        Assert.Equal(150, _world.Player.SoftCurrency);
        // Skips the event of the granted milk. Rewards are booked before the items are taken.
        Assert.Equal(
            [(Key.SoftCurrency, 50), (Key.Eggs, 2), (Key.Wheat, -1), (Key.Milk, -1)],
            _world.Published<ZoneItemAddedOrRemovedEvent>().Skip(1).Select(change => (change.ResourceType, change.DeltaAmount)));

        _world.Refuses(_consume, "Collection CollectionQuests can not be consumed.");
    }

    [Fact]
    public void A_reward_that_can_not_be_granted_leaves_no_way_to_claim_the_others_again()
    {
        Grant(Key.Milk);
        // The first reward could still be granted and the second can't, so the exchange must fail
        // as a whole.
        _world.Design.CollectionConfigs[0].Rewards[1] = new ZoneIntData(Key.MergeItem_P01_C01_01, 1);

        _world.Refuses(_consume, "MergeItem_P01_C01_01 can not be granted now");
    }

    private void Grant(Key type) =>
        _world.Execute(new Modules.ZoneSimulation.Actions.Admin.ZoneChangeInventoryAction { Item = new ZoneIntData(type, 1) });
}
