/*
 * Translates puzzle events into animator parameters and refreshes the walkable ground once the
 * movement is over. OnStarted finds the entity and sets the initial state; later events update it.
 * Both delays are timed tasks, which are cancelled when the component is disabled.
 */
namespace Pallmere.Game.World;

/// <summary>Sets the parameters of a piece's animator: the state of the piece, and whether its puzzle is solved.</summary>
public sealed class WorldPuzzlePieceView : Component
{
    private EntityId _entityId;
    /// <summary>
    /// Set as soon as the solution is known, before the delayed animation, so that further events
    /// don't schedule it twice.
    /// </summary>
    private bool _isSolved;
    private TimedTask _solveAnimationTask;
    private TimedTask _updateNavMeshTask;

    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;

    public required Animator Animator { get; init; }

    /// <summary>The ground that the animation moves. It is updated when the movement has ended.</summary>
    public AddNavMesh? NavMeshModifier { get; init; }

    public float SolveAnimationDelaySecs { get; init; } = 1;

    public float UpdateNavMeshAnimationDelaySecs { get; init; } = 1;

    private IZoneWorldPuzzleInfo Puzzles => InfoService.Stage.WorldPuzzle;

    protected override void OnEnabled()
    {
        MessageHub.Subscribe<ZoneWorldPuzzlePieceStateChangedEvent>(OnPieceStateChanged, this);
        MessageHub.Subscribe<ZoneWorldPuzzleSolvedEvent>(OnPuzzleSolved, this);
    }

    protected override void OnStarted()
    {
        _entityId = SceneObject.GetInParents<WorldObjectComponent>()?.EntityId ?? EntityId.Invalid;
        // A model in the photo studio belongs to no entity.
        if (_entityId.IsInvalid)
            return;
        UpdatePieceState();
        // A puzzle that is already solved is shown so without the delay. The trigger comes last,
        // when both parameters hold their values.
        Animator.SetBool("Solved", _isSolved = Puzzles.IsPuzzleOfWorldPuzzlePieceSolved(_entityId));
        Animator.SetTrigger("Initialize");
    }

    protected override void OnDisabled()
    {
        Cancel(ref _solveAnimationTask);
        Cancel(ref _updateNavMeshTask);
        MessageHub.UnsubscribeAll(this);
    }

    private void OnPieceStateChanged(ZoneWorldPuzzlePieceStateChangedEvent changed)
    {
        if (changed.EntityId == _entityId)
            UpdatePieceState();
    }

    private void OnPuzzleSolved(ZoneWorldPuzzleSolvedEvent solved)
    {
        if (_isSolved || _entityId.IsInvalid)
            return;
        // The event may concern another puzzle, so the state of this piece's own puzzle decides.
        _isSolved = Puzzles.IsPuzzleOfWorldPuzzlePieceSolved(_entityId);
        if (_isSolved)
            _solveAnimationTask = TimedTaskService.AddTask(SolveAnimationDelaySecs, _ => PlaySolveAnimation());
    }

    private void UpdatePieceState()
    {
        Animator.SetInteger("Activity", Puzzles.GetPuzzlePieceState(_entityId));
        ScheduleNavMeshUpdate(finishPending: false);
    }

    private void PlaySolveAnimation()
    {
        _solveAnimationTask = default;
        Animator.SetBool("Solved", true);
        ScheduleNavMeshUpdate(finishPending: true);
    }

    /// <summary>
    /// Each call restarts the delay. With 1 second, changes at 0 and 0.6 give one update at 1.6.
    /// </summary>
    private void ScheduleNavMeshUpdate(bool finishPending)
    {
        if (NavMeshModifier is not { IsRunning: true } ground)
            return;
        // The solve animation starts a new movement, so an update still pending from the last turn
        // is carried out now rather than postponed.
        if (finishPending && _updateNavMeshTask.IsValid)
            ground.UpdateNavMeshSource();
        Cancel(ref _updateNavMeshTask);
        _updateNavMeshTask = TimedTaskService.AddTask(UpdateNavMeshAnimationDelaySecs, _ =>
        {
            // Cleared first, so that a finished task doesn't count as pending.
            _updateNavMeshTask = default;
            ground.UpdateNavMeshSource();
        });
    }

    private void Cancel(ref TimedTask task)
    {
        if (task.IsValid)
            TimedTaskService.RemoveTask(ref task);
    }
}
