namespace Pallmere.Game.World;

/// <summary>Names a moment of an animation, such as the one in which a tool hits.</summary>
public sealed class AnimatorEventDefinition : ConfiguredAsset;

public readonly record struct AnimatorEvent(AnimatorEventDefinition Definition, EntityId Trigger, EntityId Target) : IMessage;

/// <summary>Tells the charts of the named moments in its model's animations.</summary>
public sealed class AnimatorEventTrigger : Component, IAnimationListener
{
    [Install] public IMessageHubService MessageHub = null!;

    /// <summary>Who acts.</summary>
    public EntityId Trigger { get; set; }

    /// <summary>On whom.</summary>
    public EntityId Target { get; set; }

    public void NewEvent(AnimationEvent animationEvent)
    {
        if (animationEvent.Object is AnimatorEventDefinition definition)
            MessageHub.Publish(new AnimatorEvent(definition, Trigger, Target));
    }

    void IAnimationListener.OnAnimationEvent(AnimationEvent moment) => NewEvent(moment);
}
