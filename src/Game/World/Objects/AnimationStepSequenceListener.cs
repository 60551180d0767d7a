namespace Pallmere.Game.World;

/// <summary>Tells the view when a step of an animation clip has ended. It belongs on the animator's object.</summary>
public sealed class AnimationStepSequenceListener : Component, IAnimationListener
{
    public event Action? OnAnimationStepFinished;

    public void StepSequence() => OnAnimationStepFinished?.Invoke();

    void IAnimationListener.OnAnimationEvent(AnimationEvent moment)
    {
        if (moment.Text == nameof(StepSequence))
            StepSequence();
    }
}
