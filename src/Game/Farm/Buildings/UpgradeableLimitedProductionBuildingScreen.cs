namespace Pallmere.Game.Farm;

/// <summary>The screen of a building whose harvests grow with its level. It shows the current harvest and all levels.</summary>
public sealed class UpgradeableLimitedProductionBuildingScreen : GameUiView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public LocalizedMeshText BuildingName = null!;
    [UiRef] public ZoneTypeImage BuildingImage = null!;
    [UiRef] public LocalizedMeshText BuildingLevel = null!;
    [UiRef] public StarRowView BuildingStarContainer = null!;
    [UiRef] public ZoneTypeImage UpgradeCostIcon = null!;
    [UiRef] public Label CurrentUpgradeCostAmount = null!;
    [UiRef] public UpgradeableLimitedProductionBuildingProductionPanelView ProductionPanelView = null!;
    [UiRef] public UpgradeableLimitedProductionBuildingUpgradePanelView UpgradePanelView = null!;
    [UiRef] public Button HelpScreenButton = null!;

    public UiViewType HelpScreenViewType = null!;

    private EntityId _entityId;

    public override void SetInitialData(IUiData? data)
    {
        var upgrade = data as UpgradeableLimitedProductionBuildingScreenViewData;
        _entityId = upgrade?.EntityId ?? (data as EntityViewData?)?.EntityId ?? _entityId;
        var stage = InfoService.Stage;
        var type = stage.ZoneType.Get(_entityId);
        var level = stage.UpgradeLevelData.GetCurrentUpgradeLevel(_entityId);
        BuildingName.Key = UiLoca.LocaName(type);
        BuildingImage.ZoneType = type;
        BuildingLevel.Set("level", [level + 1]);
        BuildingStarContainer.Show(stage.UpgradeableLimitedProductionBuildingInfo.GetCurrentStars(level));
        ProductionPanelView.SetData(_entityId);
        UpgradePanelView.SetData(_entityId, upgrade?.UpgradedLevels ?? []);

        UpgradeCostIcon.ZoneType = stage.UpgradeLevelData.GetUpgradeCost(_entityId, 0).ZoneType;
        CurrentUpgradeCostAmount.Text = $"{InfoService.Player.Items.GetAmount(UpgradeCostIcon.ZoneType, TimeService.GetDateTimeNow())}";
        var events = InfoService.Player.ChestEvents;
        HelpScreenButton.SceneObject.ActiveSelf = events.HasActiveEvent() && events.GetActiveEventConfig().UpgradableEventBuilding == type;
    }

    protected override void OnLoaded() => HelpScreenButton.Clicked.Add(OnHelpButtonClicked);

    protected override void OnOpenedView() => MessageHub.Subscribe<LimitedProductionBuildingFinishedEvent>(OnProductionFinished, this);

    protected override void OnClosingView() => ProductionPanelView.Close();

    protected override void OnClosed() => UpgradePanelView.Close();

    private void OnHelpButtonClicked() =>
        MessageHub.Publish(
            new UiHudStateEvents.OpenUiCommand(HelpScreenViewType, new ChestEventHelpScreenMediator.UiConfig(OpenInfoTab: false)));

    private void OnProductionFinished(LimitedProductionBuildingFinishedEvent finished)
    {
        if (finished.EntityId == _entityId)
            CloseView();
    }

    /// <param name="UpgradedLevels">The levels that were bought just now, counted from 0.</param>
    public sealed record UpgradeableLimitedProductionBuildingScreenViewData(EntityId EntityId, List<int> UpgradedLevels) : IUiData;
}
