namespace Pallmere.Design;

/// <summary>
/// Defines the chests that the carrier loses on the lanes of the farm, where nothing can be built. Their places are far apart, because the
/// bubble of a chest would hide another one behind it.
/// </summary>
internal sealed class ChestEncountersSheet : ISheet
{
    private static readonly (int X, int Y)[] Places = [(42, 76), (43, 51), (67, 55), (74, 48)];

    public void Write()
    {
        Thing(LT_ChestNormal_ChestIncident2023, ZoneArchetype.ChestEncounter, (3, 2)).Height(1.1f);
        Thing(LT_ChestEpic_ChestIncident2023, ZoneArchetype.ChestEncounter, (3, 2)).Height(1.1f);
        Set(new ZoneChestEncounterConfig
        {
            NormalChestItemRequirement = 1 * ChestKey,
            NormalChestHardCurrencyRequirement = 10,
            NormalChestSpawnCooldown = 20,
            NormalChestRewards = Groups(
                [150 * SoftCurrency, 25 * Energy, 2 * Fertilizer],
                [150 * SoftCurrency, 25 * MergeTwoEnergy, 1 * Hourglass],
                [200 * SoftCurrency, 1 * DynamiteRegular, 1 * DryIce]),
            EpicChestItemRequirement = 1 * ChestKey,
            EpicChestHardCurrencyRequirement = 20,
            EpicChestSpawnCooldown = 68,
            EpicChestRewards = Groups(
                [400 * SoftCurrency, 50 * Energy, 2 * DynamiteRegular, 1 * Coupon],
                [400 * SoftCurrency, 50 * MergeTwoEnergy, 3 * Hourglass, 1 * Whistle]),
            NormalChestSpawnsRequiredBeforeEpic = 3,
            SpawnedChestCountLimit = 2,
            SpawnPointEntityIds = [.. Places.Select((place, i) => StageNamed("Home").Marker($"Stray chest {i + 1}", place.X, place.Y))],
            BoatKeyRewardCooldown = 20,
            ShopOfferIdContainingKeys = "12",
            MinChestRotation = 10,
            MaxChestRotation = 70,
        });
    }

    private static List<RewardList> Groups(params List<ZoneIntData>[] groups) => [.. groups.Select(x => new RewardList { Rewards = x })];
}
