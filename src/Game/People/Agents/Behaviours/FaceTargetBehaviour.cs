/*
 * Requests a turn towards a transform with an offset; the base class detects its end.
 */
namespace Pallmere.Game.People;

public sealed class FaceTargetBehaviour : FaceBehaviour
{
    public Transform Target { get; set; } = null!;

    public Vector3 Offset { get; set; }

    protected override void OnStart() => Actions.RequestFaceTarget(Target, AngleThreshold, Speed, ConstantlyFaceTarget, Offset);
}
