/*
 * Binds the event's stages to the elements of a small map and handles clicks on them. Refresh
 * gives each element its stage and stores the callback that closes the parent view; a click then
 * either reports a locked stage or requests the switch and closes the parent.
 */
namespace Pallmere.Game.Events;

/// <summary>Shows a small map of the event's stages.</summary>
public sealed class MultiStageEventStageSelectionView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;

    /// <summary>The elements of the stages, in the order of the event.</summary>
    [UiRef] public WorldMapLocationView[] Stages = [];

    private Action? _closeParentView;

    private IZoneStageInfo Stage => InfoService.Player.Stage;

    public void Refresh(List<EntityId> stages, HashSet<EntityId> guided, Action closeParentView)
    {
        _closeParentView = closeParentView;
        Stages.ShowEach(stages, (location, stage) =>
        {
            location.InitializeEvent(stage, Stage.IsStageUnlocked(stage));
            location.UpdateView();
            location.GuidanceIndicator.ActiveSelf = guided.Contains(stage);
        });
    }

    /// <summary>
    /// The stage is read at the time of the click, so handlers added once stay right when Refresh
    /// assigns other stages.
    /// </summary>
    protected override void OnCreated() => Array.ForEach(Stages, location => location.Button.Clicked.Add(() => OnClick(location.StageId)));

    private void OnClick(EntityId stageId)
    {
        if (!stageId.IsValid)
            return;
        // The current stage passes even if it isn't unlocked; it closes the parent without a
        // switch.
        if (stageId != Stage.CurrentStage && !Stage.IsStageUnlocked(stageId))
        {
            MessageHub.Publish(new ShowNotificationTextEvent(Loca.GetText("ChapterMaps.Locked"), SpawnPositions.Center, FloatingTime: 1));
            return;
        }

        if (stageId != Stage.CurrentStage)
            MessageHub.Publish(new ZoneState.RequestStageSwitchAction(stageId));
        _closeParentView?.Invoke();
    }
}
