/*
 * Prepares the design shared by the tests about characters and their cards, on top of Farmstead.
 * The constructor defines cards, skills and packs; constructors of derived classes run afterwards
 * and can add to it. Tests then call SetLuck to change chances, Train to raise levels with just
 * enough shards, and LevelUp or Open to get the actions they execute. Several tests depend on the
 * numbers and on the order of the entries here.
 */
using Modules.ZoneSimulation.Actions.Friendship;
using Pallmere.ZoneSimulation.Tests.Farm;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.People;

/// <summary>
/// The base class of tests with two common characters, whose three levels cost 2, 3 and 4 shards. The inventor first makes baking faster,
/// then gives extra goods, and then makes baking even faster. Anila does all of it from the beginning and also saves materials. Every pack
/// contains three common cards.
/// </summary>
public abstract class Village : Farmstead
{
    protected const Key Inventor = Key.InventorNPC, Anila = Key.AnilaNPC;

    protected Village()
    {
        AllowInBarn(Key.NpcGachaFilm);
        Design.NpcGachaShardRarityConfig = [new() { RarityType = Key.NpcGachaCommon, FilmConversionValue = 5 }];
        Design.NpcGachaConfig =
        [
            Card(Inventor, Key.InventorNPCShard, [SampleTypes.QuickBaker], [SampleTypes.LuckyHand], [SampleTypes.QuickerBaker, Key.Plank]),
            Card(Anila, Key.AnilaNPCShard, [SampleTypes.QuickBaker, SampleTypes.LuckyHand, SampleTypes.ThriftyHand], [], []),
        ];
        Design.ProcessSpeedBoostConfig =
        [
            new() { ZoneType = SampleTypes.QuickBaker, TargetType = Key.Bakery, Percent = 100 },
            new() { ZoneType = SampleTypes.QuickerBaker, TargetType = Key.Bakery, Percent = 200 },
        ];
        // This has to come after the cards only in reading order; the chance of 100 makes luck
        // certain unless a test calls SetLuck again.
        SetLuck(Key.Bakery, chance: 100);
        // Only the premium pack has a price. The other two get the default value, as they are paid
        // for by the day or by owning the pack.
        AddPack(Key.NpcGachaPackPremium, price: new(Key.HardCurrency, 6));
        AddPack(Key.NpcGachaPackDailyFree);
        AddPack(Key.NpcGachaTutorialPack);
    }

    protected void SetLuck(Key building, int chance)
    {
        // The old entry is removed first, so a second call moves the skill to another building
        // instead of adding a target. The list for saved materials is replaced as a whole.
        Design.ProductionAmountBoostConfig.RemoveAll(boost => boost.ZoneType == SampleTypes.LuckyHand);
        Design.ProductionAmountBoostConfig.Add(
            new() { ZoneType = SampleTypes.LuckyHand, TargetZoneType = building, Percent = 100, ChancePercentage = chance });
        Design.ProductionAdditionalResourceBoostConfig =
            [new() { ZoneType = SampleTypes.ThriftyHand, TargetZoneType = building, ChancePercentage = chance }];
    }

    protected void Train(Key npc, int levels = 1)
    {
        for (var i = 0; i < levels; i++)
        {
            // Level 0 costs 2 shards, level 1 costs 3 and level 2 costs 4, so the present level
            // plus 2 is the exact price and none are left over. It is read anew in each round
            // because the level has risen. A fourth level does not exist and would be refused.
            Give(Zone.NpcGachaLogic.GetShardType(npc), Zone.NpcGachaNpcLogic.GetNpcLevel(npc) + 2);
            World.Execute(LevelUp(npc));
        }
    }

    protected static ZoneNpcGachaLevelUpAction LevelUp(Key npc) => new() { NpcTypeKey = npc };

    /// <summary>
    /// The seed is fixed by default, so a test that passes none gets the same draws in every run.
    /// </summary>
    protected static ZoneOpenNpcGachaPackAction Open(Key pack, ulong seed = 1) => new() { PackType = pack, Seed = seed };

    private void AddPack(Key pack, ZoneIntData price = default)
    {
        Design.NpcGachaPackConfig.Add(new() { ZoneType = pack, Price = price });
        // The loot names a rarity instead of a shard; the actual shards are drawn when the pack is
        // opened.
        Design.CollectableLootConfig.Add(
            new() { CollectableType = pack, Loot = [new() { Resource = Key.NpcGachaCommon, DefaultValue = 3 }] });
    }

    /// <summary>
    /// Each array stands for one level, and its keys become rewards of amount 1. An empty array is
    /// still a level that costs shards, which is how Anila gets three levels with all her skills in
    /// the first.
    /// </summary>
    private static ZoneNpcGachaConfig Card(Key npc, Key shard, params Key[][] levels) => new()
    {
        NpcType = npc,
        ShardType = shard,
        RarityType = Key.NpcGachaCommon,
        LevelDefinitions =
        [
            .. levels.Select((rewards, i) => new ZoneLevelDefinition
            {
                XpNeededForNextLevel = i + 2, LevelUpRewards = [.. rewards.Select(reward => new ZoneIntData(reward, 1))],
            }),
        ],
    };
}
