/*
 * Passes on a fixed direction exactly as given, without flattening or normalising it.
 */
namespace Pallmere.Game.People;

public sealed class FaceDirectionAction : FaceAction
{
    public Vector3 Direction { get; set; }

    protected override void OnUpdate() => Movement.TargetLookDirection = Direction;
}
