/*
 * Checks how card packs are paid for and opened, which shards they bring, and how pity and
 * featured offers change that. Most tests execute an open action on the village's world and
 * compare the pair in Shards, which holds the inventor's count first. A pack draws three cards
 * from the seed in its action, so the results can be repeated. SetPity links a pity setting to the
 * packs and has to run before a pack is opened.
 */
using Modules.ZoneSimulation.Actions.Friendship;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.People;

public class CardPackTests : Village
{
    private const Key Daily = Key.NpcGachaPackDailyFree, Premium = Key.NpcGachaPackPremium, Tutorial = Key.NpcGachaTutorialPack;
    private const Key ShardPity = (Key)270_010;

    private IZoneNpcGachaLogic Cards => Zone.NpcGachaLogic;

    private (int Inventor, int Anila) Shards => (Owned(Key.InventorNPCShard), Owned(Key.AnilaNPCShard));

    [Fact]
    public void A_pack_costs_its_price_the_day_or_itself()
    {
        var opened = CountForQuest(Key.QuestActionOpenGachaPack);
        Give(Tutorial, 1);
        // While the player owns a tutorial pack it is the only one listed; the others appear once
        // it is opened.
        Assert.Equal([new(Tutorial, 1)], Cards.FindAvailablePacks(Now));

        Array.ForEach([Tutorial, Premium, Daily], pack => World.Execute(Open(pack)));

        // Three packs of three cards make 9 shards, and the premium pack takes 6 of the 10 gems.
        Assert.Equal((9, 4, 3), (Shards.Inventor + Shards.Anila, Owned(Key.HardCurrency), opened()));
        Assert.Equal([Premium, Key.NpcGachaPackFilm], Cards.FindAvailablePacks(Now).Select(pack => pack.ZoneType));
        World.Refuses(Open(Tutorial), "Could not remove packs of type NpcGachaTutorialPack, since the player has none");
        World.Refuses(Open(Premium), "Not enough HardCurrency, current Amount: 4, requested: 6");
        World.Refuses(Open(Daily), "No daily free pack available");
        // The free pack is back at midnight, not 24 hours after the last one.
        World.Execute(Open(Daily) with { ExecutionTime = Now.Date.AddDays(1) });
    }

    [Fact]
    public void The_seed_alone_decides_the_cards()
    {
        var stream = Zone.RandomLogic.GetInternalState();
        var seeded = new ZoneRandomNumberGenerator();
        seeded.Seed(77);
        // Each card is one draw of 0 for the inventor or 1 for Anila, so the sum is Anila's share
        // of the three.
        var anila = seeded.Next(0, 2) + seeded.Next(0, 2) + seeded.Next(0, 2);

        World.Execute(Open(Daily, seed: 77));

        Assert.Equal((3 - anila, anila), Shards);
        // The zone's own random stream must not move, or opening a pack would change later random
        // results.
        Assert.Equal(stream, Zone.RandomLogic.GetInternalState());
    }

