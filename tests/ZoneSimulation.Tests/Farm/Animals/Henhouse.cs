using Modules.ZoneSimulation.Actions.Animals;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Farm;

/// <summary>
/// The base class of tests with hens. A slot makes 3 feed from 2 wheat. A hen needs 600 seconds for an egg, stores 3 eggs, and has a gift
/// after 4. Her boost doubles the eggs for an hour.
/// </summary>
public abstract class Henhouse : Farmstead
{
    protected const Key Feed = Key.ChickenFood1Portion;

    /// <summary>The feeding slots in the order of their indexes, which isn't the order in which they are placed.</summary>
    protected static readonly EntityId[] Slots = [new(903), new(901), new(902)];

    protected Henhouse()
    {
        Design.FeedingSlotConfigs =
            [.. Slots.Select((id, index) => new ZoneFeedingSlotConfig { EntityId = id, SlotIndex = index }).Reverse()];
        World.Config.Stages[0].ZoneTypeConfigs.AddRange(
            Slots.OrderBy(id => id.Key).Select(id => new ZoneTypeConfig { EntityId = id, ZoneType = Key.ChickensFeedingSlot }));
        Design.ProductionAmountBoostConfig = [new() { ZoneType = Key.AnimalProductionBoost, Duration = 3600, Percent = 100 }];
        Design.Pricing = [new() { ZoneType = Key.Chicken, Prices = [Price(30), Price(60)] }];
        World.Player.PurchaseHistory.Add(new() { ZoneType = Key.Chicken, Count = 1 });
    }

    protected void PlaceSlots() => Array.ForEach(Slots, _ => Place(Key.ChickensFeedingSlot));

    protected ZoneAnimalInfo InfoOf(EntityId hen) => Zone.AnimalLogic.GetInfo(hen, Now);

    protected static ZoneFeedAnimalAction Fill(EntityId slot) => new() { Id = slot, AnimalFeed = Feed };

    protected static ZoneFeedAnimalAction FillAll(bool gems = false) =>
        new() { Id = default, AnimalFeed = Feed, FillAllSlots = true, UseHardCurrency = gems };

    private static ZonePriceInfo Price(int coins) => new() { Costs = [new(Key.SoftCurrency, coins)] };
}
