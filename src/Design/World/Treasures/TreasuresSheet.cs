namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key WoodenChest = NewKey(), SilverChest = NewKey(), GiftBox = NewKey();
    public static readonly Key LockedChest = NewKey(), ChestKey = NewKey(), SunkenChest = NewKey();
}

internal sealed class TreasuresSheet : ISheet
{
    private const string Oddments = "Oddments";

    public void Write()
    {
        Item(ChestKey, ZoneArchetype.Consumable, Special).Worth(200).Level(1).Unsellable();
        Treasure(WoodenChest, ZoneArchetype.TreasureChest, (3, 2), 40 * SoftCurrency, 10 * Energy, 1 * ChestKey);
        Treasure(SilverChest, ZoneArchetype.TreasureChest, (3, 2), 80 * SoftCurrency, 3 * HardCurrency);
        WithOddments(Treasure(GiftBox, ZoneArchetype.GiftableTreasure, (2, 2), 25 * SoftCurrency), count: 1);
        WithOddments(Treasure(LockedChest, ZoneArchetype.LockableTreasure, (3, 2), 120 * SoftCurrency, 5 * HardCurrency), count: 2)
            .With(new ZoneLockableTreasureConfig { RequiredKeys = [1 * ChestKey] });
        Thing(SunkenChest, ZoneArchetype.BuildableTreasure, (5, 5)).Height(2.6f)
            .BuiltInSteps(10 * CharacterXp, [3 * WoodLogs], [2 * Plank, 2 * Stones])
            .With(new ZoneOneTimeRewardConfig { Rewards = [250 * SoftCurrency, 4 * HardCurrency, 25 * Energy] });
        Declare(ImpostorBuilding, ZoneArchetype.ImpostorTreasure).With(FootprintOf(ImpostorBuilding, (1, 1)));
        Add(Table(Oddments, (10 * Energy, 4), (10 * MergeTwoEnergy, 3), (2 * Fertilizer, 2), (1 * Hourglass, 1)));
    }

    private static KeyDraft Treasure(Key key, ZoneArchetype archetype, (int X, int Y) size, params ZoneIntData[] loot) =>
        Thing(key, archetype, size).In(Group.Hint).With(LootOf(key, energy: 0, loot)).Height(1.1f);

    private static KeyDraft WithOddments(KeyDraft treasure, int count) => treasure
        .Change((ZoneCollectableLootConfig x) => x with { LootTableId = Oddments })
        .With(new ZoneRandomRewardRollCountConfig { RewardRollCount = count, PickUniqueFromLootTable = true });
}
