/*
 * Builds the state chart that takes a guidance from request to end. The first choice asks for an
 * active guidance and sorts it by where its target was found: in the stage, in the HUD or by way
 * of a screen. Without one, the automatic guidance searches for a target, and if that finds
 * nothing in the stage, the chart rests in NoGuidance. Entry and exit actions switch highlights
 * and HUD hints. The conditions read CurrentGuidance and State, which some conditions and effects
 * also change, so the order of transitions matters.
 */
using static Pallmere.Game.Story.GuidanceResponse;

namespace Pallmere.Game.Story;

// This part decides when a guidance ends, and when the service points at something by itself.
public sealed partial class DeepLinkGuidanceService : IStateChartSetup
{
    /// <summary>
    /// How long CheckAutoGuidanceSecondDelayed waits after a target has been fully built before the
    /// next search.
    /// </summary>
    private const float SecondsAfterConstruction = 1;

    private readonly IStateChartEvent _activeGuidanceEvent = StateChartFactory.CreateEvent("evActiveGuidance");
    private readonly IStateChartEvent _finishActiveGuidance = StateChartFactory.CreateEvent("evGameWorldInteraction");
    /// <summary>
    /// Heard by the states of the automatic guidance, which go back to the first choice and so
    /// search again.
    /// </summary>
    private readonly IStateChartEvent _resetAutoGuidance = StateChartFactory.CreateEvent("evResetAutoGuidance");
    private readonly IStateChartEvent _stopServiceEvent = StateChartFactory.CreateEvent("evStopService");

    public void SetupStateChart(IStateChartEditor editor) =>
        editor.StateUntil("DeepLinkGuidanceService", _stopServiceEvent).Nest(SetupGuidanceStateChart);

    private void SetupGuidanceStateChart(IStateChartEditor editor)
    {
        // The choices and NoGuidance are created before the setup methods run, because the
        // transitions of those methods lead back to them.
        var hasActive = editor.Choice("HasActiveGuidanceChoice");
        var hasAuto = editor.Choice("HasAutoGuidanceChoice");
        var noGuidance = editor.State("NoGuidance");
        editor.Initial().Transition().Target(hasActive);
        var journey = SetupJourney(editor, hasActive, hasAuto, noGuidance);
        hasActive.Transition().Condition(() => State.ActiveGuidance).Target(SetupActiveGuidance(editor, hasActive, hasAuto, journey));
        hasActive.Transition().Target(hasAuto);
        SetupAutoGuidance(editor, hasActive, hasAuto, noGuidance, journey);
    }

    private IStateChartVertexEditor SetupJourney(
        IStateChartEditor editor, IStateChartVertexEditor hasActive, IStateChartVertexEditor hasAuto, IStateChartVertexEditor noGuidance)
    {
        var journey = editor.State("WaitForStageSwitch");
        var arrival = editor.Choice("HasPendingCinematicAfterStageSwitch");
        // Whoever is met on arrival speaks first.
        journey.EventDelayed<MainHudStateEnteredEvent>().Target(arrival);
        // The order decides: a guidance that can be resumed goes before a waiting cinematic, and
        // only without either is the automatic guidance tried.
        arrival.Transition().Condition(TryResume).Target(hasActive);
        arrival.Transition().Condition(_cinematicService.HasPendingCinematic).Effect(ResetActiveGuidance).Target(noGuidance);
        arrival.Transition().Effect(ResetActiveGuidance).Target(hasAuto);
        return journey;
    }

