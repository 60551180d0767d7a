using Pallmere.Shared.Characters;

namespace Pallmere.Game.People;

/// <summary>Remembers what a character looks at, and turns its head there while the character is visible.</summary>
public sealed class LookAtTargetController : Component
{
    private const float FarAway = 100;

    private readonly List<Renderer> _renderers = [];
    private TimedTask _clearTargetTask;

    [Install] public ITickProvider TickProvider = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;
    [Install] public ICharacterLookAtService LookAtService = null!;

    public required Animator Animator { get; init; }

    public required Transform EyeCenter { get; init; }

    /// <summary>The constraints that turn the bones. Parents come before their children.</summary>
    public List<LimitedLookAtConstraint> Constraints { get; init; } = [];

    public bool HasTarget { get; private set; }

    public Transform? Target { get; private set; }

    /// <summary>The offset relative to the target. Without a target it is a position in the world.</summary>
    public Vector3 TargetOffset { get; private set; }

    public bool IsVisible { get; private set; }

    public Vector3 TargetPosition => HasTarget && Target != null ? Target.ToWorldPoint(TargetOffset) : TargetOffset;

    public void LookAtTarget(Transform? target, Vector3 offset = default)
    {
        Target = target;
        TargetOffset = offset;
        HasTarget = true;
        SetTargetsOnConstraints();
    }

    public void LookAtPosition(Vector3 position) => LookAtTarget(null, position);

    public void LookIntoDirection(Vector3 direction) => LookAtPosition(EyeCenter.Position + direction * FarAway);

    public void LookAtTargetForDuration(Transform target, float duration) => LookAtTargetForDuration(target, default, duration);

    /// <summary>Looks at the target for a time. A duration of 0 has no end.</summary>
    public void LookAtTargetForDuration(Transform? target, Vector3 offset, float duration)
    {
        LookAtTarget(target, offset);
        TimedTaskService.RemoveTask(ref _clearTargetTask);
        if (duration > 0)
            _clearTargetTask = TimedTaskService.AddTask(duration, _ => ClearTarget());
    }

    public void AdjustTargetOffset(Vector3 position)
    {
        if (HasTarget)
            LookAtTarget(Target, GetOffsetFromTargetPosition(position));
    }

    public Vector3 GetOffsetFromTargetPosition(Vector3 position) => Target?.ToLocalPoint(position) ?? position;

    public void ClearTarget()
    {
        HasTarget = false;
        SetTargetsOnConstraints();
    }

    public void AddConstraint(LimitedLookAtConstraint constraint)
    {
        if (Constraints.Contains(constraint))
            return;
        Constraints.Add(constraint);
        RemoveInvalidConstraints();
        ReorderConstraintsByHierarchy();
        SetTargetsOnConstraints();
        constraint.ResetRestRotation();
    }

    public void RemoveConstraint(LimitedLookAtConstraint constraint) => Constraints.Remove(constraint);

    protected override void OnEnabled()
    {
        TickProvider.Subscribe(Tick, SubscriptionOrigin.System, TriggerType.OncePerLateUpdate);
        _renderers.Clear();
        SetTargetsOnConstraints();
    }

    protected override void OnDisabled()
    {
        TimedTaskService.RemoveTask(ref _clearTargetTask);
        TickProvider.Unsubscribe(Tick, TriggerType.OncePerLateUpdate);
    }

    private void Tick(float delta)
    {
        if (!LookAtService.ConstraintsActive)
            return;
        IsVisible = IsOnScreen();
        if (HasTarget && Target?.SceneObject.IsAlive() == false)
            ClearTarget();
        if (IsVisible)
            UpdateConstraintsAtRuntime(delta);
    }

    private bool IsOnScreen()
    {
        // An avatar's clothes are added after it was created, and they change.
        if (_renderers.Count == 0 || _renderers.Exists(static renderer => !renderer.IsAlive()))
        {
            _renderers.Clear();
            Animator.SceneObject.GetAllInChildren(_renderers);
        }

        return SceneObject.GetInParents<ModelView>() != null || _renderers.Exists(static renderer => renderer.IsVisible);
    }

    private void UpdateConstraintsAtRuntime(float delta)
    {
        foreach (var constraint in Constraints)
        {
            if (constraint.Enabled)
                constraint.UpdateConstraintAtRuntime(delta);
        }
    }

    private void SetTargetsOnConstraints()
    {
        foreach (var constraint in Constraints)
        {
            constraint.HasTarget = HasTarget;
            constraint.Target = Target;
            constraint.TargetOffset = TargetOffset;
        }
    }

    private void RemoveInvalidConstraints() => Constraints.RemoveAll(static constraint => !constraint.IsAlive());

    private void ReorderConstraintsByHierarchy()
    {
        Constraints.Sort(static (first, second) => DepthOf(first.SceneObject) - DepthOf(second.SceneObject));

        static int DepthOf(SceneObject bone) => bone.Parent == null ? 0 : DepthOf(bone.Parent) + 1;
    }
}
