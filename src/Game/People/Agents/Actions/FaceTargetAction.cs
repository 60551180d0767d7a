namespace Pallmere.Game.People;

/// <summary>Turns the character towards the point one unit in front of the target.</summary>
public sealed class FaceTargetAction : FaceAction
{
    public Transform Target { get; set; } = null!;

    /// <summary>Euler angles that rotate the point around the target.</summary>
    public Vector3 Offset { get; set; }

    protected override void OnUpdate()
    {
        if (!Target.SceneObject.IsAlive())
        {
            ActionStatus = ActionResult.Aborted;
            return;
        }

        var aside = Target.ToWorldDirection(Rotation.Euler(Offset).Rotate(VectorMaths.Forward));
        Movement.TargetLookDirection = (((Target.Position - Data.Transform.Position) with { Y = 0 }) + aside).Normalized();
    }
}