    /// <summary>
    /// Returns the choice that sorts an active guidance by its answer. The last transition has no
    /// condition, so answers that are neither in the stage nor in the HUD, such as
    /// FoundOutsideStage or FoundInBuildMenu, wait for a screen.
    /// </summary>
    private IStateChartVertexEditor SetupActiveGuidance(
        IStateChartEditor editor, IStateChartVertexEditor hasActive, IStateChartVertexEditor hasAuto, IStateChartVertexEditor journey)
    {
        var where = editor.Choice("HasActiveGuidanceInStageChoice");
        var inStage = editor.State("ActiveGuidanceInStage");
        var toScreen = editor.State("ActiveGuidanceToScreen");
        var onScreen = editor.State("ActiveGuidanceOnScreen");
        var afterScreen = editor.Choice("HasActiveGuidanceAfterScreen");
        var inHud = editor.State("ActiveGuidanceInHud");

        where.Transition().Condition(HasGuidanceInStage).Effect(ChooseTargets).Target(inStage);
        where.Transition().Condition(HasGuidanceInHud).Target(inHud);
        where.Transition().Target(toScreen);

        // Published on entry and on exit, so that listeners hear both when the hint begins and
        // when it ends.
        inHud.Entry(PublishGuidanceInHudEvent);
        inHud.Exit(PublishGuidanceInHudEvent);
        inHud.EventEffect<ExecutedZoneActionEvent>(_ => NoteActionInHud());
        foreach (var state in new[] { inStage, toScreen, onScreen, inHud })
        {
            // A request to focus that was left by the automatic guidance would otherwise move the
            // camera when that guidance takes over again.
            state.Entry(ResetFocusCameraOnNextAutoGuidance);
            state.Event(_activeGuidanceEvent).Target(hasActive);
            state.Event(_finishActiveGuidance).Effect(ResetActiveGuidance).Target(hasAuto);
            state.Event<ZoneSwitchStageAction>().Effect(ResetActiveGuidance).Target(journey);
        }

        inStage.Entry(StartLeading);
        inStage.Exit(StopLeading);
        // Walks the current target list, so a target that has been dropped from the list before
        // this runs isn't reached and keeps its marker.
        inStage.Exit(DeactivateTargetHighlights);
        inStage.EventEffect<ExecutedZoneActionEvent>(executed => NoteAction(executed.Action));
        inStage.EventEffect<ExecutedServerActionEvent>(executed => NoteAction(executed.Action));
        inStage.EventEffect<ClickedOnWorldObjectEvent>(click => NoteClick(click.ReferenceId));
        inStage.EventEffect<EntityClickedEvent>(click => NoteClick(click.EntityId));
        // ChooseTargets has run as the effect of the transition into this state, so the first
        // element is already the target to show.
        inStage.Entry(ProvideGuidanceForClosestTarget);
        // A request that came with a journey was answered before the arrival, which turns the camera to the farmer.
        inStage.EventEffect<LoadMainHudStateEnteredEvent>(_ => MoveCameraToClosestTarget());

        // The screen reads the answer when it opens. Who closes it may have bought what leads on. Who closes the map can travel later.
        toScreen.Entry(() => State.ContinuesElsewhere = IsElsewhere());
        // No condition narrows this event: whichever screen opens first moves the chart on.
        toScreen.Event<UiHudStateEvents.OpenUiCommand>().Target(onScreen);
        onScreen.Event<MainHudStateEnteredEvent>().Target(afterScreen);
        afterScreen.Transition().Condition(TryLeadOnHere).Target(where);
        afterScreen.Transition().Effect(LeaveScreen).Target(hasAuto);
        return where;
    }

