/*
 * Writes a turning request into the movement data on start and withdraws it on end. Subclasses
 * supply the look direction in OnUpdate, and this class never reports success itself.
 */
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
        // A threshold of 0 is raised to the minimum, so the turn needn't match the angle exactly.
        Movement.AngleThreshold = Math.Max(AngleThreshold, MovementLayerData.MinimumFloatPrecisionDegree);
        // Sets the direction right away, so the movement data don't keep an earlier action's
        // direction until the next Update.
        OnUpdate();
    }

    protected override void OnEnd()
    {
        Movement.HasTargetLookDirection = false;
        Movement.ConstantlyFacesTarget = false;
    }
}
