/*
 * Fill writes the building's name, its step and the required materials, then shows the other
 * stage's picture if the site is not on the current one. ShowMaterial decides what counts as owned
 * and as needed, with energy treated apart from goods in storage. A click on the stage button
 * closes the view and requests the stage switch, with guidance to the site as the callback.
 */
namespace Pallmere.Game.Ui;

/// <summary>
/// Shows what a building site needs next. If the site is on another stage, a button leads there. The reference is the site.
/// </summary>
public sealed class GuidanceConstructionTooltipView : GameTooltipView
{
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;

    [UiRef] public LocalizedMeshText BuildingName = null!;
    [UiRef] public Label StageProgress = null!;
    [UiRef] public GuidanceConstructionTooltipIngredientItem[] Ingredients = [];
    [UiRef] public SceneObject MapLocationTransform = null!;
    [UiRef] public EntityIdImage MapLocationImage = null!;
    [UiRef] public Button EnterStageButton = null!;

    private EntityId Site => TooltipData.ReferenceId;

    protected override void OnLoaded() => EnterStageButton.Clicked.Add(OpenStage);

    protected override void Fill()
    {
        // The task name stands in if the building's name key has no text.
        BuildingName.Key = Loca.HasKey(UiLoca.LocaName(ZoneType)) ? UiLoca.LocaName(ZoneType) : UiLoca.LocaTaskName(ZoneType);
        // One is added to the current step, so step 0 of 4 reads 1/4.
        StageProgress.Text = $"{Stage.Construction.GetConstructionStep(Site) + 1}/{Stage.Construction.GetConstructionStepAmount(ZoneType)}";
        Ingredients.ShowEach(Stage.Construction.GetRequiredMaterials(Site), ShowMaterial);

        var stage = Stage.Location.GetStageId(Site);
        MapLocationTransform.ActiveSelf = stage != Player.Stage.CurrentStage;
        if (MapLocationTransform.ActiveSelf)
            MapLocationImage.EntityReference = stage;
    }

    private void ShowMaterial(GuidanceConstructionTooltipIngredientItem item, ZoneIntData material)
    {
        var isEnergy = material.ZoneType == Key.Energy;
        // For this archetype the need is the energy still to be invested in the site, not the
        // amount listed with the material.
        var isInvested = isEnergy && ZoneKeyLookUp.HasArchetypeType(ZoneType, ZoneArchetype.EnergyConstructionType);
        item.SetData(
            material.ZoneType, isEnergy ? Stage.Energy.GetCurrentEnergy(Now) : CountInStock(material.ZoneType),
            isInvested ? Stage.Energy.GetRemainingEnergyInvestment(Site) : material.Value);
    }

    /// <summary>Returns how many the player has. Goods that belong to a stage only count there.</summary>
    private int CountInStock(Key type) => Stage.Storage.GetStorageForItem(type) == Key.StageInventory
        ? Stage.StageInventoryInfo.GetAmount(type, Stage.Location.GetStageId(Site))
        : Player.Items.GetAmount(type, Now);

    private void OpenStage()
    {
        // Site and service are copied before CloseView, so that the callback uses this site and
        // does not read the view when it runs.
        var site = Site;
        var guidance = GuidanceService;
        CloseView();
        MessageHub.Publish(new ZoneState.RequestStageSwitchAction(Stage.Location.GetStageId(site), () => guidance.GuideMeTo(site)));
    }
}
