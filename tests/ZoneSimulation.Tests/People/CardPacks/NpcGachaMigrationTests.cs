/*
 * Checks the migration that turns gifts and friendship levels into film, coins, card levels and
 * packs. The constructor adds the settings for gifts, wells and friendship; each test then fills
 * the player's old data, calls Migrate and reads the balances and the compensation records.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.People;

public class NpcGachaMigrationTests : Village
{
    public NpcGachaMigrationTests()
    {
        AllowInBarn(Key.Mug, Key.FriendshipFuel);
        Design.GiftConfig = [new() { GiftType = Key.Mug }];
        Design.AutoProductionConfigs = [new() { BuildingType = Key.AP_WaterWell }];
        Design.ZoneFriendshipConfig = new() { MaxTitleLevel = 10 };
    }

    [Fact]
    public void Gifts_in_the_reward_overview_are_made_up_for_but_not_taken_from_the_storage()
    {
        World.Player.StorageContent.Add(new(Key.Mug, 4));
        World.Player.RewardOverviewItems =
            [new() { ZoneType = Key.Mug, Amount = 3, RewardLevel = 1 }, new() { ZoneType = Key.NpcCabin, Amount = 1 }];

        Migrate();

        // The 4 mugs in storage and the 3 in the overview are recorded together. Only 4 could be
        // taken from the storage, so the other 3 must not be charged to it.
        Assert.Equal([new(Key.Mug, 7)], Assert.Single(World.Player.Compensations!).RemovedResources);
        Assert.Equal((0, 300, 5100), (Owned(Key.Mug), Owned(Key.NpcGachaFilm), Owned(Key.SoftCurrency)));
        Assert.Equal((Key)2021298233, Assert.Single(World.Player.RewardOverviewItems).ZoneType);
    }

    /// <summary>
    /// The card level stops at 9 while the packs keep growing. Levels 5 and 9 lie above the three
    /// that Village defines, so the migration can't reach them by level-up actions, which are
    /// refused after the third.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(5, 5, 0)]
    [InlineData(15, 9, 7)]
    [InlineData(25, 9, 11)]
    public void Friendship_becomes_a_card_level_and_packs(int friendship, int cardLevel, int packs)
    {
        World.Player.LevelData.Add(new() { ZoneType = Inventor, Level = friendship });

        Migrate();

        Assert.Equal(cardLevel, Zone.NpcGachaNpcLogic.GetNpcLevel(Inventor));
        // There may be no compensation at all, which counts as 0 packs.
        Assert.Equal(packs, World.Player.Compensations?.SelectMany(record => record.CompensatedResources).Sum(item => item.Value) ?? 0);
    }

    private void Migrate() => Do(zone => NpcGachaMigrationUtils.PerformNpcGachaMigration(zone, Now));
}
