namespace Pallmere.Game.Events;

/// <summary>The check mark of something that was reached. It is animated the first time, and simply visible after that.</summary>
public sealed class CheckMarkView : Component
{
    [Install] public ITickProvider TickProvider = null!;
    [UiRef(Own = true)] public SimpleUiAnimation Animation = null!;

    private bool _animationWasPlayedAlready;

    public void Show(bool isReached)
    {
        SceneObject.ActiveSelf = isReached;
        _animationWasPlayedAlready &= isReached;
        if (isReached)
            TickProvider.TriggerDelayed(Play);
    }

    private void Play()
    {
        if (!this.IsAlive() || !IsRunning)
            return;
        if (_animationWasPlayedAlready)
            Animation.Rewind(toEnd: true);
        else
            Animation.Play(backwards: false);
        _animationWasPlayedAlready = true;
    }
}
