namespace Pallmere.Game.Ui;

/// <summary>A button that is disabled and shows a spinner after a click, until it is activated again.</summary>
public sealed class RequestButtonWidget : Component
{
    [UiRef(Own = true)] public Button Button = null!;
    [UiRef(Optional = true)] public SceneObject? LoadingSpinner;

    private bool _isRequestInProgress;

    public event Action? OnButtonClickedEvent;

    public void ActivateButton(bool activate)
    {
        Button.Interactable = activate;
        _isRequestInProgress &= !activate;
        LoadingSpinner?.ActiveSelf = _isRequestInProgress;
    }

    /// <summary>Acts as if the button had been clicked.</summary>
    public void Press()
    {
        if (!Button.Interactable)
            return;
        _isRequestInProgress = true;
        ActivateButton(false);
        OnButtonClickedEvent?.Invoke();
    }

    protected override void OnCreated() => Button.Clicked.Add(Press);
}
