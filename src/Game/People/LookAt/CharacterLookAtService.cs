namespace Pallmere.Game.People;

public sealed class CharacterLookAtServiceState : IServiceData
{
    public List<LookAtTarget> Targets { get; } = [];

    public List<LookAtTarget> TargetsInRange { get; } = [];

    public bool ConstraintsActive { get; set; } = true;

    public bool AllowPickingTargets { get; set; } = true;
}

/// <inheritdoc cref="ICharacterLookAtService"/>
public sealed class CharacterLookAtService : BaseService<CharacterLookAtServiceState>, ICharacterLookAtService
{
    private const float GlanceSeconds = 2;

    private static readonly Vector3 GlanceHeight = new(0, 2, 0);

    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;

    public bool PlayerLooksAtSelectedObjects { get; init; }

    public Random Random { get; init; } = new(1);

    public bool ConstraintsActive { get => IsActive && State.ConstraintsActive; set => State.ConstraintsActive = value; }

    public bool AllowPickingTargets { get => IsActive && State.AllowPickingTargets; set => State.AllowPickingTargets = value; }

    public IReadOnlyList<LookAtTarget> Targets => State.Targets;

    public bool Contains(LookAtTarget target) => State.Targets.Contains(target);

    public void RegisterTarget(LookAtTarget target)
    {
        if (IsActive && target.Priority != LookAtTargetPriority.Never && !Contains(target))
            State.Targets.Add(target);
    }

    public void UnregisterTarget(LookAtTarget target)
    {
        if (IsActive)
            State.Targets.Remove(target);
    }

    public void ClearAllTargets() => State.Targets.Clear();

    public void GetTargetsInRange(
        List<LookAtTarget> list, Vector3 position, float minDistance, float maxDistance, Vector3 lookDirection, float maxVisionAngle,
        LookAtTarget? exclude)
    {
        list.Clear();
        foreach (var target in State.Targets)
        {
            var way = target.TargetPosition - position;
            var squared = way.LengthSquared();
            if (target != exclude && squared >= minDistance * minDistance && squared <= maxDistance * maxDistance
                && VectorMaths.Angle(lookDirection, way) <= maxVisionAngle / 2)
            {
                list.Add(target);
            }
        }
    }

    public LookAtTarget? GetRandomTargetInRange(
        Vector3 position, float minDistance, float maxDistance, Vector3 lookDirection, float maxVisionAngle, LookAtTarget? exclude)
    {
        var inRange = State.TargetsInRange;
        var total = 0;
        GetTargetsInRange(inRange, position, minDistance, maxDistance, lookDirection, maxVisionAngle, exclude);
        foreach (var target in inRange)
            total += GetTargetWeight(target);
        var draw = Random.Next(total);
        foreach (var target in inRange)
        {
            draw -= GetTargetWeight(target);
            if (target.Priority == LookAtTargetPriority.Always || draw < 0)
                return target;
        }

        return inRange is [var first, ..] ? first : null;
    }

    protected override void StartService() => MessageHub.Subscribe<ClickedOnWorldObjectEvent>(GlanceAtClickedObject, this);

    protected override void StopService() => MessageHub.UnsubscribeAll(this);

    private static int GetTargetWeight(LookAtTarget target) => target.Priority switch
    {
        LookAtTargetPriority.Low => 1,
        LookAtTargetPriority.Default => 2,
        LookAtTargetPriority.High => 3,
        _ => 0,
    };

    private void GlanceAtClickedObject(ClickedOnWorldObjectEvent click)
    {
        if (!PlayerLooksAtSelectedObjects)
            return;
        GameWorldReferenceService.PlayerCharacter?.GetInChildren<LookAtTargetController>()
            ?.LookAtTargetForDuration(null, click.GameObject.Transform.Position + GlanceHeight, GlanceSeconds);
    }
}
