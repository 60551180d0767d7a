/*
 * Fills a tooltip from the UiData passed as its extra data. The rewards of the target level are
 * split into goods and boosts. Goods go into the reward row and boosts into pooled comparison
 * rows, except for the companion's find boost, which has its own pair of percentages. Both
 * percentages are read from the rewards of exactly the current and the target level.
 */
namespace Pallmere.Game.People;

/// <summary>Compares the benefits of a character's later level with those of its current one.</summary>
public sealed class NpcGachaLevelRewardTooltipOverlayView : GameTooltipView
{
    private const int TooltipDropItemsCount = 3;

    [UiRef] public LocalizedMeshText HeaderText = null!;
    [UiRef] public RewardRowView RewardsGroupRoot = null!;
    [UiRef] public UiPooledItemsHandler BoostsPool = null!;
    [UiRef] public Label AdventureDropText = null!;
    [UiRef] public Label CurrentAdventureDropPercentageText = null!;
    [UiRef] public Label TargetAdventureDropPercentageText = null!;

    /// <param name="LevelDefinitions">The levels, beginning with level 1.</param>
    public sealed record UiData(Key NpcKey, int CurrentLevel, int TargetLevel, IReadOnlyList<ZoneLevelDefinition> LevelDefinitions)
        : IUiData
    {
        /// <summary>
        /// Level 1 is at index 0. Level 0 or a level past the end gives a default definition, and
        /// its missing list becomes an empty one, so callers need no check of the range.
        /// </summary>
        public List<ZoneIntData> RewardsAt(int level) => LevelDefinitions.ElementAtOrDefault(level - 1).LevelUpRewards ?? [];
    }

    protected override void Fill()
    {
        if (Extra is not UiData data)
        {
            PallmereCoreLogger.Error($"Wrong type of uiData: {Extra?.GetType()}, expected {typeof(UiData)}");
            return;
        }

        // A lookup returns an empty sequence for a missing key, so a level with only goods or only
        // boosts needs no special case.
        var isBoost = data.RewardsAt(data.TargetLevel).ToLookup(static reward => CharacterQuestions.IsBoost(reward.ZoneType));
        HeaderText.Key = Player.NpcGachaNpcInfo.IsMaxLevel(data.NpcKey, data.TargetLevel)
            ? "ProgressTooltip.MaxLevelHeading"
            : "ProgressTooltip.NextLevelHeading";
        // The goods belong to the target level alone, so they are shown only if it is the next
        // one. From level 3 they appear for level 4 but not for level 5.
        RewardsGroupRoot.SceneObject.ActiveSelf = data.CurrentLevel + 1 == data.TargetLevel;
        RewardsGroupRoot.Show(isBoost[false]);
        BoostsPool.Show(
            isBoost[true].Where(static boost => !CharacterQuestions.IsBuddyDrop(boost.ZoneType)),
            (NpcBenefitsBoostsGroupItemView row, ZoneIntData boost) =>
                row.Set(boost.ZoneType, data.NpcKey, data.CurrentLevel, data.TargetLevel));

        ShowAdventureDrops(data.NpcKey);
        CurrentAdventureDropPercentageText.Text = $"{DropBonusOf(data.RewardsAt(data.CurrentLevel))}%";
        TargetAdventureDropPercentageText.Text = $"{DropBonusOf(data.RewardsAt(data.TargetLevel))}%";
    }

    private static Key GetBuddyDropBoostKey(List<ZoneIntData> rewards) =>
        rewards.Find(static reward => CharacterQuestions.IsBoost(reward.ZoneType) && CharacterQuestions.IsBuddyDrop(reward.ZoneType))
            .ZoneType;

    /// <summary>
    /// Without such a boost the bonus is 0, so a character at level 0 is shown with "0%" as its
    /// current value.
    /// </summary>
    private int DropBonusOf(List<ZoneIntData> rewards) =>
        GetBuddyDropBoostKey(rewards) is not Key.None and var boost ? Stage.Boost.GetBuddyDropBoost(boost) : 0;

    /// <summary>
    /// The sentence has places for exactly three goods. With 5 the first three are named, and with
    /// 2 an error is logged and the text is left as it is.
    /// </summary>
    private void ShowAdventureDrops(Key npc)
    {
        var loot = Player.NpcGachaNpcInfo.GetBuddyDropLoot(npc);
        if (loot.Count < TooltipDropItemsCount)
        {
            PallmereCoreLogger.Error($"NpcGachaLevelRewardTooltipOverlayView: buddyDropLoot.Count < 3 for {npc} not supported");
        }
        else
        {
            AdventureDropText.Text =
                Translate("ui.friends.finds", [.. loot.Take(TooltipDropItemsCount).Select(static good => UiLoca.NameOf(good))]);
        }
    }
}
