/*
 * Extends the animation with a target entity and a turn speed, and clears the target again when
 * the action ends or is aborted.
 */
namespace Pallmere.Game.People;

public sealed class InteractWithWorldObjectAction : AnimationActivityAction
{
    public EntityId TargetEntity { get; set; }

    public float TurnSpeed { get; set; }

    protected override void OnStart()
    {
        base.OnStart();
        Movement.TurnSpeed = TurnSpeed;
        Movement.TargetEntity = TargetEntity;
        // Two requests with the same type and target still leave different data behind.
        Movement.InteractionCounter++;
    }

    protected override void OnEnd()
    {
        base.OnEnd();
        Movement.TargetEntity = EntityId.Invalid;
    }
}
