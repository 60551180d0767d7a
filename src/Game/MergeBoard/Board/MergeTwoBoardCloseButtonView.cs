/*
 * Keeps the close button in step with the player's progress. RefreshUi runs on opening and after
 * each unlock, delivery or item change, and sets the button's visibility, its icon for the current
 * stage and the sign that something can be built.
 */
namespace Pallmere.Game.MergeBoard;

/// <summary>Leaves the board. The button moves to attract attention when something can be built outside.</summary>
public sealed class MergeTwoBoardCloseButtonView : MergeBoardPart
{
    [UiRef] public Button CloseButton = null!;
    [UiRef] public Image CloseButtonIcon = null!;
    [UiRef] public SceneObject VisualProgressionUpgradeAvailable = null!;

    public Sprite? HomeStageCloseButtonSprite;
    public Sprite? ExplorationCloseButtonSprite;
    public Key CloseButtonFeatureUnlock;

    /// <summary>
    /// Reads BoardView at once, so SetMediator has to be called before loading.
    /// </summary>
    protected override void OnLoaded() => CloseButton.Clicked.Add(BoardView.OnCloseClick);

    protected override void OnOpening()
    {
        On<ZoneFeatureUnlockedEvent>(_ => RefreshUi());
        On<MergeTwoTaskDelivered>(_ => RefreshUi());
        On<ZoneItemAddedOrRemovedEvent>(_ => RefreshUi());
        RefreshUi();
    }

    private void RefreshUi()
    {
        var stage = InfoService.Player.Stage.CurrentStage;
        var isAtHome = stage == EntityIdConstants.HomeStage;
        SceneObject.ActiveSelf = InfoService.Player.Unlocks.IsFeatureUnlocked(CloseButtonFeatureUnlock);
        CloseButtonIcon.Sprite = isAtHome ? HomeStageCloseButtonSprite : ExplorationCloseButtonSprite;
        // At home a progressable building is enough. Elsewhere it takes a mini project at the
        // current stage that is under construction and can complete a step.
        VisualProgressionUpgradeAvailable.ActiveSelf = isAtHome
            ? InfoService.Stage.VisualProgressionBuildingInfo.GetProgressableBuildings().Count > 0
            : InfoService.Stage.EntityQuery.GetAll(Has.LocationState, stage, ZoneArchetype.MiniProject).Any(CanBeBuiltOn);
    }

    private bool CanBeBuiltOn(EntityId site) =>
        InfoService.Stage.Construction.IsUnderConstruction(site) && InfoService.Stage.Construction.CanCompleteBuildingStep(site);
}
