/*
 * Builds one card per villager from the Friends table. Write sets the shared level limits, then
 * for each row adds a loot table, the villager's type and its configs. Levels turns two price
 * arrays into separate tracks: friendship levels pay energy, and shard levels pay what RewardsOf
 * lists. RewardsOf also declares the boosts it hands out, under names built from the target or
 * villager and the level.
 */
namespace Pallmere.Design;

public static partial class NewKeys
{
    public static Key ShardOf(Key villager) => NewKey($"{villager}_Shard");

    public static Key BuddyBoostOf(Key villager, int level) => NewKey($"{villager}_Buddy{level}");
}

/// <summary>Defines the villagers' cards, with the costs and benefits of their levels.</summary>
internal sealed class FriendsSheet : ISheet
{
    /// <summary>
    /// Boosts for a target multiply this by the level, while the buddy boost of each level uses it
    /// as it is.
    /// </summary>
    private const int PercentPerLevel = 5;

    /// <summary>
    /// Index 0 is the price of level 1. The length of this array sets both maximum levels, so
    /// FriendshipPerLevel must have as many entries.
    /// </summary>
    private static readonly int[] ShardsPerLevel = [2, 4, 8, 14, 22];
    private static readonly int[] FriendshipPerLevel = [20, 40, 80, 140, 220];

    /// <summary>
    /// The position of a row becomes the card's priority, from 0 for Wilma to 7 for Bea. Helps must
    /// not be empty, because its first entry becomes the BuildingType.
    /// </summary>
    private static readonly Friend[] Friends =
    [
        new(Wilma, NpcGachaCommon, RiftTheme_Air, [FeedMill], Finds: [Wheat, Peas, ChickenFeed]),
        new(Anton, NpcGachaCommon, RiftTheme_Wood, [Sawmill], Finds: [WoodLogs, DryTwigs, Plank]),
        new(Odile, NpcGachaCommon, RiftTheme_Fire, [Bakery], Finds: [Wheat, Eggs, Bread]),
        new(Jory, NpcGachaRare, RiftTheme_Water, [Dairy, Cow], Finds: [Milk, Cream, HayBale]),
        new(Nesta, NpcGachaRare, RiftTheme_Earth, [Mason], Finds: [Stones, Clay, Bricks]),
        new(Ferris, NpcGachaEpic, RiftTheme_Wood, [FarmPlot], Finds: [Corn, Water, Fertilizer]),
        new(Ilo, NpcGachaEpic, RiftTheme_Metal, [GlassBlower], Finds: [Sand, Glass, Hourglass]),
        new(Bea, NpcGachaLegendary, RiftTheme_Water, [Loom, SweetShop], Finds: [Wool, Yarn, DryIce]),
    ];

    public void Write()
    {
        var levels = ShardsPerLevel.Length;
        Set(new ZoneFriendshipConfig { MaxLevel = levels, MaxTitleLevel = levels, EnergyPerFriendshipPoint = 5 });
        Declare(FriendshipPoints, ZoneArchetype.IconType);

        foreach (var (priority, friend) in Friends.Index())
            Write(friend, priority);
    }

    private static void Write(Friend friend, int priority)
    {
        var villager = friend.Villager;
        var finds = $"{friend.Villager}_Finds";
        Add(Table(finds, [.. friend.Finds.Select(good => (2 * good, 1))]));
        Thing(villager, ZoneArchetype.AdventureNpcType, size: (1, 1)).In(Group.NPC).Height(1.8f)
            .With(new ZoneNpcConfig { BuildingType = friend.Helps[0] })
            .With(new ZoneAdventureNpcConfig { TreasureChestExtraLootTableId = finds, Priority = priority })
            .With(new ZoneLevelConfigs { levelDefinitions = Levels(FriendshipPerLevel, static level => [10 * level * Energy]) })
            .With(new ZoneNpcGachaConfig
            {
                ShardType = Declare(ShardOf(villager), ZoneArchetype.NpcGachaShard),
                RarityType = friend.Rarity,
                Theme = friend.Element,
                LevelDefinitions = Levels(ShardsPerLevel, level => RewardsOf(friend, level)),
            });
    }

    /// <summary>
    /// The list is built at once, so rewards runs exactly once per price. This matters for
    /// RewardsOf, which declares keys whenever it is called.
    /// </summary>
    private static List<ZoneLevelDefinition> Levels(int[] prices, Func<int, List<ZoneIntData>> rewards) =>
        [.. prices.Select(
            (price, i) => new ZoneLevelDefinition { Level = i + 1, XpNeededForNextLevel = price, LevelUpRewards = rewards(i + 1) })];

    /// <summary>
    /// For Jory at level 4 this gives 200 soft currency, speed boosts of 20 percent for Dairy and
    /// Cow, a refund boost for Dairy only, and a buddy boost of 5 percent.
    /// </summary>
    private static List<ZoneIntData> RewardsOf(Friend friend, int level) =>
    [
        50 * level * SoftCurrency,
        .. friend.Helps.SelectMany(target => BoostsOf(target, level)).Select(boost => 1 * boost),
        1 * Declare(BuddyBoostOf(friend.Villager, level), ZoneArchetype.BuddyDropBoost, Group.Booster)
            .With(new ZoneBuddyDropBoostConfig { BuddyType = friend.Villager, Percent = PercentPerLevel }).Key,
    ];

    /// <summary>
    /// Returns the boosts of a character. Every level makes work faster, and levels 3 to 5 also add a chance of extra goods or saved
    /// materials.
    /// </summary>
    private static IEnumerable<Key> BoostsOf(Key target, int level)
    {
        var percent = PercentPerLevel * level;
        yield return Boost("Speed", ZoneArchetype.ProcessSpeedBoost)
            .With(new ZoneProcessSpeedBoostConfig { TargetType = target, Percent = percent });

        // Level 3 gives a 15 percent chance and level 5 a 25 percent chance. Level 4 gives a 20
        // percent chance of a refund instead, except for Cow, which then gets only the speed
        // boost.
        if (level is 3 or 5)
        {
            yield return Boost("Amount", ZoneArchetype.ProductionAmountBoost)
                .With(new ZoneProductionAmountBoostConfig { TargetZoneType = target, Percent = 100, ChancePercentage = percent });
        }
        else if (level == 4 && target != Cow)
        {
            yield return Boost("Refund", ZoneArchetype.ProductionAdditionalResourceBoosts)
                .With(new ZoneProductionAdditionalResourceBoostsConfig { TargetZoneType = target, ChancePercentage = percent });
        }

        // The name contains the target but not the villager, so these keys stay distinct only
        // while no two friends help the same target.
        KeyDraft Boost(string kind, ZoneArchetype archetype) =>
            Declare(NewKey($"{DesignIds.NameOf(target)}_{kind}{level}"), archetype, Group.NpcGachaBoost);
    }

    private sealed record Friend(Key Villager, Key Rarity, Key Element, Key[] Helps, Key[] Finds);
}
