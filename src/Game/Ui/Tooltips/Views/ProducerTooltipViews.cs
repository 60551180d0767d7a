namespace Pallmere.Game.Ui;

/// <summary>Shows what a building gives, how often, and how many times.</summary>
public sealed class ProductionFacts : Component
{
    [UiRef] public QuestOverviewRewardView[] Rewards = [];
    [UiRef] public CooldownView ProductionTimer = null!;
    [UiRef] public Label ProductionsLeftAmount = null!;
    [UiRef] public SceneObject Cycles = null!;

    /// <summary>Returns the name with the level, if the building has several.</summary>
    public static string NameWithLevel(IZoneStageDataProvider stage, Key building, int level) =>
        stage.LimitedProductionBuildings.GetMaxLevel(building) > 1 ? $"{UiLoca.NameOf(building)} {Loca.GetText("level", level)}" : UiLoca.NameOf(building);

    /// <param name="cycles">The number of productions, or null to hide it.</param>
    public void Show(IReadOnlyList<ZoneIntData> rewards, int seconds, string? cycles)
    {
        Rewards.ShowEach(rewards, static (view, reward) => view.SetData(reward.ZoneType, reward.Value));
        ProductionTimer.UpdateTimer(TimeSpan.FromSeconds(seconds));
        Cycles.ActiveSelf = cycles != null;
        ProductionsLeftAmount.Text = cycles ?? "";
    }

    public void ShowLimited(IZoneLimitedProductionBuildingInfo buildings, Key building, int level) => Show(
        buildings.GetSummarizedRewardsToLevel(building, level), buildings.GetProductionConfig(building).ProductionTimeInSeconds,
        $"{buildings.GetLimitedProductionConfig(building).LifeTimeProductionLimit}");
}

/// <summary>Describes a building that produces by itself.</summary>
public sealed class AutoProductionTooltipView : HeadedTooltipView
{
    [UiRef] public ProductionFacts Facts = null!;

    protected override void Fill()
    {
        base.Fill();
        var good = Stage.AutoProduction.GetProducedGood(ZoneType);
        var design = InfoService.GameDesign;
        Facts.Show([good], design.Recipes.Get(good.ZoneType, ZoneType).ProductionTime,
            $"{design.AutoProductionConfig.Get(ZoneType).LifeTimeProductionLimit}");
    }
}

/// <summary>
/// Describes a building with a limited number of harvests, at the level that the player has won, or else at its last one.
/// </summary>
public sealed class LimitedProductionTooltipView : GameTooltipView
{
    [UiRef] public Label Headline = null!;
    [UiRef] public Label Description = null!;
    [UiRef] public ProductionFacts Facts = null!;

    /// <summary>The key of the description that is used when the data contain none.</summary>
    public string DefaultDescription = "";

    protected override void Fill()
    {
        var (waiting, buildings) = (Player.RewardOverview, Stage.LimitedProductionBuildings);
        var level = waiting.GetAmount(ZoneType) < 1 ? buildings.GetMaxLevel(ZoneType) : waiting.GetHighestLevelOfReward(ZoneType);
        var texts = Extra as OverrideTextTooltipViewData? ?? default;
        Headline.Text = string.IsNullOrEmpty(texts.HeadlineKey)
            ? ProductionFacts.NameWithLevel(Stage, ZoneType, level)
            : Loca.GetText(texts.HeadlineKey, texts.HeadlineParameter);
        Description.Text = string.IsNullOrEmpty(texts.DescriptionKey)
            ? Loca.GetText(DefaultDescription)
            : Loca.GetText(texts.DescriptionKey, texts.DescriptionParameter);
        Facts.ShowLimited(buildings, ZoneType, level);
    }
}
