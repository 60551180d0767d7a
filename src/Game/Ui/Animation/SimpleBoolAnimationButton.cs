namespace Pallmere.Game.Ui;

/// <summary>Each click plays an animation, forwards and backwards in turn.</summary>
[Spare]
public sealed class SimpleBoolAnimationButton : Component
{
    [UiRef(Own = true)] public Button Button = null!;

    [UiRef(Own = true)] private readonly SimpleUiAnimation _animation = null!;
    private bool _toggled;

    public bool IsToggled() => _toggled;

    protected override void OnEnabled() => Button.Clicked.Add(OnClicked);

    protected override void OnDisabled()
    {
        Button.Clicked.Remove(OnClicked);
        // It comes back untoggled, and must look so.
        if (_toggled)
            OnClicked();
    }

    private void OnClicked()
    {
        _animation.Play(backwards: _toggled);
        _toggled = !_toggled;
    }
}
