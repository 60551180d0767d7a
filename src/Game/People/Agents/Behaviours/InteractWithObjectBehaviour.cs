/*
 * Plays an interaction with a world object, using a random animation variant, and tells listeners
 * how it ended. The request and the final message carry the same ReferenceId.
 */
namespace Pallmere.Game.People;

public sealed class InteractWithObjectBehaviour : InteractBehaviour
{
    public EntityId ReferenceId { get; set; }

    protected override AnimationActivityAction RequestAnimation() => Actions.RequestInteractWithObject(
        InteractionType, InteractDirection, ReferenceId, Data.Random.Next(Data.CollectAnimationVariantCount), Data.TurningSpeed);

    protected override void OnEnd()
    {
        // The tool is put away before the message goes out, so anything a listener starts in
        // response comes after that request.
        base.OnEnd();
        if (BehaviourStatus == BehaviourResult.Completed)
            Data.MessageHub.Publish(new AiInteractWithObjectBehaviourCompletedEvent(InteractDirection, ReferenceId));
        else
            Data.MessageHub.Publish(new AiAbortedInteractionEvent(ReferenceId));
    }
}
