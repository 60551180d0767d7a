/*
 * Sets up what happens with the items of the merge board. Write declares the tiers of all chains
 * first, then adds records that refer to single items by chain and tier: producers, the key and
 * box pair, collectables and bubbles. At the end, three levels give the player producers.
 */
using static Pallmere.Design.Chains;

namespace Pallmere.Design;

/// <summary>Defines what the items on the board produce, give and cost. The player gets the later producers for landmarks.</summary>
internal sealed class MergeItemsSheet : ISheet
{
    /// <summary>
    /// Tiers count from 1, so skipping 3 - 1 = 2 items leaves out tiers 1 and 2.
    /// </summary>
    private const int FirstBubblingTier = 3;

    public void Write()
    {
        foreach (var chain in All)
            Declare(chain);

        // The weights are in percent. The rules use the weight of an item as its rarity, and a table without rare items never gives a lucky
        // item.
        Produces(Drawer[1], (Tools[1], 70), (Lights[1], 25), (Tools[2], 5));
        Produces(Drawer[2], (Tools[1], 50), (Lights[1], 25), (Tools[2], 18), (Lights[2], 7));
        foreach (var (producer, chain) in new[] { (Hamper, Crockery), (SewingBasket, Needlework) })
        {
            Produces(producer[1], (chain[1], 95), (chain[2], 5));
            Produces(producer[2], (chain[1], 75), (chain[2], 20), (chain[3], 5));
        }

        // Built with Producer because Produces would set its own batch of 30 and cooldown of 30.
        Add(Producer(Pot[1], (Flowers[1], 1)) with
        {
            IgnoreEnergyCost = true,
            AutoProduce = true,
            ProductionBatchAmount = 4,
            ProductionBatchCooldown = 600,
        });
        // These weights add up to 20 and not to 100, so the diamond's 2 is a share of 10 percent.
        Add(Producer(Parcel[1], (Coins[1], 6), (Coins[2], 3), (Sparks[1], 6), (Sparks[2], 3), (Diamonds[1], 2)) with
        {
            IgnoreEnergyCost = true,
            ProductionAmountCap = 5,
        });
        // The two items differ, so each order of the pair gets its own record. Merges within a
        // chain need only one, which Declare adds.
        Add(new ZoneMergeTwoCombinationConfig { Item = BoxKey[1], CombineItem = LockedBox[1], Result = Parcel[1] });
        Add(new ZoneMergeTwoCombinationConfig { Item = LockedBox[1], CombineItem = BoxKey[1], Result = Parcel[1] });

        Collectables(Coins, SoftCurrency, 2, 5, 12);
        Collectables(Sparks, MergeTwoEnergy, 2, 5, 12);
        Collectables(Diamonds, HardCurrency, 1, 3);

        // The cost of popping is half the effort, which doubles with each tier: tier 3 has effort
        // 4 and costs 2, tier 6 has effort 32 and costs 16.
        foreach (var item in new[] { Tools, Lights, Crockery, Flowers, Needlework }.SelectMany(
            chain => chain.Items.Skip(FirstBubblingTier - 1)))
        {
            Add(new ZoneMergeTwoItemBubbleConfig
            {
                ZoneType = item, BubbleSpawnChance = 8, BubblePopCost = item.Effort / 2, BubbleAutoPopReward = Coins[1],
            });
        }

        LevelGives(7, 1 * Parcel[1].Key);
        LevelGives(12, 1 * Hamper[1].Key);
        LevelGives(18, 1 * SewingBasket[1].Key);
    }

    /// <summary>
    /// Pairs tiers with amounts in order. Zip stops at the shorter list, so a chain with more tiers
    /// than amounts would leave its highest tiers without a record, and no error would show it.
    /// </summary>
    private static void Collectables(Chain chain, Key reward, params int[] amounts)
    {
        foreach (var (item, amount) in chain.Items.Zip(amounts))
        {
            Add(new ZoneMergeTwoCollectableConfig
            {
                ZoneType = item, CollectableEntries = [amount * reward], ShouldShowCollectionParticles = item.Tier == chain.Tiers,
            });
        }
    }
}
