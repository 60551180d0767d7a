namespace Pallmere.Game.Ui;

/// <summary>Plays an animation with each click, forwards and backwards in turn.</summary>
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
        // When the button appears again, it isn't toggled and must look so.
        if (_toggled)
            OnClicked();
    }

    private void OnClicked()
    {
        _animation.Play(backwards: _toggled);
        _toggled = !_toggled;
    }
}
