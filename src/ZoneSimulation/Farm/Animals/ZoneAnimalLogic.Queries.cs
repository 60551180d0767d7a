/*
 * Reads animals without changing them. GetInfo merges the stored record, the config and the
 * production queue into a snapshot for a given time, and the player's actions in this class decide
 * by its State. The other queries give prices, link animals with their feed and product through
 * their only recipe, and find spawn points. Animals of a type are found by scanning the stored
 * list, so their indexes follow its order.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Information about animals for screens and other features.</summary>
public sealed partial class ZoneAnimalLogic
{
    IZoneListReadAccess<ZoneAnimalState, EntityId> IZoneAnimalDataProvider.Data => _data;

    /// <summary>
    /// The first matching case of State wins. With a maximum of 10, an animal with a counter of 10
    /// and 2 finished cycles is GiftReady, not Collectable. After the gift it is Sleeping, so those
    /// cycles can be collected only once it is revived.
    /// </summary>
    public ZoneAnimalInfo GetInfo(EntityId entityId, DateTime atTime)
    {
        var animal = _data.Get(entityId);
        var config = GetConfig(entityId);
        var running = Queue.GetRunningProduction(entityId, atTime);
        var finished = GetFinishedProductionCount(entityId, atTime);
        return new ZoneAnimalInfo
        {
            State = animal switch
            {
                _ when animal.GiftCounter >= config.MaxGiftCounter => ZoneAnimalInfo.AnimalState.GiftReady,
                { IsExhausted: true } => ZoneAnimalInfo.AnimalState.Sleeping,
                _ when finished > 0 => ZoneAnimalInfo.AnimalState.Collectable,
                _ when running.IsValid => ZoneAnimalInfo.AnimalState.Producing,
                _ => ZoneAnimalInfo.AnimalState.NoFeed,
            },
            ReferenceId = entityId,
            ProductionProcessId = running,
            AnimalType = config.Animal,
            ProductionType = GetProductionType(config.Animal),
            FeedType = GetFeedType(config.Animal),
            FinishedProductionAmount = finished,
            GiftCounter = animal.GiftCounter,
            MaxGiftCounter = config.MaxGiftCounter,
            Name = animal.Name,
            OrderIndex = animal.Pattern,
            IsBoosted = IsBoosted(entityId, atTime),
        };
    }

    /// <summary>
    /// Looks at finished cycles only. It can be true while GetInfo reports GiftReady or Sleeping.
    /// </summary>
    public bool IsReadyToCollect(EntityId entityId, DateTime atTime) => GetFinishedProductionCount(entityId, atTime) > 0;

    /// <summary>
    /// Whether the animal has a running boost. Its record keeps the id of a boost that has ended, even when that boost was removed.
    /// </summary>
    public bool IsBoosted(EntityId entityId, DateTime atTime) =>
        _data.Get(entityId).AnimalBoost is { IsValid: true } boost
        && Locator.ProcessLogic.TryGetProcessId(boost, out var lifetime)
        && Locator.BoostLogic.IsBoostActiveInTimeFrame(lifetime, atTime, TimeSpan.Zero);

    /// <summary>
    /// Only the first cost of the price is used.
    /// </summary>
    public ZoneIntData GetPriceToReviveAnimal(Key animalType) => Locator.PricingLogic.GetPrice(animalType).Costs.GetFirst();

    public ZoneIntData GetPriceToBoostAnimal(EntityId entityId) => new(Key.HardCurrency, GetConfig(entityId).BoostCosts);

    public ZoneIntData GetPriceToBoostAndReviveAnimal(EntityId entityId) => new(Key.HardCurrency, GetConfig(entityId).BoostAndReviveCosts);

    public Key GetProductionType(Key animalType) => Productions.GetOnlyRecipe(animalType).ProducedGood;

    /// <summary>
    /// The first ingredient of the animal's only recipe is taken as its feed, so the order of
    /// ingredients in the design matters.
    /// </summary>
    public Key GetFeedType(Key animalType) => Productions.GetOnlyRecipe(animalType).Ingredients[0].ZoneType;

    public Key GetFeedSlotFromAnimal(Key animalType) => Design.Animal.Get(animalType).FeedingArea;

    /// <summary>
    /// If several animals share a feed, the first in the design is returned. Without a match the
    /// default config has no animal, which is refused.
    /// </summary>
    public Key GetAnimalFromFeed(Key feedType) =>
        Design.Animal.FirstOrDefault(config => config.Feed == feedType).Animal is not Key.None and var animal
            ? animal
            : throw Refusal($"Could not find animal type for feed: {NameOf(feedType)}");

    public int GetAmount(Key animalType) => GetAnimalsOfType(animalType).Count;

    public int GetAnimalTypeCount(Key animalType) => GetAmount(animalType);

    public int GetExhaustionCount(Key animalType) => GetAnimalsOfType(animalType).Count(id => _data.Get(id).IsExhausted);

    /// <summary>
    /// The position among animals of the same type. An unknown entity, or one missing from the
    /// list, also gives 0, so 0 doesn't prove that it is the first.
    /// </summary>
    public int GetPatternIndex(EntityId entityId) =>
        Locator.ZoneTypeLogic.TryGet(entityId, out var type) ? Math.Max(GetAnimalsOfType(type).IndexOf(entityId), 0) : 0;

    /// <summary>
    /// Both the order index and the type of the point's animal must match. Returns null if no point
    /// does.
    /// </summary>
    public ZoneAnimalSpawnPointConfig? GetAnimalSpawnPointConfig(Key animalType, int orderIndex)
    {
        foreach (var config in Design.AnimalSpawnPoint)
        {
            if (config.InstanceOrderIndex == orderIndex && TypeOf(config.AnimalId) == animalType)
                return config;
        }

        return null;
    }

    public EntityId GetNextAnimalIdOfType(Key animalType) =>
        GetNextSpawnPoint(animalType)?.AnimalId is { IsValid: true } animal
            ? animal
            : throw Refusal($"Could not find entity for the next entity of type: {NameOf(animalType)}");

    public EntityId GetNextSpawnPointIdForAnimalType(Key animalType) =>
        GetNextSpawnPoint(animalType)?.SpawnPointId
        ?? throw new InvalidOperationException($"Given type '{NameOf(animalType)}' has no available spawn points");

    /// <summary>
    /// The number of owned animals serves as the next order index: with two animals, the point with
    /// index 2 is next. This needs indexes that start at 0 and have no gaps. Returns null when all
    /// points are used up, and throws if the type isn't an animal.
    /// </summary>
    private ZoneAnimalSpawnPointConfig? GetNextSpawnPoint(Key animalType) =>
        ZoneKeyLookUp.HasArchetypeType(animalType, ZoneArchetype.Animals)
            ? GetAnimalSpawnPointConfig(animalType, GetAmount(animalType))
            : throw new InvalidOperationException($"Given type '{NameOf(animalType)}' is not an animal");

    /// <summary>
    /// Entities whose type can't be found are left out instead of causing an error.
    /// </summary>
    private List<EntityId> GetAnimalsOfType(Key animalType) =>
        _data.Select(animal => animal.EntityId).FilteredList(id => Locator.ZoneTypeLogic.TryGet(id, out var type) && type == animalType);

    /// <summary>
    /// Counts finished cycles, not the goods they yield.
    /// </summary>
    private int GetFinishedProductionCount(EntityId entityId, DateTime atTime) => Queue.GetFinishedProductions(entityId, atTime).Count;

    private ZoneAnimalConfig GetConfig(EntityId entityId) => Design.Animal.Get(TypeOf(entityId));
}
