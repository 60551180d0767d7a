/*
 * Chooses its text by the treasure progress at the moment of opening, and lets several buttons
 * share one way out of the stage.
 */
namespace Pallmere.Game.Events;

/// <summary>Asks before the player leaves the treasure rift, because the remaining treasures are lost.</summary>
public sealed class TreasureRiftStageExitPopup : EventScreenView
{
    [UiRef] public Button[] ExitStageButtons = [];
    [UiRef] public SceneObject TreasuresLeftPanel = null!;
    [UiRef] public SceneObject AllCollectedPanel = null!;

    protected override void OnLoaded() => Array.ForEach(ExitStageButtons, button => button.Clicked.Add(ExitTreasureRiftStage));

    protected override void OnOpeningView()
    {
        InfoService.Stage.StageChallenge.GetTreasureCollectionProcess(out var collected, out var total, out _);
        // The two conditions are opposites, so exactly one panel is visible.
        TreasuresLeftPanel.ActiveSelf = collected < total;
        AllCollectedPanel.ActiveSelf = collected >= total;
    }

    private void ExitTreasureRiftStage()
    {
        // The order matters: the rift is finished before the switch to the home stage is
        // requested.
        MessageHub.Publish(new ZoneFinishTreasureRiftAction());
        MessageHub.Publish(new ZoneState.RequestStageSwitchAction(EntityIdConstants.HomeStage));
    }
}
