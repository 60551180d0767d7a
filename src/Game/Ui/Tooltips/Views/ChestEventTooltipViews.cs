/*
 * Fills the tooltips of the chest event: a chest's contents, the prize of the day and the grand
 * prize building. The screens take their subject from ZoneType or Extra and write their panels in
 * Fill. The contents screen spawns a pooled row for the daily prize and for every reward of the
 * chest, passes the values to the row's Setup, and builds the rows again when the daily prize
 * changes. The grand prize screen closes itself if its building has no upgrade costs, and its
 * button passes the same ZoneType to the guidance service.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows a possible find and its chance.</summary>
public sealed class ChestEventChestContentTooltipChanceItemView : Component
{
    [UiRef] public ZoneTypeImage RewardIcon = null!;
    [UiRef] public Label AmountText = null!;
    [UiRef] public Label ChanceText = null!;
    [UiRef] public LocalizedMeshText RewardName = null!;
    [UiRef] public SceneObject BackgroundColor = null!;
    [UiRef] public SceneObject DailyRewardLabel = null!;
    [UiRef] public SceneObject DailyRewardIcon = null!;
    [UiRef] public SceneObject FragmentRewardIcon = null!;

    /// <summary>
    /// Writes all of the row's fields on every call, the flags too, because rows come from a pool
    /// and a reused one would otherwise keep the marks of its last reward. The chance is a whole
    /// percentage and isn't converted: 25 becomes "25%".
    /// </summary>
    public void Setup(Key rewardType, int rewardAmount, int chancePercent, bool showBackground, bool isDailyReward, bool isFragmentReward)
    {
        RewardIcon.ZoneType = rewardType;
        RewardName.Key = UiLoca.LocaName(rewardType);
        AmountText.Text = $"{rewardAmount}";
        ChanceText.Text = $"{chancePercent}%";
        BackgroundColor.ActiveSelf = showBackground;
        DailyRewardLabel.ActiveSelf = DailyRewardIcon.ActiveSelf = isDailyReward;
        FragmentRewardIcon.ActiveSelf = isFragmentReward;
    }
}

/// <summary>Shows the contents of a chest in Firefly Night. Its data is the chest's record.</summary>
public sealed class ChestEventChestContentTooltipView : GameTooltipView
{
    [UiRef] public Label HeadlineText = null!;
    [UiRef] public ZoneTypeImage[] ProgressItem = [];
    [UiRef] public UiPooledItemsHandler ContentItems = null!;

    /// <summary>
    /// Extra must hold the chest's config. An object of another type fails at this cast, which
    /// first runs in Fill.
    /// </summary>
    private ZoneChestConfig Chest => (ZoneChestConfig)Extra!;

    /// <summary>
    /// The event serves only as a signal. The handler ignores its content and reads the current
    /// prize from the player again.
    /// </summary>
    protected override void OnOpenedView() =>
        MessageHub.Subscribe<ChestEventService.DailyPrizeChangedEvent>(_ => UpdateChestRewards(), this);

    protected override void Fill()
    {
        var (currency, progress) = (Player.ChestEvents.GetActiveEventProgressCurrency(), Chest.ProgressValue);
        HeadlineText.Text = Loca.GetText("ui.tooltip.chestProgress", progress, UiLoca.NameOf(currency, progress));
        // The list repeats the currency once per point, so a progress of 3 gives three entries.
        // Zero gives an empty list, and Enumerable.Repeat throws on a negative number.
        ProgressItem.ShowEach([.. Enumerable.Repeat(currency, progress)], static (image, type) => image.ZoneType = type);
        UpdateChestRewards();
    }

    private void UpdateChestRewards()
    {
        // Runs both on filling and on a change of the prize, so the old rows must go first.
        // Otherwise the new ones would be added below them.
        ContentItems.DespawnAll();
        // The pattern skips a missing prize as well as one without a type or with an amount of 0.
        // A valid prize gets the first row, above the chest's own rewards.
        if (Player.ChestEvents.GetCurrentDailyPrize(Now) is { ZoneType: not Key.None, Value: not 0 } prize)
            AddRow(prize, Chest.DailyPrizeChance, isDaily: true);
        foreach (var reward in Chest.Rewards)
            AddRow(reward.Value, reward.Weight, isDaily: false);
    }

    private void AddRow(ZoneIntData reward, int chance, bool isDaily)
    {
        // Must be read before the spawn, as it counts the rows already there: 0 gives no
        // background, 1 gives one, 2 gives none, so neighbouring rows differ.
        var isOdd = ContentItems.SpawnedItems.Count % 2 == 1;
        ContentItems.Spawn<ChestEventChestContentTooltipChanceItemView>()
            .Setup(reward.ZoneType, reward.Value, chance, isOdd, isDaily, false);
    }
}

/// <summary>Shows the prize of the day. For a building or a fragment, it tells what the building produces.</summary>
public sealed class ChestEventDailySpecialTooltipView : GenericHeaderTooltipView
{
    [UiRef] public Label Hint = null!;
    [UiRef] public ProductionFacts ProductionPanel = null!;

    protected override void Fill()
    {
        base.Fill();
        Hint.Text = Loca.GetText("ui.tooltip.dailySpecialHint", UiLoca.NameOf(Player.ChestEvents.GetActiveEventProgressCurrency(), 2));
        // Finds the building whose production is shown. A building stands for itself, a fragment
        // leads to the building it belongs to, and any other prize gives Key.None, which hides the
        // panel below.
        var building = ZoneKeyLookUp.GetArchetype(ZoneType) switch
        {
            ZoneArchetype.LimitedProductionBuildingType => ZoneType,
            ZoneArchetype.FragmentType => InfoService.GameDesign.Fragments.Get(ZoneType).Building,
            _ => Key.None,
        };
        ProductionPanel.SceneObject.ActiveSelf = building != Key.None;
        if (building != Key.None)
            ProductionPanel.ShowLimited(Stage.LimitedProductionBuildings, building, Stage.LimitedProductionBuildings.GetMaxLevel(building));
    }
}

/// <summary>Shows the event's building at its last level. If its data is <c>true</c>, it has a button that leads there.</summary>
public sealed class ChestEventGrandPriceTooltipView : GameTooltipView
{
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;

    [UiRef] public Label Headline = null!;
    [UiRef] public Label HintText = null!;
    [UiRef] public Label GuidanceText = null!;
    [UiRef] public ProductionFacts Facts = null!;
    [UiRef] public Button GuidanceButton = null!;

    protected override void OnLoaded() => GuidanceButton.Clicked.Add(ShowGuidance);

    protected override void Fill()
    {
        // Matches only a boxed true. Null, false or data of another type hides the button.
        GuidanceButton.SceneObject.ActiveSelf = Extra is true;
        var (upgrades, buildings) = (Stage.UpgradeableLimitedProductionBuildingInfo, Stage.LimitedProductionBuildings);
        // The headline and the facts depend on these costs, so without them the screen logs the
        // error, closes and leaves its texts unfilled.
        if (upgrades.GetUpgradeCostConfig(ZoneType) is not { } costs)
        {
            CoreLogger.Error(PallmereClientLoggerCategory.PallmereClient_Main, "Tried to open ui for building with no upgrade costs.");
            CloseView();
            return;
        }

        var (level, name) = (upgrades.GetMaxLevel(ZoneType), UiLoca.NameOf(ZoneType));
        // Costs are listed from index 0 while levels count from 1: with a last level of 5, entry 4
        // names the item. The last level must therefore be at least 1.
        Headline.Text = $"{name}: {UiLoca.NameOf(costs.UpgradeCosts[level - 1].ZoneType)}";
        Facts.Show(buildings.GetSummarizedRewardsToLevel(ZoneType, level), buildings.GetProductionConfig(ZoneType).ProductionTimeInSeconds,
            null);
        HintText.Text = Loca.GetText("ui.tooltip.grandPrizeHint", name);
        GuidanceText.Text = Loca.GetText("ui.tooltip.goTo", name);
    }

    private void ShowGuidance()
    {
        GuidanceService.GuideMeTo(ZoneType);
        MessageHub.Publish(new UiHudStateEvents.CloseCurrentScreenCommand());
        CloseView();
    }
}
