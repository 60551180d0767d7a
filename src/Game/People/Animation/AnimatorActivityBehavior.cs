namespace Pallmere.Game.People;

/// <summary>Counts the rounds of what its animator plays.</summary>
public interface IAnimationLoopCounter
{
    void ReduceLoopCounter();
}

/// <summary>Says which activity its state plays.</summary>
public sealed class AnimatorStateIdentifier : StateBehaviour
{
    public required AnimatorActivityDescription Id { get; init; }
}

/// <summary>Knows whether its state plays, and tells the object's view of every end.</summary>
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

    // Not at the first entry: that comes while the model is still being put together.
    private void Init(Animator animator)
    {
        if (_isInitialized)
            return;
        _isInitialized = true;
        _animatorView = animator.Get<IAnimationLoopCounter>() ?? animator.SceneObject.Parent?.GetInChildren<IAnimationLoopCounter>();
    }
}
