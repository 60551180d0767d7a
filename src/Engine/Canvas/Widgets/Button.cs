namespace Pallmere.Engine.Canvas.Widgets;

/// <summary>Runs one action when it is clicked and another when it is held.</summary>
public class Button : Control, IClickHandler
{
    private double? _heldSince;
    private PointerData? _holder;

    public Signal Clicked { get; set; } = new();

    /// <summary>
    /// Raised by a click while the button itself is switched off, so that code can tell the player why. Further clicks of a quick series
    /// are ignored.
    /// </summary>
    public Signal Refused { get; } = new();

    /// <summary>
    /// Raised once when the button has been pressed for <see cref="HoldSeconds"/>. The release then doesn't count as a click.
    /// </summary>
    public Signal Held { get; } = new();

    /// <summary>The seconds after which a press counts as holding, or 0 if the button can't be held.</summary>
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

    /// <summary>Acts as if the player had clicked the button. A disabled button does nothing.</summary>
    public void Click()
    {
        if (IsInteractable)
            Clicked.Raise();
    }
}
