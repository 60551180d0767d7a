/*
 * Declares the troughs, the animals and the scenery around them, and links them by recipes. Trough
 * makes the recipe from feed to portions, and Animal makes the one from a portion to a good, so
 * the portion key passed to both has to be the same. Prices, gifts and boost costs follow from the
 * level at which an animal first appears.
 */
namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key Mash = NewKey();
    public static readonly Key SheepFood1Portion = NewKey(), PigFood1Portion = NewKey();
    public static readonly Key CowsFeedingSlot = NewKey(), SheepFeedingSlot = NewKey(), PigsFeedingSlot = NewKey();
    public static readonly Key ChickenCoop = NewKey(), Cowshed = NewKey(), SheepShed = NewKey(), Pigsty = NewKey(), PenFence = NewKey();
}

/// <summary>The mill produces feed, a trough divides it into portions, and an animal produces one of its goods from each portion.</summary>
internal sealed class AnimalsSheet : ISheet
{
    /// <summary>
    /// One feed gives three portions and so three goods: a HayBale becomes three portions for cows
    /// and then three Milk.
    /// </summary>
    private const int PortionsPerFeed = 3;
    /// <summary>
    /// At three goods per feed, 15 goods take five feeds.
    /// </summary>
    private const int GoodsUntilGift = 15;

    public void Write()
    {
        // The level of a trough equals the first level in its animal's list below: 2, 6, 11 and
        // 17. Change them together, or one is available without the other.
        Trough(ChickensFeedingSlot, size: (2, 2), ChickenFeed, ChickenFood1Portion, level: 2);
        Trough(CowsFeedingSlot, size: (4, 2), HayBale, CowFood1Portion, level: 6);
        Trough(SheepFeedingSlot, size: (4, 2), HayBale, SheepFood1Portion, level: 11);
        Trough(PigsFeedingSlot, size: (4, 2), Mash, PigFood1Portion, level: 17);

        Animal(Chicken, ChickensFeedingSlot, ChickenFood1Portion, Eggs, minutes: 1, given: 2, levels: [2, 2, 3, 5, 8, 12, 21, 24]).Height(0.6f);
        Animal(Cow, CowsFeedingSlot, CowFood1Portion, Milk, minutes: 5, given: 0, levels: [6, 6, 8, 12, 21, 25]).Height(1.5f);
        Animal(Sheep, SheepFeedingSlot, SheepFood1Portion, Wool, minutes: 10, given: 0, levels: [11, 11, 13, 16, 22, 26]).Height(1);
        Animal(Pig, PigsFeedingSlot, PigFood1Portion, Truffles, minutes: 20, given: 0, levels: [17, 17, 19, 22, 27]).Height(0.9f);
        Declare(AnimalProductionBoost, ZoneArchetype.ProductionAmountBoost)
            .With(new ZoneProductionAmountBoostConfig { Percent = 100, ChancePercentage = 100 });

        // The cast gives the list a type, since a collection expression has none of its own to
        // loop over.
        foreach (var point in (Key[])[ChickenSpawnPoint, CowSpawnPoint, SheepSpawnPoint, PigSpawnPoint])
            Thing(point, ZoneArchetype.SpawnPoint, size: (1, 1));
        Thing(ChickenCoop, ZoneArchetype.Scenery, size: (6, 6));
        Thing(Cowshed, ZoneArchetype.Scenery, size: (8, 6));
        Thing(SheepShed, ZoneArchetype.Scenery, size: (7, 5));
        Thing(Pigsty, ZoneArchetype.Scenery, size: (6, 6));
        Thing(PenFence, ZoneArchetype.Scenery, size: (4, 1)).Height(0.8f);
    }

    private static void Trough(Key trough, (int X, int Y) size, Key feed, Key portion, int level)
    {
        Building(trough, ZoneArchetype.FeedingSlot, size, Economy.AnimalPrice(level), level).NotForSale().With(FootprintOf(trough, size));
        // Dividing the feed takes no time, so the waiting happens at the animal.
        Recipe(portion, at: trough, seconds: 0, 1 * feed).Yields(PortionsPerFeed).In(Group.AnimalFeed);
    }

    /// <summary>
    /// Declares an animal. It covers no cell, because it is bought for a spawn point. Its good has no level, because the first hens lay
    /// eggs before the level of the hens.
    /// </summary>
    private static KeyDraft Animal(Key animal, Key trough, Key portion, Key good, int minutes, int given, int[] levels)
    {
        // The first level sets the price of the animal, so the list must not be empty and should
        // start with the lowest level.
        var price = Economy.AnimalPrice(levels[0]);
        Recipe(good, at: animal, minutes * 60, 1 * portion);
        // The halves are whole numbers, rounded down. For sheep, at level 11, a boost costs 2 + 5
        // = 7, a boost with revival 4 + 5 = 9, and the gift contains 3 * 11 = 33 CharacterXp along
        // with the price of the animal in SoftCurrency.
        return Building(animal, ZoneArchetype.Animals, size: (0, 0), price, levels[0]).In(Group.DomesticAnimals)
            .With(FootprintOf(animal, (0, 0)))
            .Several(price, given, levels)
            .With(new ZoneAnimalConfig
            {
                FeedingArea = trough,
                Feed = portion,
                MaxStorage = PipelineZoneStateSharedCode.InitialAnimalProductionCycles,
                MaxGiftCounter = GoodsUntilGift,
                GiftReward = [price * SoftCurrency, 3 * levels[0] * CharacterXp],
                BoostCosts = 2 + levels[0] / 2,
                BoostAndReviveCosts = 4 + levels[0] / 2,
            });
    }
}
