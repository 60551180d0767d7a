/*
 * Lets an animator state play as the closing animation of a screen, while opening completes at
 * once. PlayCloseAnimation stores the callback, subscribes Finish to the event handler and plays
 * the closing state; the first animation event then runs Finish, which resets the animator and
 * reports completion. Without a closing state or a handler, Finish runs immediately, so the caller
 * isn't left waiting.
 */
namespace Pallmere.Game.Ui;

/// <summary>Closes a screen with a state of its animator, and then resets it to its first pose for the next opening.</summary>
[Spare]
public sealed class AnimatorRestartUIPresenter : Component, IUiPresenterAnimation
{
    [UiRef(Own = true)] public Animator Animator = null!;

    /// <summary>Reports the event that ends the closing state.</summary>
    [UiRef(Optional = true, Own = true)] public AnimationEventHandler? AnimationEventHandler;
    public string DefaultStateName = "";
    public string CloseStateName = "";

    private Action? _closeUiAnimationCompleteCallback;

    public void PlayOpenAnimation(Action animationCompleteCallback) => animationCompleteCallback();

    public void PlayCloseAnimation(Action animationCompleteCallback)
    {
        _closeUiAnimationCompleteCallback = animationCompleteCallback;
        if (!Has(CloseStateName))
        {
            Finish();
        }
        else if (AnimationEventHandler == null)
        {
            PallmereCoreLogger.Error("AnimationEventHandler has to be set if you set UI close animation state", this);
            Finish();
        }
        else
        {
            AnimationEventHandler.OnAnimationEvent += Finish;
            Animator.Play(CloseStateName);
        }
    }

    protected override void OnCreated()
    {
        if (!Has(DefaultStateName))
            PallmereCoreLogger.Error($"No animation {DefaultStateName} found for Animator {SceneObject.Name}", this);
    }

    /// <summary>
    /// An animation event that comes after the component is disabled no longer finishes the
    /// closing.
    /// </summary>
    protected override void OnDisabled() => AnimationEventHandler?.OnAnimationEvent -= Finish;

    private bool Has(string state) => Animator.States.Any(known => known.Name == state);

    private void Finish()
    {
        // Unsubscribing first keeps later events, such as those of the default state, from
        // finishing again. The pose is reset before the callback runs.
        AnimationEventHandler?.OnAnimationEvent -= Finish;
        if (Has(DefaultStateName))
            Animator.Play(DefaultStateName);
        _closeUiAnimationCompleteCallback?.Invoke();
    }
}
