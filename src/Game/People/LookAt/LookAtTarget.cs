namespace Pallmere.Game.People;

public enum LookAtTargetPriority
{
    Never = -2,
    Low = -1,
    Default = 0,
    High = 1,
    Always = 2,
}

/// <summary>Marks something that characters can look at.</summary>
public sealed class LookAtTarget : Component
{
    [Install] public ICharacterLookAtService LookAtService = null!;

    public Vector3 Offset { get; set; }

    public LookAtTargetPriority Priority { get; set; }

    public Vector3 TargetPosition => Transform.ToWorldPoint(Offset);

    protected override void OnEnabled() => LookAtService.RegisterTarget(this);

    protected override void OnDisabled() => LookAtService.UnregisterTarget(this);
}
