/*
 * Carries out what the player does with an animal: collecting, reviving, boosting and skipping the
 * timer. The actions check the animal's state before they charge anything, then write the record
 * in _data. Collecting goods raises GiftCounter until the gift is ready; CollectGift resets it and
 * puts the animal to sleep, and Revive wakes it. Collecting goods, reviving and skipping end in
 * DistributeFeed, because they change how much feed the animals can take or in which order they
 * get it.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Animals turn feed into goods. After enough goods they offer a gift, and then sleep until they are revived. This part contains the
/// player's actions; the others contain the queries and how feed is shared.
/// </summary>
public sealed partial class ZoneAnimalLogic(IZoneLocator locator, IZoneCompositeListWriteAccess<ZoneAnimalState, EntityId, EntityId> data)
    : ZoneLogic(locator), IZoneAnimalLogic
{
    private readonly IZoneCompositeListWriteAccess<ZoneAnimalState, EntityId, EntityId> _data = data;

    public IZoneCompositeListWriteAccess<ZoneAnimalState, EntityId, EntityId> Data => _data;

    private IZoneProductionLogic Productions => Locator.ProductionLogic;

    private IZoneProductionQueueLogic Queue => Locator.ProductionQueueLogic;

    /// <summary>
    /// One snapshot decides between goods and gift. Animals that sleep, still produce or have no
    /// feed are refused.
    /// </summary>
    public void Collect(EntityId entityId)
    {
        var animal = GetInfo(entityId, Now);
        if (animal.State == ZoneAnimalInfo.AnimalState.Collectable)
            CollectProduction(animal);
        else if (animal.State == ZoneAnimalInfo.AnimalState.GiftReady)
            CollectGift(animal);
        else
            throw Refusal($"Cannot collect from animal: {entityId}, because its int state: {animal.State}");
    }

    public void ReviveWithoutBoost(EntityId entityId, bool useHardCurrency)
    {
        var animal = GetSleepingAnimal(entityId);
        var price = GetPriceToReviveAnimal(animal.AnimalType);

        Locator.ItemLogic.Deduct(price, useHardCurrency);
        Publish(new ZoneAnimalRevivedEvent(entityId, price));
        Revive(animal);
    }

    public void ReviveWithBoost(EntityId entityId)
    {
        var animal = GetSleepingAnimal(entityId);
        // Must come before the payment, since Boost itself doesn't check whether a boost is
        // allowed.
        EnsureBoostable(entityId);

        Locator.ItemLogic.Deduct(GetPriceToBoostAndReviveAnimal(entityId), useHardCurrency: true);
        Revive(animal);
        Boost(entityId);
    }

    public void BoostAnimalDuringCycle(EntityId entityId)
    {
        EnsureBoostable(entityId);
        Locator.ItemLogic.Deduct(GetPriceToBoostAnimal(entityId), useHardCurrency: true);
        Boost(entityId);
    }

    public void SkipTimer(EntityId entityId)
    {
        Queue.SkipTimer(entityId);
        DistributeFeed(TypeOf(entityId));
    }

    /// <summary>Goods that a boost adds don't count towards the gift.</summary>
    private void CollectProduction(ZoneAnimalInfo animal)
    {
        var id = animal.ReferenceId;
        // Summed while the finished cycles are still in the queue, before CollectAll takes them.
        // If two cycles yield 4 goods with a boost but 2 without, the counter rises by 2.
        var unboosted = Queue.GetFinishedProductions(id, Now).Sum(production => Productions.GetUnboostedProductionAmount(production));

        var collected = Queue.CollectAll(id);
        Locator.UpdateTaskLogic.UpdateTasks(ZoneTaskType.GatherAnimalProducts, animal.ProductionType, collected);
        _data.Set(_data.Get(id) with { GiftCounter = animal.GiftCounter + unboosted });
        // Needs the new counter, because it limits the animal's capacity: at 8 of 10, at most 2
        // more cycles fit.
        DistributeFeed(animal.AnimalType);
        Publish(new ZoneAnimalCollectedEvent(id, animal.ProductionType, animal.GiftCounter));
    }

    private void CollectGift(ZoneAnimalInfo animal)
    {
        var id = animal.ReferenceId;
        var config = Design.Animal.Get(animal.AnimalType);
        var gift = config.GiftReward ?? [];
        // Refuses before anything changes, so a gift that can't be granted stays available.
        Locator.ItemLogic.EnsureGrantable(gift);

        var state = _data.Get(id);
        if (animal.IsBoosted)
        {
            Locator.BoostLogic.StopBoost(state.AnimalBoost);
            state.AnimalBoost = EntityId.Invalid;
        }

        // Also stores the boost id cleared above. An exhausted animal has a capacity of 0 and gets
        // no feed until it is revived.
        _data.Set(state with { GiftCounter = 0, IsExhausted = true });
        gift.ForEach(GrantItem);

        // The second table is always rolled, even without a boost.
        GrantFind(id, Locator.RandomLootLogic.RetrieveRandomLoot(animal.AnimalType));
        GrantFind(id, Locator.RandomLootLogic.RetrieveRandomLoot(config.BoostLootTable));

        gift.ForEach(reward => PublishLoot(id, reward));
        Publish(new ZoneAnimalExhaustedEvent(id));
    }

    /// <summary>
    /// A roll without a find gives null, and then nothing is granted.
    /// </summary>
    private void GrantFind(EntityId entityId, ZoneLootInfo? find)
    {
        if (find is { } loot)
            GrantLoot(entityId, new ZoneIntData(loot.Key, loot.Amount));
    }

    private ZoneAnimalInfo GetSleepingAnimal(EntityId entityId)
    {
        var animal = GetInfo(entityId, Now);
        return animal.State == ZoneAnimalInfo.AnimalState.Sleeping
            ? animal
            : throw Refusal($"Cannot revive: {NameOf(animal.AnimalType)}, {entityId}, because the animal is in state: {animal.State}");
    }

    private void Revive(ZoneAnimalInfo animal)
    {
        // The flag must be cleared before the feed is shared, or the animal would still have no
        // capacity and get nothing.
        _data.Set(_data.Get(animal.ReferenceId) with { IsExhausted = false });
        DistributeFeed(animal.AnimalType);
    }

    /// <summary>
    /// Callers run this before they charge the price. A boost that has ended doesn't block a new
    /// one, even if its id is still in the record.
    /// </summary>
    private void EnsureBoostable(EntityId entityId)
    {
        if (IsBoosted(entityId, Now))
            throw Refusal($"Cannot boost animal: {entityId} because it is already boosted");

        Locator.BoostLogic.EnsureAddable(Key.AnimalProductionBoost);
    }

    private void Boost(EntityId entityId)
    {
        var boostId = Locator.BoostLogic.AddBoost(Key.AnimalProductionBoost, entityId);
        // IsBoosted needs this id to find the boost, and CollectGift needs it to stop the boost.
        _data.Set(_data.Get(entityId) with { AnimalBoost = boostId });
        Publish(new ZoneAnimalBoostedEvent(entityId));
    }
}
