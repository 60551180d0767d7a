/*
 * Leads the chart from PlayEvent to the first step through a fixed row of waits. The entities come
 * first: WaitForEntities gathers them and completes the activity at once if all are loaded,
 * otherwise CheckLoading completes it on a later tick. Then two choices pass straight through or
 * wait for the HUD and the ground, and a last one may teleport the character. The time limit
 * covers the entities, not the later waits. Running out of time or skipping during the loading
 * leads to the finish state, so the cinematic still counts as finished.
 */
namespace Pallmere.Game.Story;

// This part waits for everything that the first step needs: the entities of the clips, the main HUD, and walkable ground.
public sealed partial class TutorialTimeline
{
    private const int EmergencyCancelCinematicDelayInSeconds = 30;

    private readonly HashSet<EntityId> _entitesUsedInTimeline = [];
    private IStateChartDoActivity? _entitiesLoadingActivity;
    private float _entitiesLoadingTime;
    private EntityId? _waitingForItem;

    private void SetupPreparation(IStateChartEditor editor, IStateChartStateEditor playing, IStateChartStateEditor finish)
    {
        var awaiting = editor.State("Awaiting");
        var preparing = editor.State("PreparingToPlay");
        var hudChoice = editor.Choice("waitForMainHudChoice");
        var waitForHud = editor.State("WaitForMainHudState");
        var groundChoice = editor.Choice("WaitForNavMesh");
        var waitForGround = editor.State("WaitForNavMeshState");
        var teleportChoice = editor.Choice("TeleportCharacterChoice");

        editor.Initial("Initial").Transition().Target(awaiting);
        awaiting.Event(PlayEvent).Target(preparing);
        EachFrameIn(preparing, CheckLoading);
        preparing.Do(WaitForEntities);
        preparing.On<FastForwardCinematicAction>().Target(finish);
        preparing.Event(EmergencyCancelCinematic).Target(finish);
        preparing.Transition().Target(hudChoice);

        hudChoice.Transition().Condition(MustWaitForMainHud).Target(waitForHud);
        hudChoice.Transition().Target(groundChoice);
        waitForHud.EventDelayed<MainHudStateEnteredEvent>().Target(groundChoice);

        groundChoice.Transition().Condition(() => _locator.NavMeshBuilderService.IsNavMeshReady()).Target(teleportChoice);
        groundChoice.Transition().Target(waitForGround);
        waitForGround.On<FastForwardCinematicAction>().Target(finish);
        // The event leads back to the choice and not onwards, so the ground is checked again, and
        // the wait starts anew if it still isn't ready.
        waitForGround.On<NavMeshReadyEvent>().Target(groundChoice);
        waitForGround.Entry(() => _locator.NavMeshBuilderService.SetNavMeshUpdatingEnabled(true));
        // While the main HUD is active, it needs the updates of the ground, so they stay on.
        waitForGround.Exit(() => _locator.NavMeshBuilderService.SetNavMeshUpdatingEnabled(_locator.MainHudService.IsMainHudStateActive()));

        // If the teleport fails, Attempt sets Status to Finished. The chart still enters Playing,
        // but ProgressTimeline then returns without a step, and the choice after it leads to the
        // finish.
        teleportChoice.Transition()
            .Condition(() => ShouldTeleportCharacter && TeleportMarker.IsValid && _isFirstTimelineToPlayAfterGameStart)
            .Effect(() => Attempt(static timeline => timeline.TeleportCharacter())).Target(playing);
        teleportChoice.Transition().Target(playing);
    }

    private void WaitForEntities(IStateChartDoActivity activity)
    {
        var info = _locator.ZoneinfoService;
        TutorialTimelineUtils.GatherEntitiesToPreload(this, _entitesUsedInTimeline);
        // The player's character is left out under both of its ids. Markers are places computed
        // from a cell of the game design, so they have no view to wait for.
        _entitesUsedInTimeline.RemoveWhere(id => id == EntityIdConstants.PlayerCharacter
            || id == info.Player.CharacterState.PlayerCharacterEntity || info.GameDesign.Markers.Contains(id));
        foreach (var entity in _entitesUsedInTimeline.Where(id => IsParked(id) && !IsLoaded(id)))
            MessageHub.Publish(new ParkedNpcUsedInTimelineEvent(entity));

        // CheckLoading completes this activity on a later tick, so it has to be stored even if
        // something is still missing. With no entities at all, AreAllLoaded is true and the wait
        // ends here.
        _entitiesLoadingActivity = activity;
        if (AreAllLoaded())
            activity.Complete();

        bool IsParked(EntityId id) => !info.Stage.EntityQuery.DoesNotExists(id, Has.LocationState) && info.Stage.Location.IsParked(id);
    }

    private void CheckLoading(float delta)
    {
        _entitiesLoadingTime += delta;
        // The limit is tested before the entities. With ticks of 0.5 seconds, the 60th reaches
        // exactly 30 and still checks them, while the 61st cancels even if all have just been
        // loaded.
        if (_entitiesLoadingTime > EmergencyCancelCinematicDelayInSeconds)
        {
            _locator.CrashtrackingLogService.LogNonFatalException(
                $"Cinematic loading time exceeded {EmergencyCancelCinematicDelayInSeconds}[s] while trying "
                + $"to load cinematic with ID {CinematicId}. Waiting for: '{_waitingForItem}'");
            _stateChart!.Trigger(EmergencyCancelCinematic);
        }
        else if (AreAllLoaded())
        {
            _entitiesLoadingActivity!.Complete();
        }
    }

    private bool AreAllLoaded() => _entitesUsedInTimeline.All(IsLoaded);

    private bool IsLoaded(EntityId entity)
    {
        if (_locator.GameWorldReferenceService.TryGetWorldReference(entity, out var subject))
            return subject.IsViewLoaded;
        // Kept for the log message of CheckLoading, which names the entity that was last found
        // missing from the world.
        _waitingForItem = entity;
        return false;
    }

    /// <summary>Returns whether to wait for the main HUD. A cinematic that hides the HUD would wait for ever.</summary>
    private bool MustWaitForMainHud() =>
        _locator.ZoneinfoService.GameDesign.Cinematics.TryGet(CinematicId.ZoneType) is { WaitForMainHud: true, InGameCinematic: true }
        && !_locator.MainHudService.IsMainHudStateActive();

    /// <summary>
    /// The chart checks the marker before this call, because PositionOf returns the default vector
    /// for an invalid reference, and the character would be moved there.
    /// </summary>
    private void TeleportCharacter()
    {
        var place = _locator.PositionOf(TeleportMarker);
        AiUtils.TeleportAIToTarget(_locator.CharacterOf(EntityIdConstants.PlayerCharacter).NavMeshAgent, place, Quaternion.Identity);
        _locator.GameCamera.MoveCameraTarget(place, 0, Eases.OutQuad);
    }
}
