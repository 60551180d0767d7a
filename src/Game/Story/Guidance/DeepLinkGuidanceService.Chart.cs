using static Pallmere.Game.Story.GuidanceResponse;

namespace Pallmere.Game.Story;

// This part decides when a guidance ends, and when the service points at something by itself.
public sealed partial class DeepLinkGuidanceService : IStateChartSetup
{
    private const float SecondsAfterConstruction = 1;

    private readonly IStateChartEvent _activeGuidanceEvent = StateChartFactory.CreateEvent("evActiveGuidance");
    private readonly IStateChartEvent _finishActiveGuidance = StateChartFactory.CreateEvent("evGameWorldInteraction");
    private readonly IStateChartEvent _resetAutoGuidance = StateChartFactory.CreateEvent("evResetAutoGuidance");
    private readonly IStateChartEvent _stopServiceEvent = StateChartFactory.CreateEvent("evStopService");

    public void SetupStateChart(IStateChartEditor editor) =>
        editor.StateUntil("DeepLinkGuidanceService", _stopServiceEvent).Nest(SetupGuidanceStateChart);

    private void SetupGuidanceStateChart(IStateChartEditor editor)
    {
        var hasActive = editor.Choice("HasActiveGuidanceChoice");
        var hasAuto = editor.Choice("HasAutoGuidanceChoice");
        var noGuidance = editor.State("NoGuidance");
        editor.Initial().Transition().Target(hasActive);
        hasActive.Transition().Condition(() => State.ActiveGuidance).Target(SetupActiveGuidance(editor, hasActive, hasAuto, noGuidance));
        hasActive.Transition().Target(hasAuto);
        SetupAutoGuidance(editor, hasActive, hasAuto, noGuidance);
    }

    private IStateChartVertexEditor SetupActiveGuidance(
        IStateChartEditor editor, IStateChartVertexEditor hasActive, IStateChartVertexEditor hasAuto, IStateChartVertexEditor noGuidance)
    {
        var where = editor.Choice("HasActiveGuidanceInStageChoice");
        var inStage = editor.State("ActiveGuidanceInStage");
        var outOfStage = editor.State("ActiveGuidanceOutOfStage");
        var inHud = editor.State("ActiveGuidanceInHud");
        var waitForSwitch = editor.State("WaitForStageSwitch");
        var hasCinematic = editor.Choice("HasPendingCinematicAfterStageSwitch");

        where.Transition().Condition(HasGuidanceInStage).Effect(ChooseTargets).Target(inStage);
        where.Transition().Condition(HasGuidanceOutsideStage).Target(outOfStage);
        where.Transition().Target(inHud);

        inHud.Entry(PublishGuidanceInHudEvent);
        inHud.Exit(PublishGuidanceInHudEvent);
        foreach (var state in new[] { inStage, outOfStage, inHud })
        {
            state.Entry(ResetFocusCameraOnNextAutoGuidance);
            state.Event(_activeGuidanceEvent).Target(hasActive);
        }

        // Only a guidance in the HUD has a timeout. In the world the arrow stays until the errand is done.
        inHud.Entry(StartTimeoutTask);
        inHud.Exit(StopTimeoutTask);
        inHud.Event<CostOverlayDeductionConfirmedEvent>().Effect(ResetActiveGuidance).Target(hasAuto);
        inStage.Entry(StartLeading);
        inStage.Exit(StopLeading);
        inStage.Exit(DeactivateTargetHighlights);
        inStage.EventEffect<ExecutedZoneActionEvent>(executed => NoteAction(executed.Action));
        inStage.EventEffect<ExecutedServerActionEvent>(executed => NoteAction(executed.Action));
        inStage.EventEffect<ClickedOnWorldObjectEvent>(click => NoteClick(click.ReferenceId));
        inStage.EventEffect<EntityClickedEvent>(click => NoteClick(click.EntityId));
        foreach (var state in new[] { inStage, inHud })
        {
            state.Event<ZoneSwitchStageAction>().Effect(ResetActiveGuidance).Target(waitForSwitch);
            state.Event(_finishActiveGuidance).Effect(ResetActiveGuidance).Target(hasAuto);
        }

        inStage.Entry(ProvideGuidanceForClosestTarget);
        outOfStage.Event<ZoneSwitchStageAction>(FilterResults).Target(waitForSwitch);
        outOfStage.Event(_finishActiveGuidance).Effect(ResetActiveGuidance);
        waitForSwitch.EventDelayed<LoadMainHudStateEnteredEvent>().Target(hasCinematic);
        hasCinematic.Transition().Condition(_cinematicService.HasPendingCinematic).Effect(ResetActiveGuidance).Target(noGuidance);
        hasCinematic.Transition().Target(hasActive);
        return where;
    }

