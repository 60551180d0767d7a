namespace Pallmere.Engine.Canvas.Widgets;

/// <summary>Something that can be pressed. It shows whether it is pressed and whether it can be.</summary>
public abstract class Control : Component, IPressHandler, IHoverHandler, IUpdate
{
    private bool _interactable = true;
    private bool _isPressed;
    private bool _isHovered;
    private (bool Enabled, bool Pressed, bool Selected, bool Hovered)? _shown;

    /// <summary>Raised when the player has clicked an enabled control, for example to play a sound.</summary>
    public static event Action<Control>? Used;

    public ControlStyle? Style
    {
        get;
        set
        {
            field = value;
            _shown = null;
            Show();
        }
    }

    /// <summary>The control's own switch. The groups around it may also disable it.</summary>
    public bool Interactable
    {
        get => _interactable;
        set
        {
            _interactable = value;
            Show();
        }
    }

    /// <summary>Whether the control is enabled by its own switch and by all groups around it.</summary>
    public bool IsInteractable => IsRunning && _interactable && GroupsAllow();

    public bool IsPressed
    {
        get => _isPressed;
        private set
        {
            _isPressed = value;
            Show();
        }
    }

    /// <summary>
    /// Whether a double click that brings the control also presses it. By default, clicks do nothing until the player can have seen the control.
    /// </summary>
    public bool TakesDoubleClicks { get; set; }

    public Rectangle Rectangle => (Rectangle)Transform;

    protected virtual bool IsSelected => false;

    /// <summary>Groups don't report their changes, so the control looks in each frame.</summary>
    public virtual void Update() => Show();

    public virtual void OnPointerDown(PointerData pointer)
    {
        if (IsInteractable && pointer.IsPrimary)
            IsPressed = true;
    }

    public virtual void OnPointerUp(PointerData pointer) => IsPressed = false;

    /// <summary>
    /// Highlights the control. Only the mouse does this, because fingers are only there while they press, and other mouse buttons keep the
    /// position where they were last used.
    /// </summary>
    public void OnPointerEnter(PointerData pointer) => _isHovered |= pointer.Pointer == PointerId.LeftMouse;

    public virtual void OnPointerExit(PointerData pointer) => _isHovered &= pointer.Pointer != PointerId.LeftMouse;

    /// <summary>Raises <see cref="Used"/>, for subclasses that handle clicks.</summary>
    protected void TellUsed() => Used?.Invoke(this);

    /// <summary>Updates the looks to the current state.</summary>
    protected void Show()
    {
        if (Style == null || SceneObject is not { IsActive: true })
            return;
        var state = (Enabled: _interactable && GroupsAllow(asSeen: true), IsPressed, IsSelected, _isHovered);
        if (_shown == state)
            return;
        _shown = state;
        if (Get<Panel>() is { } panel)
            ShowFace(panel, state.Enabled);
        ShowText(state.Enabled ? IsSelected ? Style.SelectedText ?? Style.Text : Style.Text : Style.DisabledText ?? Style.Text);
    }

    protected override void OnEnabled()
    {
        _shown = null;
        Show();
    }

    protected override void OnDisabled()
    {
        IsPressed = false;
        _isHovered = false;
    }

    private void ShowFace(Panel panel, bool isEnabled)
    {
        panel.Style = FaceOf(Style!, isEnabled);
        panel.IsPressed = IsPressed;
        // Texts and icons on the face move down with it.
        var sunk = new Vector2(0, IsPressed ? -panel.Style.Press : 0);
        foreach (var child in SceneObject.ChildList)
        {
            if (child.Transform is Rectangle content)
                content.Nudge = sunk;
        }
    }

    private PanelStyle FaceOf(ControlStyle style, bool isEnabled)
    {
        if (!isEnabled)
            return style.DisabledFace ?? style.Face;
        if (IsSelected)
            return style.SelectedFace ?? style.Face;
        return _isHovered ? style.HoveredFace ?? style.Face : style.Face;
    }

    private void ShowText(TextStyle? style)
    {
        if (style == null)
            return;
        foreach (var label in SceneObject.GetAllInChildren<Label>(includeInactive: true))
        {
            // Setting the same style again would discard a colour that code has set.
            if (label.Style != style && (label.Style == Style!.Text || label.Style == Style.DisabledText || label.Style == Style.SelectedText))
                label.Style = style;
        }
    }

    /// <param name="asSeen">Ignores a screen that is disabled as a whole, for example while it closes, because its controls keep their
    /// colours.</param>
    private bool GroupsAllow(bool asSeen = false)
    {
        for (var current = SceneObject; current != null; current = current.Parent)
        {
            if (current.Get<CanvasGroup>() is not { } group)
                continue;
            if (!group.Interactable)
                return asSeen && current.Get<UiCanvas>() != null;
            if (group.IgnoresParents)
                return true;
        }

        return true;
    }
}
