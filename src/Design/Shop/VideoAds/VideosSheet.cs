namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key CompostDrum = NewKey();
}

/// <summary>
/// Defines the five places where the player gets rewards for videos. All videos of a day are worth about two full bars of energy, and
/// nothing in the game requires them.
/// </summary>
internal sealed class VideosSheet : ISheet
{
    private const int Level = 11;
    private const int Minutes = 60;

    private static readonly Key[] Compostable = [DryTwigs, Wheat, Peas, Corn, Sugarcane, Tomatoes, Pumpkin];

    public void Write()
    {
        var home = StageNamed("Home");
        Thing(Key.VideoAdBalloon, ZoneArchetype.ServiceBuilding, size: (3, 3)).Height(4);
        Service(Key.PotionWagon, size: (6, 4)).Level(Level).Height(2.9f);
        home.Put(Placed(Key.PotionWagon, "PotionWagon", id: EntityIdConstants.PotionWagon), 72, 9);

        // Only objects on the map have an id that a placement can use, so the tea kitchen can't offer videos.
        Building(CompostDrum, ZoneArchetype.ConversionBuilding, size: (4, 4), price: 1, Level).NotForSale().Height(2);
        Derive(() => Add(new ZoneConversionBuildingConfig
        {
            ZoneType = CompostDrum,
            SourceResources = [.. Compostable.Select(item => Economy.ValueOf(item) * item)],
            TargetResource = 1 * Fertilizer,
            CooldownDuration = 240 * Minutes,
            CooldownSkipItem = DryIce,
            CooldownSkipItemAmount = 1,
        }));
        var drum = home.Put(Placed(CompostDrum, "CompostDrum"), 30, 1);

        Placement("Balloon", Entity("Videos/Balloon", EntityIdConstants.VideoAdBalloon), pause: 30 * Minutes,
            [120 * SoftCurrency, 10 * Energy], [1 * Hourglass, 10 * MergeTwoEnergy], [160 * SoftCurrency, 1 * HardCurrency]);
        Placement("Wagon", EntityIdConstants.PotionWagon, pause: 0, [10 * Energy], [15 * MergeTwoEnergy], [20 * Energy],
            [2 * HardCurrency]);
        Placement("Alarm", Entity("Videos/Alarm", EntityIdConstants.VideoAdEnergyAlarm), pause: 20 * Minutes, [15 * Energy], [15 * Energy],
            [15 * Energy]);
        Placement("Order", IdOf("Home/Orderboard"), pause: 60 * Minutes, [100 * SoftCurrency, 10 * CharacterXp],
            [140 * SoftCurrency, 15 * CharacterXp]);
        Placement("Drum", drum, pause: 120 * Minutes, [1 * Fertilizer], [1 * Fertilizer]);
    }

    /// <summary>Declares a place. It offers one video a day for each reward, in the order of the rewards.</summary>
    private static void Placement(string name, EntityId id, int pause, params ZoneIntData[][] rewards)
    {
        AddToEntity(new ZoneVideoAdConfig
        {
            EntityId = id,
            AdCapPerCycle = rewards.Length,
            AdCycleDurationInHours = 24,
            AdCooldownInSeconds = pause,
            CycleProcessId = new(NewId($"Videos/{name} cycle").Key),
            CooldownProcessId = new(NewId($"Videos/{name} pause").Key),
        });
        AddToEntity(new ZoneVideoAdRewardsConfig
        {
            AdPlacementId = id, CycleRewards = [.. rewards.Select(reward => new VideoAdCycleRewards { Rewards = [.. reward] })],
        });
    }
}
