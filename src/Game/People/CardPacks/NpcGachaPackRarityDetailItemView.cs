/*
 * Fills one row of a pack's probabilities. SetData accepts the key of a rarity or of a shard,
 * collects the shards that are available for it, writes the heading and then spawns one pooled
 * entry per shard. Favourites from the pack's pity config come first and are marked, the remaining
 * shards follow unmarked.
 */
using static Pallmere.Game.People.NpcGachaPackRarityShardListItemView;

namespace Pallmere.Game.People;

/// <summary>Shows one probability of a pack: that of a rarity or of a single shard, with the characters that belong to it.</summary>
public sealed class NpcGachaPackRarityDetailItemView : CharacterWidget
{
    [UiRef(Own = true)] public Panel BackgroundImage = null!;
    [UiRef] public NpcGachaShardView RarityImage = null!;
    [UiRef] public Label RarityText = null!;
    [UiRef] public Label DropChanceText = null!;
    [UiRef] public UiPooledItemsHandler NpcGachaPackRarityShardListItemViewRoot = null!;

    private IZoneNpcGachaInfo Cards => Player.NpcGachaInfo;

    /// <param name="lootWeight">The probability in percent.</param>
    public void SetData(Key gachaPack, Key shardRarity, float lootWeight, bool isBackgroundImageActive)
    {
        // For a shard key, the heading shows the shard's rarity while the list is built from that
        // one shard.
        var isShard = ZoneKeyLookUp.HasArchetypeType(shardRarity, ZoneArchetype.NpcGachaShard);
        var rarity = isShard ? Cards.GetShardRarity(shardRarity) : shardRarity;
        var ranges = InfoService.WeightTableDataProvider.CreateAvailableWeightRanges(
            new()
            {
                TableId = "",
                ItemsConfig = isShard ? [new() { Key = shardRarity }] : Cards.GetPossibleShardRewards(rarity),
                RemoveLockedItems = true,
            });

        BackgroundImage.Enabled = isBackgroundImageActive;
        RarityImage.SetData(Cards.GetNormalizedGachaRarity(rarity));
        RarityText.Text = Loca.GetText("PackOpening.packCategory", UiLoca.NameOf(rarity));
        // Whole numbers get no decimals, others get one: 5 becomes "5%" and 33.33 becomes "33.3%",
        // with the decimal separator of the language.
        DropChanceText.Text = lootWeight.ToString(lootWeight % 1 == 0 ? "F0" : "F1", SystemLanguage.Culture) + "%";

        // Entries of an earlier call go back to the pool, otherwise the list would grow with each
        // call.
        NpcGachaPackRarityShardListItemViewRoot.DespawnAll();
        if (InfoService.GameDesign.NpcGachaPackConfig.Get(gachaPack).ShardPityType is not Key.None and var pityType)
            AddFavourites(InfoService.GameDesign.PityConfig.Get(pityType), rarity, ranges);
        // Must run after AddFavourites, which takes its shards out of the ranges, or they would be
        // listed twice.
        foreach (var range in ranges.Ranges)
            AddShard(range.Key, BoostedVisual.NotBoosted);
    }

    /// <summary>Adds the favourites and removes them from the ranges.</summary>
    private void AddFavourites(ZonePityConfig pity, Key rarity, ZoneWeightTableLogic.WeightRangeList ranges)
    {
        // Completes the ranges first, so that ApplyPityConfig works on all rewards of the pity
        // config for this rarity.
        Cards.AddMissingPityRewardsForRarity(pity, rarity, ranges);
        foreach (var setting in Player.PitySystemInfo.ApplyPityConfig(pity, ranges))
        {
            // A counter of 0 marks the shards as featured, 1 or more as guaranteed.
            var isDue = Player.PitySystemInfo.GetPityCounter(pity.ZoneType, setting.KeyId) > 0;
            setting.RewardTypes.ForEach(shard => AddShard(shard, isDue ? BoostedVisual.Guaranteed : BoostedVisual.Featured));
        }
    }

    private void AddShard(Key shard, BoostedVisual boosted) =>
        NpcGachaPackRarityShardListItemViewRoot.Spawn<NpcGachaPackRarityShardListItemView>()
            .SetData(Cards.GetNpcForShardType(shard), boosted);
}
