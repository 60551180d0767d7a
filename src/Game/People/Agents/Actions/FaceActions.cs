namespace Pallmere.Game.People;

/// <summary>Turns the character towards something until another action replaces this one.</summary>
public abstract class FaceAction : AbstractActionLayerAction
{
    public float AngleThreshold { get; set; }

    /// <summary>The speed in degrees per second.</summary>
    public float Speed { get; set; }

    public bool ConstantlyFacesTarget { get; set; }

    protected override void OnStart()
    {
        Movement.Interaction = Key.None;
        Movement.TargetPath = null;
        Movement.TargetSpeed = 0;
        Movement.HasTargetLookDirection = true;
        Movement.ConstantlyFacesTarget = ConstantlyFacesTarget;
        Movement.TurnSpeed = Speed;
        Movement.AngleThreshold = Math.Max(AngleThreshold, MovementLayerData.MinimumFloatPrecisionDegree);
        OnUpdate();
    }

    protected override void OnEnd()
    {
        Movement.HasTargetLookDirection = false;
        Movement.ConstantlyFacesTarget = false;
    }
}

public sealed class FaceDirectionAction : FaceAction
{
    public Vector3 Direction { get; set; }

    protected override void OnUpdate() => Movement.TargetLookDirection = Direction;
}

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