    /// <summary>
    /// With a threshold of 2, two misses raise the counter to 2 and the third card is the hit that
    /// resets it to 0. With 1, the second card hits and the third is a miss again, which leaves 1.
    /// Misses avoid the shard held by pity, so both ways end at two to one. The locked row shows
    /// that pity brings a locked shard too.
    /// </summary>
    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 2)]
    [InlineData(false, 1)]
    public void Pity_brings_its_shard_when_it_is_due_and_only_then(bool isLocked, int misses)
    {
        if (isLocked)
            Lock(Key.AnilaNPCShard);

        SetPity(new() { RewardTypes = [Key.AnilaNPCShard], HardPityThreshold = misses });

        World.Execute(Open(Daily));

        Assert.Equal((2, 1), Shards);
        Assert.Equal(2 - misses, Zone.PitySystemLogic.GetPityCounter(ShardPity, Key.AnilaNPCShard));
    }

    /// <summary>
    /// Three cards stay below the threshold of 9, so all of them are misses. Pity holds both shards
    /// here, so a miss can't avoid them and takes an unlocked one, if there is one.
    /// </summary>
    [Theory]
    [InlineData(false, 3)]
    [InlineData(true, 0)]
    public void A_miss_gives_any_unlocked_shard_when_pity_holds_them_all_and_else_nothing(bool areLocked, int shards)
    {
        if (areLocked)
            Array.ForEach([Key.InventorNPCShard, Key.AnilaNPCShard], Lock);

        SetPity(new() { RewardTypes = [Key.AnilaNPCShard, Key.InventorNPCShard], HardPityThreshold = 9 });

        World.Execute(Open(Daily));

        Assert.Equal(shards, Shards.Inventor + Shards.Anila);
    }

    [Fact]
    public void A_shard_that_is_both_drawn_and_packed_is_summed()
    {
        // With Anila locked, all three draws go to the inventor, and the two packed shards make it
        // 5.
        Lock(Key.AnilaNPCShard);
        // Index 0 is the premium pack because Village adds it first; changing that order would
        // break this test.
        var loot = Design.CollectableLootConfig[0];
        Design.CollectableLootConfig[0] = loot with { Loot = [.. loot.Loot, new() { Resource = Key.InventorNPCShard, DefaultValue = 2 }] };

        World.Execute(Open(Premium));

        Assert.Equal((5, 0), Shards);
    }

    /// <summary>
    /// Up to 10 misses the chance is the rate of 5. Each further miss adds rate times factor, 10,
    /// so 11 gives 15 and 15 gives 55. At the hard threshold of 16 it jumps to 100.
    /// </summary>
    [Theory]
    [InlineData(10, 5)]
    [InlineData(11, 15)]
    [InlineData(15, 55)]
    [InlineData(16, 100)]
    public void The_chance_grows_past_the_soft_threshold_and_a_hit_takes_a_second_draw(int misses, int chance)
    {
        var setting = new ZonePitySetting
        {
            RewardTypes = [Key.AnilaNPCShard], SoftPityRate = 5, SoftPityThreshold = 10, SoftPityFactor = 2, HardPityThreshold = 16,
        };
        SetPity(setting);
        Do(zone => zone.PitySystemLogic.IncreasePityCounter(ShardPity, Key.AnilaNPCShard, misses));
        var random = new ZoneRandomNumberGenerator();
        // The twin repeats the expected draws: one for the chance in each round, and one more
        // after a hit. Without that second draw the two streams would drift apart. The chance
        // stays the same for 500 rounds, so asking for loot must not change the counter.
        var twin = new ZoneRandomNumberGenerator();
        random.Seed(3);
        twin.Seed(3);

        for (var i = 0; i < 500; i++)
        {
            var isHit = Zone.PitySystemLogic.TryGetPityLoot(ShardPity, [setting], random, out _);
            Assert.Equal(twin.Next(0, 100) < chance, isHit);
            if (isHit)
                twin.Next();
        }
    }

    [Fact]
    public void The_shelf_is_new_until_it_is_seen()
    {
        World.Execute(new ZoneNpcGachaMarkPacksAsSeenAction());
        Assert.False(Cards.IsNewGachaPackAvailableForOpening(Now, out _));

        Give(Tutorial, 2);
        Assert.Equal((true, 3), (Cards.IsNewGachaPackAvailableForOpening(Now, out var packs), packs));
    }

    [Fact]
    public void Featured_packs_are_sold_while_their_offer_runs()
    {
        // Two packs at 4 gems leave 2 of the 10. The offer's end is exclusive, so exactly two days
        // later nothing is for sale.
        Design.ZoneFeaturedGachaPacksConfig = new()
        {
            PremiumPrice = 4,
                FeaturedPacks = [new() { FeaturedPacks = [Tutorial], OfferStartingTime = Now.Ticks, OfferDurationInDays = 2 }],
        };
        var buy = new ZoneBuyFeaturedGachaPackAction { PackType = Tutorial, Amount = 2 };
        Assert.True(Zone.FeaturedGachaPackLogic.HasUnseenFeaturedGachaPackOffer(Now));
        World.Execute(new ZoneMarkFeaturedGachaPackOfferSeenAction());
        Assert.False(Zone.FeaturedGachaPackLogic.HasUnseenFeaturedGachaPackOffer(Now));

        World.Execute(buy);

        Assert.Equal((2, 2), (Owned(Tutorial), Owned(Key.HardCurrency)));
        World.Refuses(buy with { Amount = 0 }, "Cannot buy 0 packs");
        World.Refuses(buy with { PackType = Premium }, "GachaPack NpcGachaPackPremium is not featured");
        // 2^30 packs at 4 gems come to 2^32, which would wrap to 0 in an int and make them free.
        World.Refuses(buy with { Amount = 1 << 30 }, "int overflow for hc price of 1073741824x NpcGachaTutorialPack");
        World.Refuses(buy with { ExecutionTime = Now.AddDays(2) }, "No featured GachaPacks available");
    }

    private void SetPity(ZonePitySetting setting)
    {
        Design.PityConfig = [new() { ZoneType = ShardPity, Pittys = [setting] }];
        // A pack finds its pity through ShardPityType, so the setting has no effect until the
        // packs are replaced by copies that carry the key.
        Design.NpcGachaPackConfig = Design.NpcGachaPackConfig.ConvertAll(pack => pack with { ShardPityType = ShardPity });
    }
}
