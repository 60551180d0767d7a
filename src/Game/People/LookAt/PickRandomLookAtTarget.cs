namespace Pallmere.Game.People;

/// <summary>Lets a standing character look around.</summary>
public sealed class PickRandomLookAtTarget : Component
{
    /// <summary>The tag of the animator's states in which the head can turn freely.</summary>
    public const string LookAtTag = "lookat";

    private const float Motionless = 0.01f;

    private double _lastUpdateTime;

    [Install] public ITickProvider TickProvider = null!;
    [Install] public ICharacterLookAtService LookAtService = null!;

    public required LookAtTargetController Controller { get; init; }

    public LookAtTarget? OwnTarget { get; init; }

    public float MinRange { get; init; } = 0.5f;

    public float MaxRange { get; init; } = 6;

    /// <summary>The angle of the whole cone in degrees.</summary>
    public float VisionAngleLimit { get; init; } = 180;

    /// <summary>The seconds between two targets.</summary>
    public float ChangeInterval { get; init; } = 5;

    public float ChanceToPickTarget { get; init; } = 0.75f;

    public bool IsInValidLookAtAnimationState { get; private set; }

    public bool IsPickingTargetsAllowed => LookAtService.AllowPickingTargets && IsInValidLookAtAnimationState;

    protected override void OnEnabled() => TickProvider.Subscribe(Tick, SubscriptionOrigin.System, TriggerType.OncePer200MsGameTime);

    protected override void OnDisabled()
    {
        TickProvider.Unsubscribe(Tick, TriggerType.OncePer200MsGameTime);
        Controller.ClearTarget();
    }

    private void Tick(float delta)
    {
        if (!Controller.IsVisible)
            return;
        CheckAnimationState();
        var mustDropTarget = Controller.HasTarget && !IsPickingTargetsAllowed;
        if (!mustDropTarget && Time.Now < _lastUpdateTime + ChangeInterval)
            return;
        _lastUpdateTime = Time.Now;
        PickNewTarget();
    }

    private void CheckAnimationState()
    {
        var animator = Controller.Animator;
        IsInValidLookAtAnimationState = animator.Current?.Tag == LookAtTag
            && animator.GetFloat(MovementLayerData.ForwardHash) <= Motionless
                && animator.GetFloat(MovementLayerData.TurnHash) <= Motionless;
    }

    private void PickNewTarget()
    {
        var eyes = Controller.EyeCenter;
        if (Luck.Dice.Chance(ChanceToPickTarget) && IsPickingTargetsAllowed
            && LookAtService.GetRandomTargetInRange(
                eyes.Position, MinRange, MaxRange, eyes.Forward, VisionAngleLimit, OwnTarget) is { } target)
        {
            Controller.LookAtTarget(target.Transform, target.Offset);
        }
        else
        {
            Controller.ClearTarget();
        }
    }
}
