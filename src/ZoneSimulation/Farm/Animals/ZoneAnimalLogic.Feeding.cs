namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// The animals of a type share their feed: both what is in store and what is reserved for cycles that haven't begun. One unit of feed is
/// one cycle.
/// </summary>
public sealed partial class ZoneAnimalLogic
{
    public int GetQueuedFeed(Key animalType, DateTime atTime) =>
        GetAnimalsOfType(animalType).Sum(id => Queue.HasRunningProduction(id, atTime) ? CountQueued(id, atTime) : 0);

    public TimeSpan GetTimeUntilCyclesFinished(EntityId entityId, DateTime baseTime) =>
        Queue.GetProductionQueueEndTime(Productions.GetAllProductions(entityId), baseTime) - baseTime;

    public void DistributeFeed(Key animalType)
    {
        var animals = GetAnimalStates(animalType, Now);
        var available = Locator.AnimalFeedLogic.GetFeedAmount(GetFeedType(animalType), Now);
        if (available < 0)
            throw Refusal($"Illegal State: Feed amount is smaller than 0: {available}");

        CalculateFeedDistribution(animals, available);
        UpdateProductions(animals.FindAll(animal => animal.Cycles > 0), GetProductionType(animalType));
        Publish(new ZoneFeedDistributedEvent(animalType));
    }

    public void EnsureFeedable(Key animalType)
    {
        var good = GetProductionType(animalType);
        foreach (var animal in GetAnimalStates(animalType, Now))
        {
            if (Productions.GetProductionCount(animal.EntityId) < animal.MaxCapacity)
                Productions.GetUnlockedRecipe(animal.EntityId, good);
        }
    }

    /// <summary>Divides the feed in rounds. The order of equal animals is that of <see cref="List{T}.Sort()"/>, as on the server.</summary>
    private static void CalculateFeedDistribution(List<AnimalFeedState> animals, int available)
    {
        animals.Sort();
        while (available > 0 && animals.Exists(animal => animal.HasRoom))
        {
            for (var i = 0; i < animals.Count && available > 0; i++)
            {
                if (!animals[i].HasRoom)
                    continue;

                animals[i] = animals[i] with { ReservedFeed = animals[i].ReservedFeed + 1 };
                available--;
            }
        }
    }

    /// <summary>All queues are shortened before one is extended, because the refunded feed pays for the extensions.</summary>
    private void UpdateProductions(List<AnimalFeedState> animals, Key good)
    {
        if (animals.Find(animal => CountMissing(animal) > 0).EntityId is { IsValid: true } hungry)
            Productions.EnsureProducible(hungry, good, Math.Max(animals.Sum(CountMissing), 0), useHardCurrency: false);

        animals.ForEach(RemoveOverheadProductionCycles);
        animals.ForEach(animal => Queue.EnqueueAndPay(animal.EntityId, good, CountMissing(animal), useHardCurrency: false));
    }

    private void RemoveOverheadProductionCycles(AnimalFeedState animal)
    {
        var queued = Queue.GetQueuedProductions(Productions.GetAllProductions(animal.EntityId), Now, orderByTime: true);
        for (var i = queued.Count - 1; i >= animal.ReservedFeed; i--)
        {
            Productions.RefundProduction(queued[i]);
            Productions.RemoveProduction(queued[i]);
        }
    }

    /// <summary>The number of cycles that are missing. It is negative if more are queued than the animal's share.</summary>
    private int CountMissing(AnimalFeedState animal) => animal.ReservedFeed - CountQueued(animal.EntityId, Now);

    private int CountQueued(EntityId entityId, DateTime atTime) =>
        Queue.GetQueuedProductionAmount(Productions.GetAllProductions(entityId), atTime);

    private List<AnimalFeedState> GetAnimalStates(Key animalType, DateTime atTime) => GetAnimalsOfType(animalType).ConvertAll(id =>
    {
        var animal = _data.Get(id);
        var config = Design.Animal.Get(animalType);
        var isRunning = Queue.HasRunningProduction(id, atTime);
        return new AnimalFeedState(
            id,
            ActiveFeed: isRunning ? 1 : 0,
            FinishedFeed: GetFinishedProductionCount(id, atTime),
            MaxCapacity: animal.IsExhausted ? 0 : Math.Min(config.MaxGiftCounter - animal.GiftCounter, config.MaxStorage),
            TimeLeft: isRunning ? Queue.GetProductionEndTime(id, atTime) - atTime : TimeSpan.Zero);
    });

    /// <summary>An animal while feed is being divided. Idle animals come first, and then those whose cycle lasts longest.</summary>
    private readonly record struct AnimalFeedState(EntityId EntityId, int ActiveFeed, int FinishedFeed, int MaxCapacity, TimeSpan TimeLeft)
        : IComparable<AnimalFeedState>
    {
        public int ReservedFeed { get; init; }

        public int Cycles => ActiveFeed + FinishedFeed + ReservedFeed;

        public bool HasRoom => Cycles < MaxCapacity;

        public int CompareTo(AnimalFeedState other) =>
            ActiveFeed != other.ActiveFeed ? ActiveFeed.CompareTo(other.ActiveFeed) : other.TimeLeft.CompareTo(TimeLeft);
    }
}
