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
        public List<ZoneIntData> RewardsAt(int level) => LevelDefinitions.ElementAtOrDefault(level - 1).LevelUpRewards ?? [];
    }

    protected override void Fill()
    {
        if (Extra is not UiData data)
        {
            PallmereCoreLogger.Error($"Wrong type of uiData: {Extra?.GetType()}, expected {typeof(UiData)}");
            return;
        }

        var isBoost = data.RewardsAt(data.TargetLevel).ToLookup(static reward => CharacterQuestions.IsBoost(reward.ZoneType));
        HeaderText.Key = Player.NpcGachaNpcInfo.IsMaxLevel(data.NpcKey, data.TargetLevel)
            ? "ProgressTooltip.MaxLevelHeading"
            : "ProgressTooltip.NextLevelHeading";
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

    private int DropBonusOf(List<ZoneIntData> rewards) =>
        GetBuddyDropBoostKey(rewards) is not Key.None and var boost ? Stage.Boost.GetBuddyDropBoost(boost) : 0;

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

/// <summary>Shows one boost of a character, now and at a later level.</summary>
public sealed class NpcBenefitsBoostsGroupItemView : CharacterWidget
{
    [UiRef] public LocalizedMeshText BuildingText = null!;
    [UiRef] public LocalizedMeshText BoostDescriptionText = null!;
    [UiRef] public Label CurrentBoostPercentageText = null!;
    [UiRef] public Label TargetBoostPercentageText = null!;

    public Color TargetBoostStaysTextColor;
    public Color TargetBoostImprovesTextColor;

    public void Set(Key boost, Key npcKey, int currentLevel, int targetLevel)
    {
        var (kind, building) = (ZoneKeyLookUp.GetArchetype(boost), Player.NpcGachaBoost.GetBoostTargetType(boost));
        if (!CharacterQuestions.BoostTypes.Contains(kind))
            return;

        var (current, target) = (StrengthAt(currentLevel), StrengthAt(targetLevel));
        BuildingText.Key = UiLoca.LocaName(building);
        BoostDescriptionText.Key = NpcGachaLocaHelper.GetBoostHeadlineKey(kind);
        CurrentBoostPercentageText.Text = current > 0 ? BoostInfo.GetBoostEffectText(current, 0, kind) : "0%";
        TargetBoostPercentageText.Text = BoostInfo.GetBoostEffectText(target, 0, kind);
        TargetBoostPercentageText.Color = current < target ? TargetBoostImprovesTextColor : TargetBoostStaysTextColor;

        int StrengthAt(int level) => kind switch
        {
            ZoneArchetype.ProcessSpeedBoost => Read(InfoService.GameDesign.ProcessSpeedBoosts, level),
            ZoneArchetype.ProductionAmountBoost => Read(InfoService.GameDesign.ProductionAmountBoosts, level),
            _ => Read(InfoService.GameDesign.ProductionAdditionalResourceBoosts, level),
        };

        int Read<T>(IZoneListReadAccess<T, Key> table, int level) where T : struct, IZoneBoostConfig =>
            Player.NpcGachaBoost.TryGetHighestUnlockedBoostConfigForNpcLevel(npcKey, building, level, out var config, table)
                ? config.GetStrength()
                : 0;
    }
}