    private void SetupAutoGuidance(
        IStateChartEditor editor, IStateChartVertexEditor hasActive, IStateChartVertexEditor hasAuto, IStateChartStateEditor noGuidance,
        IStateChartVertexEditor journey)
    {
        var isInStage = editor.Choice("HasAutoGuidanceInStageChoice");
        var auto = editor.State("AutoGuidance");
        var checkSoon = editor.State("CheckAutoGuidanceDelayed");
        var checkLater = editor.State("CheckAutoGuidanceSecondDelayed");

        // The condition also performs the search, and the next choice reads its answer.
        hasAuto.Transition().Condition(TriggerQyvAutoGuidance).Target(isInStage);
        hasAuto.Transition().Target(noGuidance);
        // Runs before the entry action of AutoGuidance, so the highlights go to the targets on the
        // way and not to the one in the fog.
        isInStage.Transition().Condition(HasGuidanceInStage).Effect(LeaveFogOut).Target(auto);
        isInStage.Transition().Target(noGuidance);

        auto.Entry(ActivateAutoGuidanceTargetHighlights);
        auto.Exit(DeactivateTargetHighlights);
        noGuidance.Entry(ResetFocusCameraOnNextAutoGuidance);
        noGuidance.Entry(PublishGuidanceInHudEvent);
        noGuidance.Exit(PublishGuidanceInHudEvent);
        foreach (var state in new[] { auto, noGuidance })
        {
            // These events can change what the search would find, so they lead to a new one.
            state.Event<ZoneStorageChangedEvent>().Target(checkSoon);
            state.Event<ZoneQuestGoalsCompletedEvent>().Target(checkSoon);
            state.Event<WorldObjectsCreatedEvent>().Target(checkSoon);
            state.Event<ZoneProgressionBuildingLevelIncreasedEvent>().Target(checkSoon);
        }

        // The refresh events above aren't heard during this wait, so a burst of them leads to a
        // single search.
        checkSoon.TransitionDelayed(hasAuto);
        checkLater.TransitionDelayed(hasAuto, SecondsAfterConstruction, SubscriptionOrigin.Zone);
        OnTargetRemoved(auto).Target(checkSoon);
        // Without a Target the state stays as it is and the event only sets the focus flag. The
        // pending check then moves the camera if it finds something.
        OnTargetRemoved(checkSoon);
        OnTargetRemoved(checkLater);
        OnTargetBuilt(auto).Target(checkLater);
        // A target completed during the short wait switches to the longer one.
        OnTargetBuilt(checkSoon).Target(checkLater);
        OnTargetBuilt(checkLater);
        foreach (var state in new[] { auto, noGuidance, checkSoon, checkLater })
        {
            state.Event(_activeGuidanceEvent).Target(hasActive);
            state.Event(_resetAutoGuidance).Target(hasActive);
            // A stage switch only counts as a journey if the last guidance to a screen pointed
            // elsewhere; otherwise these states stay.
            state.Event<ZoneSwitchStageAction>(_ => State.ContinuesElsewhere).Target(journey);
        }
    }

    /// <summary>
    /// Returns the transition without a target, so that the caller can add one or leave the chart
    /// in its state.
    /// </summary>
    private IStateChartTransitionEditor OnTargetRemoved(IStateChartStateEditor state) =>
        state.Event<WorldObjectRemovedEvent>(removed => IsGuidanceTarget(removed.EntityId)).Effect(SetFocusCameraOnNextAutoGuidance);

    /// <summary>
    /// Only the last building step counts: with a maximum of 3, steps 1 and 2 are ignored.
    /// </summary>
    private IStateChartTransitionEditor OnTargetBuilt(IStateChartStateEditor state) => state
        .Event<ZoneBuildingStepIncreasedEvent>(step => step.CurrentStep == step.MaximumStep && IsGuidanceTarget(step.BuildingId))
        .Effect(SetFocusCameraOnNextAutoGuidance);

    private bool HasGuidanceInStage() => CurrentGuidance.Response is FoundInStage or FoundInStageHidden;

    /// <summary>Returns whether a button of the HUD guides the player, and not a screen that has been opened.</summary>
    private bool HasGuidanceInHud() =>
        CurrentGuidance.Response is NotFound or FoundInQuestShortcuts or FoundInMergeOrder or FoundInDynamite;

    /// <summary>Returns whether the player has to travel first.</summary>
    private bool IsElsewhere() => CurrentGuidance.Response
            is FoundOutsideStage or FoundOutsideStageHidden or FoundInWorldMap or FoundInMultiStageEventSceneScreen
        || CurrentGuidance.Response == FoundInBuildMenu && _search.CurrentStageType != ZoneStageType.Buildable;

    private bool HasUnveiledGuidance() => CurrentGuidance.Response == FoundInStage;

