namespace Pallmere.Engine.Canvas.Widgets;

/// <summary>Does something when it is clicked, and something else when it is held.</summary>
public class Button : Control, IClickHandler
{
    private double? _heldSince;
    private PointerData? _holder;

    public Signal Clicked { get; set; } = new();

    /// <summary>
    /// Raised by a click while the button's own switch is off, for who wants to say why. The rest of a double click asks nothing.
    /// </summary>
    public Signal Refused { get; } = new();

    /// <summary>Raised once when the button has been pressed for <see cref="HoldSeconds"/>. The release is then no click.</summary>
    public Signal Held { get; } = new();

    /// <summary>0: holding does nothing.</summary>
    public float HoldSeconds { get; set; }

    public override void Update()
    {
        base.Update();
        if (HoldSeconds <= 0 || _heldSince is not { } start || Time.Now - start < HoldSeconds)
            return;
        _heldSince = null;
        _holder!.MayClick = false;
        Held.Raise();
    }

    public override void OnPointerDown(PointerData pointer)
    {
        base.OnPointerDown(pointer);
        _heldSince = IsPressed ? Time.Now : null;
        _holder = pointer;
    }

    public override void OnPointerUp(PointerData pointer)
    {
        base.OnPointerUp(pointer);
        _heldSince = null;
    }

    public virtual void OnPointerClick(PointerData pointer)
    {
        if (!pointer.IsPrimary)
            return;
        if (IsInteractable)
        {
            TellUsed();
            Click();
        }
        else if (!Interactable && pointer.ClickCount == 1)
        {
            Refused.Raise();
        }
    }

    /// <summary>As if the player had clicked it; a disabled button does nothing.</summary>
    public void Click()
    {
        if (IsInteractable)
            Clicked.Raise();
    }
}
