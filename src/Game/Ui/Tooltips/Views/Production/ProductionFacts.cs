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
