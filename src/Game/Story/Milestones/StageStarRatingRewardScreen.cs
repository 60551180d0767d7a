/*
 * SetInitialData takes the landmark and its character from the current stage, fills the texts and
 * the portrait, and leaves the rest to BringPieceHome of the upgrade service, which also claims
 * the quest. The buttons only decide where the player goes next: both close the screen, and one
 * first requests the switch to the home stage.
 */
namespace Pallmere.Game.Story;

/// <summary>
/// Opens when the missing piece of a landmark was found. It schedules the landmark's last step and offers the journey home.
/// </summary>
public sealed class StageStarRatingRewardScreen : GameUiView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] public IVisualProgressionUpgradeService VisualProgressionUpgradeService = null!;

    [UiRef] public Label CharacterName = null!;
    [UiRef] public Label BuildingHint = null!;
    [UiRef] public ZoneTypeImage NpcPortrait = null!;
    [UiRef] public Button GoHomeButton = null!;
    [UiRef] public Button StayButton = null!;

    public override void SetInitialData(IUiData? data)
    {
        var buildings = InfoService.Stage.VisualProgressionBuildingInfo;
        var stage = InfoService.Player.Stage.CurrentStage;
        var building = buildings.GetProgressionBuilding(stage);
        var character = buildings.GetProgressionBuildingCharacter(stage);
        BuildingHint.Text = Translate("ui.stars.done.building", UiLoca.NameOf(building));
        CharacterName.Text = Translate("ui.stars.done.character", UiLoca.NameOf(character));
        NpcPortrait.ZoneType = character;
        // Delayed, so that the actions aren't published while the view is being set up. The
        // landmark is captured now, so a stage switch in between doesn't change it.
        TickProvider.TriggerDelayed(() => VisualProgressionUpgradeService.BringPieceHome(building));
    }

    protected override void OnLoaded()
    {
        GoHomeButton.Clicked.Add(GoHome);
        StayButton.Clicked.Add(CloseView);
    }

    private void GoHome()
    {
        MessageHub.Publish(new ZoneState.RequestStageSwitchAction(EntityIdConstants.HomeStage));
        CloseView();
    }
}
