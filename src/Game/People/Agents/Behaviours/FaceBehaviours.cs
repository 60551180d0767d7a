/*
 * Turns the character towards a target or in a fixed direction. On start the subclasses send their
 * request to the action layer; the base class then compares the character's forward direction with
 * the look direction in the movement data.
 */
namespace Pallmere.Game.People;

public abstract class FaceBehaviour : AbstractBehaviourLayerBehaviour
{
    public float AngleThreshold { get; set; }

    /// <summary>The speed in degrees per second.</summary>
    public float Speed { get; set; }

    /// <summary>Whether the character keeps turning with the target. In that case the behaviour never ends by itself.</summary>
    public bool ConstantlyFaceTarget { get; set; }

    protected override void OnUpdate()
    {
        var wanted = Actions.Data.MovementLayer.Data.TargetLookDirection;
        // The threshold itself counts as reached: with 5, an angle of 5 completes the behaviour
        // and 6 doesn't.
        if (!ConstantlyFaceTarget && VectorMaths.Angle(wanted, Data.Transform.Forward) <= AngleThreshold)
            BehaviourStatus = BehaviourResult.Completed;
    }

    /// <summary>
    /// An abort requests idling in place of the turn; a normal end requests nothing.
    /// </summary>
    protected override void OnAbort() => Actions.RequestIdle(0);
}

public sealed class FaceTargetBehaviour : FaceBehaviour
{
    public Transform Target { get; set; } = null!;

    public Vector3 Offset { get; set; }

    protected override void OnStart() => Actions.RequestFaceTarget(Target, AngleThreshold, Speed, ConstantlyFaceTarget, Offset);
}

public sealed class FaceDirectionBehaviour : FaceBehaviour
{
    public Vector3 TargetDirection { get; set; }

    protected override void OnStart() => Actions.RequestFaceDirection(TargetDirection, AngleThreshold, Speed, ConstantlyFaceTarget);
}
