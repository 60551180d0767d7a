namespace Pallmere.Game.People;

/// <summary>Lets the character stand and play an idle animation from time to time.</summary>
public sealed class IdleBehaviour : AbstractBehaviourLayerBehaviour
{
    private const float SecondsBeforeTurning = 1.2f;
    private const float TurnSpeed = 240;

    // The character looks slightly past the player, because looking straight ahead would seem like staring.
    private static readonly Quaternion Aside = Rotation.Euler(0, 25, 0);

    private double _nextTimeIdle;
    private double _nextTurn;

    /// <summary>Whether the character keeps its direction because it was told where to look.</summary>
    public bool KeepsHeading { get; set; }

    protected override void OnStart()
    {
        _nextTurn = Data.TurnsToViewer && !KeepsHeading ? Time.Now + SecondsBeforeTurning : double.PositiveInfinity;
        PlanFidget();
    }

    protected override void OnUpdate()
    {
        if (Time.Now > _nextTurn && Camera.Main is { } viewer)
        {
            _nextTurn = double.PositiveInfinity;
            Actions.RequestFaceDirection(Aside.Rotate(-viewer.Transform.Forward with { Y = 0 }).Normalized(), 1, TurnSpeed, false);
        }

        if (Time.Now <= _nextTimeIdle)
            return;
        Actions.RequestIdle(Data.Random.Next(Data.IdleAnimationVariantCount));
        PlanFidget();
    }

    private void PlanFidget() => _nextTimeIdle = Time.Now + Data.Random.Range(Data.MinIdleTime, Data.MaxIdleTime);
}