    /// <summary>
    /// False when there is no target list at all.
    /// </summary>
    private bool IsGuidanceTarget(EntityId entity) => CurrentGuidance.TargetLocations?.Exists(target => target.EntityId == entity) == true;

    /// <summary>
    /// No search takes place unless the player's character is alive.
    /// </summary>
    private bool TriggerQyvAutoGuidance() => _gameWorldReferenceService.PlayerCharacter.IsAlive() && _autoSearch.TryAssign();

    /// <summary>
    /// Replaces a target in the fog, which can't be reached yet, with the obstacles that the player can clear on the way, or with what lifts
    /// the fog. That may lie in the fog itself.
    /// </summary>
    private bool TryAssignWayThroughFog()
    {
        var answer = CurrentGuidance;
        // Keeps the loop finite. If the way out of area A leads to a target in area B, and that
        // one back to A, the loop ends when A comes up again.
        var seen = new HashSet<UnveilGroupId>();
        while (CurrentGuidance.Response == FoundInStageHidden)
        {
            var area = Stage.UnveilInfo.GetUnveilGroupFromEntity(CurrentGuidance.TargetLocations![0].EntityId);
            // Obstacles in the area are tried first, and a quest only if that fails. The loop ends
            // if neither gives a new answer.
            if (!seen.Add(area) || !_search.TryAssignUnveilGroup(area, targetCell: null) && !_search.TryAssignQuestThatUnveils(area))
                break;
        }

        // True only if the search ended at a target in the open. Another end, such as an answer
        // outside the stage, brings back the first answer below.
        State.IsTargetOnTheWay = HasUnveiledGuidance();
        // The list now holds other targets, and both ChooseTargets and the camera take its first
        // element as the closest.
        if (State.IsTargetOnTheWay)
            CurrentGuidance.TargetLocations!.Sort(CurrentGuidance.Sort!);
        else
            State.CurrentGuidance = answer;
        return State.IsTargetOnTheWay;
    }

    private void LeaveFogOut()
    {
        if (!HasUnveiledGuidance())
            TryAssignWayThroughFog();
    }

    /// <summary>
    /// Keeps the closest target that will be visible to the player, or the closest if none will be. In the fog it keeps a few.
    /// </summary>
    private void ChooseTargets()
    {
        if (!HasUnveiledGuidance() && !TryAssignWayThroughFog())
        {
            // No way through the fog was found, so the targets stay hidden ones.
            KeepFirst(HiddenGuidanceCap);
            return;
        }

        var targets = CurrentGuidance.TargetLocations!;
        // Gives -1 if no target will be visible and 0 if the closest will be; in both cases the
        // first stays. If only the third of three will be visible, the result is 2: that target
        // moves to the front, and KeepFirst(1) drops the rest.
        var seen = targets.FindIndex(target => !WillBeHidden(target));
        if (seen > 0)
            targets[0] = targets[seen];
        KeepFirst(1);
    }

    private void KeepFirst(int count)
    {
        var targets = CurrentGuidance.TargetLocations!;
        // Shortens the list in place and from its end, so the closest targets remain. A shorter
        // list is left alone.
        if (targets.Count > count)
            targets.RemoveRange(count, targets.Count - count);
    }

    private void LeaveScreen()
    {
        // ContinuesElsewhere was noted before the screen opened, so this is true only if the
        // guidance led to another place.
        State.HasClosedMap = State.ContinuesElsewhere;
        // Otherwise the build menu would show its arrow again when the player opens it for something else.
        ResetLastSearch();
        ResetActiveGuidance();
    }

    private void PublishGuidanceInHudEvent() => _messageHub.Publish(new GuidanceInHudEvent());

    /// <summary>
    /// The flag works once: ActivateAutoGuidanceTargetHighlights reads it and then clears it,
    /// whether or not the camera moved.
    /// </summary>
    private void SetFocusCameraOnNextAutoGuidance() => State.FocusCameraOnNextAutoGuidance = true;

    private void ResetFocusCameraOnNextAutoGuidance() => State.FocusCameraOnNextAutoGuidance = false;
}
