/*
 * Runs the spawn and open actions for encounter chests against a small farm world. The constructor
 * switches the feature on and sets up three spawn points, prices and rewards; each test then
 * executes actions and reads the chests back from the zone.
 */
using Modules.ZoneSimulation.Actions.ChestEncounter;
using Pallmere.ZoneSimulation.Tests.Farm;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.ChestEncounters;

public class ChestEncounterTests : Farmstead
{
    private const Key ChestKey = Key.IT_NormalKey_ChestIncident2023;

    private static readonly ZoneChestEncounterSpawnChestAction Spawn = new();

    public ChestEncounterTests()
    {
        World.FeatureFlags["CHEST_ENCOUNTER"] = true;
        AllowInBarn(ChestKey);
        List<EntityId> points = [new(501), new(502), new(503)];
        // X is the id minus 500, so entities 501 to 503 mark the cells (1, 7) to (3, 7).
        World.Config.Stages[0].StageMarkers.AddRange(
            points.Select(id => new ZoneMarkerConfig { Entity = id, StageId = EntityIdConstants.HomeStage, X = id.Key - 500, Y = 7 }));
        Design.ZoneChestEncounterConfig = new()
        {
            SpawnPointEntityIds = points,
            SpawnedChestCountLimit = 8,
            NormalChestSpawnsRequiredBeforeEpic = 1,
            NormalChestSpawnCooldown = 1,
            EpicChestSpawnCooldown = 24,
            NormalChestItemRequirement = new(ChestKey, 1),
            EpicChestItemRequirement = new(ChestKey, 3),
            NormalChestHardCurrencyRequirement = 6,
            EpicChestHardCurrencyRequirement = 11,
            NormalChestRewards = [new() { Rewards = [Coins(5)] }],
            EpicChestRewards = [new() { Rewards = [Coins(50), Ungrantable] }],
        };
    }

    private IReadOnlyList<SpawnedChest> Chests => Zone.ChestEncounterLogic.GetSpawnedChests()!;

    /// <summary>
    /// One normal chest is enough to allow an epic one, so the second spawn succeeds at once. The
    /// third is normal again and must wait until 3600. The fourth is refused although the limit is
    /// 8, because all three points are taken.
    /// </summary>
    [Fact]
    public void Chests_take_free_points_and_an_epic_one_does_not_wait_for_the_normal_cooldown()
    {
        World.Execute(Spawn);
        World.Execute(Spawn);
        WaitUntil(3599);
        World.Refuses(Spawn, "Chest Encounter - Normal Chest cooldown not ready");
        WaitUntil(3600);
        World.Execute(Spawn);

        Assert.Equal([ChestRarity.Normal, ChestRarity.Epic, ChestRarity.Normal], Chests.Select(chest => chest.Rarity));
        Assert.Equal([0, 1, 2], Chests.Select(chest => chest.SpawnPoint).Order());
        Assert.Equal(new Cell(2, 7), Zone.LocationLogic.GetCellFromEntity(new(502)));
        World.Refuses(Spawn, "Chest Encounter - Spawn limit reached");
    }

    /// <summary>
    /// Gems cost 6 of the 10 at hand and leave the key; a key leaves the gems. Either way the
    /// reward of 5 raises the coins from 100 to 105.
    /// </summary>
    [Theory]
    [InlineData(true, 0, 10)]
    [InlineData(false, 1, 4)]
    public void A_chest_opens_once_with_a_key_or_with_gems(bool withKey, int keysLeft, int gemsLeft)
    {
        Give(ChestKey, 1);
        World.Execute(Spawn);
        var open = Open(Chests[0], withKey);

        World.Execute(open);

        Assert.Equal((keysLeft, gemsLeft, 105), (Owned(ChestKey), Owned(Key.HardCurrency), Owned(Key.SoftCurrency)));
        Assert.False(Zone.ZoneTypeLogic.TryGet(new(501 + open.SpawnPointIndex), out _));
        World.Refuses(open, "Chest Encounter - Can not open chest, chest does not exist");
    }

    /// <summary>
    /// Chests[1] is the epic chest, at 3 keys or 11 gems, one gem more than the player has. Even 3
    /// keys fail, because one of its rewards can't be granted. Chests is read anew for each
    /// attempt, so the chest must have survived the refusal before it.
    /// </summary>
    [Fact]
    public void A_chest_that_cannot_be_opened_stays()
    {
        World.Execute(Spawn);
        World.Execute(Spawn);
        World.Refuses(Open(Chests[1], withKey: true), "Chest Encounter - Can not open chest, no key available");
        World.Refuses(Open(Chests[1], withKey: false), "Chest Encounter - Can not open chest, not enough currency");
        Give(ChestKey, 3);
        World.Refuses(Open(Chests[1], withKey: true), NotGrantable);

        World.FeatureFlags.Clear();
        World.Refuses(Spawn, "Chest Encounter - Spawn Chest - FF not enabled");
    }

    private static ZoneChestEncounterOpenChestAction Open(SpawnedChest chest, bool withKey) =>
        new() { SpawnPointIndex = chest.SpawnPoint, OpenWithKey = withKey };
}
