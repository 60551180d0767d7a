namespace Pallmere.Game.People;

/// <summary>Counts how often an animation has been played.</summary>
public interface IAnimationLoopCounter
{
    void ReduceLoopCounter();
}

/// <summary>Identifies the activity that a state of the animator plays.</summary>
public sealed class AnimatorStateIdentifier : StateBehaviour
{
    public required AnimatorActivityDescription Id { get; init; }
}

/// <summary>Knows whether its state is playing, and tells the object's view whenever the state ends.</summary>
public sealed class AnimatorActivityBehavior : StateBehaviour
{
    private IAnimationLoopCounter? _animatorView;
    private bool _isInitialized;

    public AnimatorStateIdentifier? IdBehaviour { get; init; }

    public bool IsActive { get; private set; }

    public override void OnStateEnter(Animator animator) => IsActive = true;

    public override void OnStateExit(Animator animator)
    {
        Init(animator);
        _animatorView?.ReduceLoopCounter();
        IsActive = false;
    }

    // Finds the components. This doesn't happen at the first entry, because the model is still being assembled then.
    private void Init(Animator animator)
    {
        if (_isInitialized)
            return;
        _isInitialized = true;
        _animatorView = animator.Get<IAnimationLoopCounter>() ?? animator.SceneObject.Parent?.GetInChildren<IAnimationLoopCounter>();
    }
}