    private void SetupAutoGuidance(
        IStateChartEditor editor, IStateChartVertexEditor hasActive, IStateChartVertexEditor hasAuto, IStateChartStateEditor noGuidance)
    {
        var isInStage = editor.Choice("HasAutoGuidanceInStageChoice");
        var auto = editor.State("AutoGuidance");
        var checkSoon = editor.State("CheckAutoGuidanceDelayed");
        var checkLater = editor.State("CheckAutoGuidanceSecondDelayed");

        hasAuto.Transition().Condition(TriggerQyvAutoGuidance).Target(isInStage);
        hasAuto.Transition().Target(noGuidance);
        isInStage.Transition().Condition(HasGuidanceInStage).Target(auto);
        isInStage.Transition().Target(noGuidance);

        auto.Entry(ActivateAutoGuidanceTargetHighlights);
        auto.Exit(DeactivateTargetHighlights);
        noGuidance.Entry(ResetFocusCameraOnNextAutoGuidance);
        noGuidance.Entry(PublishGuidanceInHudEvent);
        noGuidance.Exit(PublishGuidanceInHudEvent);
        foreach (var state in new[] { auto, noGuidance })
        {
            state.Event<ZoneStorageChangedEvent>().Target(checkSoon);
            state.Event<ZoneQuestGoalsCompletedEvent>().Target(checkSoon);
            state.Event<WorldObjectsCreatedEvent>().Target(checkSoon);
            state.Event<ZoneProgressionBuildingLevelIncreasedEvent>().Target(checkSoon);
        }

        checkSoon.TransitionDelayed(hasAuto);
        checkLater.TransitionDelayed(hasAuto, SecondsAfterConstruction, SubscriptionOrigin.Zone);
        OnTargetRemoved(auto).Target(checkSoon);
        OnTargetRemoved(checkSoon);
        OnTargetRemoved(checkLater);
        OnTargetBuilt(auto).Target(checkLater);
        OnTargetBuilt(checkSoon).Target(checkLater);
        OnTargetBuilt(checkLater);
        foreach (var state in new[] { auto, noGuidance, checkSoon, checkLater })
        {
            state.Event(_activeGuidanceEvent).Target(hasActive);
            state.Event(_resetAutoGuidance).Target(hasActive);
        }
    }

    private IStateChartTransitionEditor OnTargetRemoved(IStateChartStateEditor state) =>
        state.Event<WorldObjectRemovedEvent>(removed => IsGuidanceTarget(removed.EntityId)).Effect(SetFocusCameraOnNextAutoGuidance);

    private IStateChartTransitionEditor OnTargetBuilt(IStateChartStateEditor state) => state
        .Event<ZoneBuildingStepIncreasedEvent>(step => step.CurrentStep == step.MaximumStep && IsGuidanceTarget(step.BuildingId))
        .Effect(SetFocusCameraOnNextAutoGuidance);

    private bool HasGuidanceInStage() => CurrentGuidance.Response is FoundInStage or FoundInStageHidden;

    private bool HasGuidanceOutsideStage() => CurrentGuidance.Response is FoundOutsideStage or FoundOutsideStageHidden;

    private bool HasUnveiledGuidance() => CurrentGuidance.Response == FoundInStage;

    private bool IsGuidanceTarget(EntityId entity) => CurrentGuidance.TargetLocations?.Exists(target => target.EntityId == entity) == true;

    private bool TriggerQyvAutoGuidance() => _gameWorldReferenceService.PlayerCharacter.IsAlive() && _autoSearch.TryAssign();

    /// <summary>
    /// Replaces a target in the fog, which can't be reached yet, with the obstacles that the player can clear on the way.
    /// </summary>
    private bool TryAssignWayThroughFog()
    {
        var hidden = CurrentGuidance.TargetLocations![0].EntityId;
        if (!_search.TryAssignUnveilGroup(Stage.UnveilInfo.GetUnveilGroupFromEntity(hidden), targetCell: null))
            return false;
        CurrentGuidance.TargetLocations!.Sort(CurrentGuidance.Sort!);
        State.IsTargetOnTheWay = true;
        return true;
    }

    /// <summary>
    /// Keeps the closest target that will be visible to the player, or the closest if none will be. In the fog it keeps a few.
    /// </summary>
    private void ChooseTargets()
    {
        if (!HasUnveiledGuidance() && !TryAssignWayThroughFog())
        {
            KeepFirst(HiddenGuidanceCap);
            return;
        }

        var targets = CurrentGuidance.TargetLocations!;
        var seen = targets.FindIndex(target => !WillBeHidden(target));
        if (seen > 0)
            targets[0] = targets[seen];
        KeepFirst(1);
    }

    private void KeepFirst(int count)
    {
        var targets = CurrentGuidance.TargetLocations!;
        if (targets.Count > count)
            targets.RemoveRange(count, targets.Count - count);
    }

    /// <summary>
    /// Keeps the targets on the stage to which the player travels. It always returns true, since the chart continues after every journey.
    /// </summary>
    private bool FilterResults(ZoneSwitchStageAction journey)
    {
        var answer = CurrentGuidance;
        answer.TargetLocations?.RemoveAll(target => target.StageId != journey.StageId);
        if (!HasGuidanceOutsideStage() || answer.TargetLocations is not { Count: > 0 } targets)
        {
            ResetActiveGuidance();
            return true;
        }

        targets.Sort(answer.Sort!);
        State.CurrentGuidance = answer with { Response = answer.Response == FoundOutsideStage ? FoundInStage : FoundInStageHidden };
        return true;
    }

    private void StartTimeoutTask() => State.TimeoutTask = _timedTaskService.AddTask(GuidanceTimeout, _ => FinishActiveGuidance());

    private void StopTimeoutTask()
    {
        if (State.TimeoutTask.IsValid)
            _timedTaskService.RemoveTask(ref State.TimeoutTask);
    }

    private void PublishGuidanceInHudEvent() => _messageHub.Publish(new GuidanceInHudEvent());

    private void SetFocusCameraOnNextAutoGuidance() => State.FocusCameraOnNextAutoGuidance = true;

    private void ResetFocusCameraOnNextAutoGuidance() => State.FocusCameraOnNextAutoGuidance = false;
}
