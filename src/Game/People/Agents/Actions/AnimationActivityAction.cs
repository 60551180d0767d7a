namespace Pallmere.Game.People;

/// <summary>Stops and turns the character, and then plays an animation to its end.</summary>
public class AnimationActivityAction : AbstractActionLayerAction
{
    public Key ActionType { get; set; }

    /// <summary>The direction to turn to. Zero keeps the character's current direction.</summary>
    public Vector3 TargetDirection { get; set; }

    public int AnimationVariant { get; set; }

    protected override void OnStart()
    {
        Movement.TargetLookDirection = (TargetDirection with { Y = 0 }).Normalized();
        Movement.HasTargetLookDirection = !TargetDirection.IsZero();
        Movement.Interaction = ActionType;
        Movement.TargetPath = null;
        Movement.Variant = AnimationVariant;
    }

    protected override void OnUpdate()
    {
        if (Movement.Interaction != ActionType)
            ActionStatus = ActionResult.Succeeded;
    }

    protected override void OnEnd() => Movement.HasTargetLookDirection = false;
}
