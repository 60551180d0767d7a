/*
 * Checks the characters' cards, friendship levels and packs against what their screens expect.
 * Most tests go through all records of the design and ask the simulation's rules for the derived
 * value. The last one opens packs in large numbers with a fixed seed and judges the guarantee and
 * the chances by the cards drawn.
 */
using Modules.ZoneSimulation.Utils;
using static Pallmere.Design.Cast;

namespace Pallmere.Design.Tests;

/// <summary>Tests what the screens of the characters require of the design.</summary>
public sealed class FriendsTests
{
    private readonly ExportedGame _game = new();

    private ZoneSimulation Rules => _game.Simulation;

    [Fact]
    public void Every_level_has_one_buddy_boost_and_no_reward_twice() =>
        Assert.All(_game.Design.NpcGachaConfig.SelectMany(card => card.LevelDefinitions), level =>
        {
            // Exactly one reward of a level may be a milestone, and its boost grows by 5 a level,
            // so level 3 must give 15.
            var milestone = Assert.Single(Rules.LevelLogic.GetMilestoneRewardsForLevel(level.LevelUpRewards)).ZoneType;
            Assert.Equal(5 * level.Level, Rules.BoostLogic.GetBuddyDropBoost(milestone));
            Assert.Distinct(level.LevelUpRewards.Select(reward => reward.ZoneType));
        });

    [Fact]
    public void Every_villager_finds_three_goods_and_is_thankful_at_each_level_of_friendship() => Assert.All(Villagers, villager =>
    {
        // The rules mark empty places with None, so only real goods are counted.
        Assert.Equal(3, Rules.NpcGachaNpcLogic.GetBuddyDropLoot(villager).Count(good => good != None));
        Assert.Equal(1, Rules.LevelLogic.GetLevel(villager));
        Assert.All(_game.Design.LevelConfig.Get(villager).levelDefinitions, level => Assert.NotEmpty(level.LevelUpRewards!));
    });

    [Fact]
    public void Every_pack_names_a_pity_and_every_rarity_has_a_shard()
    {
        Assert.DoesNotContain(_game.Design.NpcGachaPackConfig, pack => pack.RarityPityType == None);
        Assert.All(_game.Design.NpcGachaShardRarityConfig,
            rarity => Assert.NotEmpty(Rules.NpcGachaLogic.GetPossibleShardRewards(rarity.RarityType)));
    }

    [Fact]
    public void Forty_cards_always_hold_a_legendary_and_the_chances_are_near_those_shown()
    {
        var cards = new List<Key>();
        _game.Execute(new SetUpAction(game =>
        {
            var random = new ZoneRandomNumberGenerator();
            // The fixed seed makes the draws repeatable, so the limits below don't fail by chance.
            random.Seed(1);
            for (var pack = 0; pack < 2000; pack++)
            {
                // A result names a kind and a number. It is spread into single cards, because the
                // guarantee is about their sequence.
                cards.AddRange(game.RandomLootLogic.CollectLootWithSeed(NpcGachaPackPremium, random)
                    .SelectMany(won => Enumerable.Repeat(won.Key, won.Value)));
            }
        }));

        // The cards of a pack are sorted by kind, which can change the position of a card by two.
        Assert.All(cards.Chunk(42).SkipLast(1), run => Assert.Contains(NpcGachaLegendary, run));
        // Dividing by 60 gives percent of 6000 cards, which are 2000 packs of three. Between 600
        // and 1020 epic cards are accepted here.
        Assert.InRange(cards.Count(card => card == NpcGachaEpic) / 60f, 10, 17);
        Assert.InRange(cards.Count(card => card == NpcGachaRare) / 60f, 24, 29);
    }
}
