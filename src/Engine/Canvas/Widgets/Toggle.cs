namespace Pallmere.Engine.Canvas.Widgets;

/// <summary>A switch that is on or off. In a group at most one is on.</summary>
public sealed class Toggle : Control, IClickHandler
{
    private bool _isOn;
    private ToggleGroup? _group;

    public Signal<bool> Changed { get; } = new();

    /// <summary>An element that is visible while the toggle is on.</summary>
    public SceneObject? Mark { get; set; }

    /// <summary>An element that moves from the left to the right end of its parent when the toggle is switched on.</summary>
    public Rectangle? Knob { get; set; }

    /// <summary>The toggle's group: the nearest one around it, unless another is set.</summary>
    public ToggleGroup? Group
    {
        get => _group;
        set
        {
            _group?.Remove(this);
            _group = value;
            if (IsRunning)
                _group?.Add(this);
        }
    }

    public bool IsOn { get => _isOn; set => Set(value, isSilent: false); }

    protected override bool IsSelected => _isOn;

    /// <summary>Switches the toggle without telling listeners.</summary>
    public void SetSilently(bool isOn) => Set(isOn, isSilent: true);

    /// <summary>Switches the toggle off without telling listeners, even if its group wants one toggle on.</summary>
    public void SwitchOff()
    {
        _isOn = false;
        ShowState(0);
    }

    public void OnPointerClick(PointerData pointer)
    {
        if (!IsInteractable || !pointer.IsPrimary)
            return;
        IsOn = !IsOn;
        TellUsed();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _group ??= SceneObject.Parent?.GetInParents<ToggleGroup>();
        _group?.Add(this);
        ShowState(0);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _group?.Remove(this);
    }

    private void Set(bool isOn, bool isSilent)
    {
        if (_isOn == isOn || !isOn && _group is { AllowsNone: false } && _group.IsOnlyOne(this))
            return;
        _isOn = isOn;
        if (isOn)
            _group?.SwitchOffOthers(this, isSilent);
        ShowState(IsRunning ? 0.12f : 0);
        if (!isSilent)
            Changed.Raise(isOn);
    }

    private void ShowState(float seconds)
    {
        Show();
        if (Mark != null)
            Mark.ActiveSelf = _isOn;
        if (Knob is not { } knob)
            return;
        Tween.KillAll(knob);
        var side = _isOn ? 1f : 0;
        Tween.Value(() => knob.AnchorMin.X, side, seconds, Move).With(Eases.OutQuad).For(knob).Play();

        void Move(float share)
        {
            knob.AnchorMin = new Vector2(share, 0.5f);
            knob.AnchorMax = new Vector2(share, 0.5f);
            knob.Pivot = new Vector2(share, 0.5f);
        }
    }
}
