namespace Pallmere.Game.Events;

/// <summary>The tick on something reached. It pops up the first time, and is simply there from then on.</summary>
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
