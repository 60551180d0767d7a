namespace Pallmere.Game.Farm;

/// <summary>A character who comes out of the door when there is work, and goes back in afterwards.</summary>
public sealed class CommutingNpcView : NpcBuildingView
{
    private const float WalkingSpeed = 1.5f;

    /// <summary>The walking speed as a share of the running animation's speed.</summary>
    private const float Pace = 0.2f;

    private (int Activity, int Variant)? _task;
    private bool _isWalking;

    [Install] public IInfoService InfoService = null!;

    /// <summary>
    /// Creates the figure. The parameter is true if the character itself is elsewhere on the stage, so that a stand-in is needed.
    /// </summary>
    public required Func<bool, SceneObject> NewWorker { get; init; }

    /// <summary>The activity in which nobody is outside.</summary>
    public required int RestingActivity { get; init; }

    public required Vector3 Door { get; init; }

    public required Vector3 Workplace { get; init; }

    /// <summary>The rotation at the workplace in degrees.</summary>
    public required float Facing { get; init; }

    /// <summary>Returns whether the villager is outside on the stage.</summary>
    public static bool IsAbout(IInfoService info, ZoneTypeNames.Key villager) => info.Stage.EntityQuery
        .GetAll(StageLoadingService.ObjectFilter, info.Player.Stage.CurrentStage, villager).Any();

    public override void SetActivity(int activityNumber, int variationNumber, bool force)
    {
        var isFirst = _task == null;
        var wasResting = _task is not var (activity, _) || activity == RestingActivity;
        _task = (activityNumber, variationNumber);
        if (activityNumber == RestingActivity)
        {
            if (!wasResting)
                WalkTo(Door, GoIn);
            return;
        }

        if (wasResting)
            ComeOut(isFirst ? Workplace : Door);
        if (!_isWalking)
            base.SetActivity(activityNumber, variationNumber, force);
    }

    private void ComeOut(Vector3 from)
    {
        if (NpcAnimator == null)
        {
            var worker = NewWorker(IsAbout(InfoService, NPC));
            worker.SetParent(SceneObject, keepWorldPlacement: false);
            worker.Transform.LocalPosition = from;
            NpcAnimator = worker.Get<Animator>()!;
        }

        WalkTo(Workplace, BeginTask);
    }

    private void WalkTo(Vector3 place, Action then)
    {
        Tween.KillAll(this);
        var walker = NpcAnimator!.Transform;
        var way = place - walker.LocalPosition;
        if (way.IsZero())
        {
            then();
            return;
        }

        _isWalking = true;
        walker.LocalRotation = Rotation.Look(way);
        NpcAnimator.SetActivity(0, 0, force: false);
        NpcAnimator.SetFloat(MovementLayerData.ForwardHash, Pace);
        Tween.Value(walker.LocalPosition, place, way.Length() / WalkingSpeed, at => walker.LocalPosition = at)
            .With(Eases.Linear).For(this).Then(then).Play();
    }

    private void BeginTask()
    {
        _isWalking = false;
        NpcAnimator!.Transform.LocalRotation = Rotation.Euler(0, Facing, 0);
        NpcAnimator.SetFloat(MovementLayerData.ForwardHash, 0);
        base.SetActivity(_task!.Value.Activity, _task.Value.Variant, force: false);
    }

    private void GoIn()
    {
        _isWalking = false;
        NpcAnimator!.SceneObject.Destroy();
        NpcAnimator = null;
    }
}
