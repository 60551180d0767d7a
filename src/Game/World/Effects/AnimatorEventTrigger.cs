namespace Pallmere.Game.World;

public readonly record struct AnimatorEvent(AnimatorEventDefinition Definition, EntityId Trigger, EntityId Target) : IMessage;

/// <summary>Tells charts when the model's animation reaches one of the defined moments.</summary>
public sealed class AnimatorEventTrigger : Component, IAnimationListener
{
    [Install] public IMessageHubService MessageHub = null!;

    /// <summary>The character or object that performs the animation.</summary>
    public EntityId Trigger { get; set; }

    /// <summary>The object that is being worked on.</summary>
    public EntityId Target { get; set; }

    public void NewEvent(AnimationEvent animationEvent)
    {
        if (animationEvent.Object is AnimatorEventDefinition definition)
            MessageHub.Publish(new AnimatorEvent(definition, Trigger, Target));
    }

    void IAnimationListener.OnAnimationEvent(AnimationEvent moment) => NewEvent(moment);
}
