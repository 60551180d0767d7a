using static Pallmere.Game.Farm.UpgradeableLimitedProductionBuildingScreen;

namespace Pallmere.Game.Farm;

/// <summary>Raises a building level by level as long as the player can pay, and then opens the list of all levels.</summary>
public sealed class UpgradeableLimitedProductionBuildingUpgradeScreen : GameUiView
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public LocalizedMeshText Headline = null!;
    [UiRef] public UpgradeableLimitedProductionBuildingUpgradeSlotView UpgradeSlot = null!;
    [UiRef] public Animator Animator = null!;
    [UiRef] public Button UpgradeButton = null!;

    public UiViewType UpgradeableLimitedProductionScreenViewType = null!;

    private List<int> _upgradedLevels = [];
    private EntityId _entityId;

    private int Level => InfoService.Stage.UpgradeLevelData.GetCurrentUpgradeLevel(_entityId);

    public override void SetInitialData(IUiData? data)
    {
        _entityId = ((EntityViewData)data!).EntityId;
        _upgradedLevels = [];
        Headline.Set("ui.upgradeable.headline", [Translate(UiLoca.LocaName(InfoService.Stage.ZoneType.Get(_entityId)))]);
        SetUpgradeSlotData();
    }

    protected override void OnLoaded() => UpgradeButton.Clicked.Add(Upgrade);

    private void SetUpgradeSlotData()
    {
        var loot = InfoService.Stage.UpgradeableLimitedProductionBuildingInfo.GetProductionConfig(_entityId).LootPerLevel;
        UpgradeSlot.Init(new UpgradeSlotData(Level + 1, loot[Level + 1], ZoneIntData.None));
        UpgradeSlot.SetAnimatorState(Level, wasBuildingUpgraded: false, wasSlotUpgraded: false);
        Animator.SetTrigger("AnimateUpgrade");
    }

    private void Upgrade()
    {
        var before = Level;
        MessageHub.Publish(new ZoneUpgradeLimitedProductionBuildingAction { Id = _entityId });
        if (Level > before)
            _upgradedLevels.Add(Level);

        var stage = InfoService.Stage;
        if (!stage.UpgradeableLimitedProductionBuildingInfo.HasReachedMaxLevel(_entityId)
            && stage.UpgradeLevelData.CanAffordUpgrade(_entityId, -1))
        {
            SetUpgradeSlotData();
            return;
        }

        var data = new UpgradeableLimitedProductionBuildingScreenViewData(_entityId, _upgradedLevels);
        MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(UpgradeableLimitedProductionScreenViewType, data));
    }
}
