namespace Pallmere.Game.Events;

public sealed partial class RiftsService
{
    // After this many frames, the action that was published for later has been executed.
    private const int FramesToFinish = 3;

    private static readonly EntityId RiftStage = EntityIdConstants.RiftStage;
    private static readonly IStateChartEvent StageGenerationSuccessEvent = StateChartFactory.CreateEvent("evStageGenerationSuccess");
    private static readonly IStateChartEvent StageGenerationFailedEvent = StateChartFactory.CreateEvent("evStageGenerationFailed");

    private bool IsOnRiftStage => _infoService.Player.Stage.CurrentStage == RiftStage;

    private void SetupStageChart(IStateChartEditor editor)
    {
        var hasStage = editor.Choice("ActiveRiftStageChoice");
        var none = editor.State("NoActiveRiftStage");
        var loaded = editor.State("LoadedRiftStage");
        var exiting = editor.State("RequestingStageExit");
        var loading = editor.State("LoadRiftStageContainer");
        var generating = editor.State("RequestStageGeneration");
        var enter = editor.State("EnterRift");
        var failed = editor.State("EnterRiftFailed");

        editor.Initial().Transition().Effect(DropUngeneratedStage).Target(hasStage);
        hasStage.Transition().Condition(() => _zoneSimulationService.IsStageContainerLoaded(RiftStage)).Target(loaded);
        hasStage.Transition().Target(none);
        none.On<EnterRiftSlotCommand>(CanEnterSlot).Target(loading);

        foreach (var state in new[] { loading, generating })
        {
            state.Entry(() => IsGeneratingRift = true);
            state.Exit(() => IsGeneratingRift = false);
        }

        loading.Entry(() => _messageHub.Publish(new StartGeneratingRiftEvent()));
        loading.Do(activity => _containerLoader.Load(RiftStage, activity));
        loading.Transition().Target(generating);
        generating.Entry(() => RequestStageGeneration(editor.StateChart));
        generating.Event(StageGenerationSuccessEvent).Target(enter);
        generating.Event(StageGenerationFailedEvent).Target(failed);
        enter.Entry(_zoneSimulationService.ClearCaches);
        enter.Entry(SetPlayerStartPosition);
        enter.Entry(GoToRiftStage);
        enter.Transition().Target(loaded);
        failed.Entry(() => _zoneSimulationService.RemoveStage(RiftStage));
        failed.Entry(() => _messageHub.Publish(new FailedGeneratingRiftEvent()));
        failed.Transition().Target(none);

        loaded.On<EnterRiftSlotCommand>(_ => !IsOnRiftStage && !_infoService.Player.Stage.IsStageClosed(RiftStage, Now))
            .Effect(GoToRiftStage);
        loaded.On<RiftMainScreenMissionsTabView.ConfirmStageExitAction>().Target(exiting);
        loaded.EventDelayed<ZoneCleanupClosedStagesAction>().Target(hasStage);
        exiting.Entry(() => _messageHub.PublishDeferred(new ZoneFinishActiveRiftAction()));
        exiting.TransitionDelayed(loaded, 0, minFrames: FramesToFinish);
        foreach (var state in new[] { loaded, exiting })
            state.On<ZoneFinishedActiveRiftEvent>().Effect(LeaveRiftStage).Target(none);
    }

    /// <summary>Removes a rift that was being generated when the game was saved. It would block every later one.</summary>
    private void DropUngeneratedStage()
    {
        if (_zoneSimulationService.IsStageContainerLoaded(RiftStage) && !Rifts.HasActiveRiftSlot()
            && _infoService.GameDesign.StageObjects.All(static placed => placed.StageId != RiftStage))
        {
            _zoneSimulationService.RemoveStage(RiftStage);
        }
    }

    private bool CanEnterSlot(EnterRiftSlotCommand command)
    {
        if (!Rifts.CanEnterRiftSlot(command.RiftSlotIndex, command.Npcs))
            return false;

        (State.NextRiftSlotIndex, State.NextNpcs) = command;
        return true;
    }

    private void RequestStageGeneration(IStateChart chart) => _infoService.Server.ProceduralStageModel.RequestStageGeneration(
        State.NextRiftSlotIndex, State.NextNpcs, () => chart.TriggerDelayed(StageGenerationSuccessEvent),
        _ => chart.TriggerDelayed(StageGenerationFailedEvent));

    private void SetPlayerStartPosition()
    {
        var groups = _infoService.GameDesign.StageUnveilGroups;
        var cells = Rifts.TryGetActiveRiftStartUnveilGroup(out var start)
            ? groups.Get(start).Cells
            : _infoService.Stage.UnveilInfo.GetUnveiledGroups(RiftStage).Select(id => groups.Get(id))
                .FirstOrDefault(
                    static group => !group.Flags.HasFlag(ZoneStageUnveilGroupFlags.KeepFogOnUnevenTerrain) && group.Cells.Count > 1)
                .Cells;
        if (cells == null)
            return;

        var (x, y) = StageObjectGenerationStep.FindUnveilGroupCenterCell(cells, _infoService.GameDesign.StageConfigs.Get(RiftStage).Width);
        _characterLocationService.SetPosition(_infoService.Stage.Location.GetWorldPositionFromCell(RiftStage, x, y).ToVector3(), RiftStage);
        _characterLocationService.Save();
    }

    private void GoToRiftStage() => _messageHub.Publish(new ZoneState.RequestStageSwitchAction(RiftStage));

    // Leaves the stage a moment later, because this may be called during an action.
    private void LeaveRiftStage()
    {
        if (IsOnRiftStage)
            _messageHub.PublishDeferred(new ZoneState.RequestStageSwitchAction(EntityIdConstants.HomeStage));
    }
}
