/*
 * Requests a turn in a fixed direction; the base class detects when it is done.
 */
namespace Pallmere.Game.People;

public sealed class FaceDirectionBehaviour : FaceBehaviour
{
    public Vector3 TargetDirection { get; set; }

    protected override void OnStart() => Actions.RequestFaceDirection(TargetDirection, AngleThreshold, Speed, ConstantlyFaceTarget);
}
