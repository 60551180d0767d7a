/*
 * Pairs each reported press with one release, by a flag that is set on pressing and cleared by
 * lifting, leaving or disabling.
 */
namespace Pallmere.Game.Ui;

/// <summary>A button that also reports when it is pressed and when it is released, for whatever reason.</summary>
public sealed class HoldButton : Button
{
    private bool _isHeldDown;

    public Signal OnHoldCallback { get; } = new();

    public Signal OnReleaseCallback { get; } = new();

    public override void OnPointerDown(PointerData pointer)
    {
        base.OnPointerDown(pointer);
        if (!pointer.IsPrimary || !IsInteractable)
            return;
        // Ends a hold that is still open, so that two presses are never reported in a row.
        Release();
        _isHeldDown = true;
        OnHoldCallback.Raise();
    }

    public override void OnPointerUp(PointerData pointer)
    {
        base.OnPointerUp(pointer);
        if (pointer.IsPrimary)
            Release();
    }

    public override void OnPointerExit(PointerData pointer)
    {
        base.OnPointerExit(pointer);
        // Any pointer that leaves ends the hold, not just the primary one.
        Release();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Release();
    }

    private void Release()
    {
        if (!_isHeldDown)
            return;
        // Cleared before raising, so a listener that disables the button doesn't cause a second
        // report.
        _isHeldDown = false;
        OnReleaseCallback.Raise();
    }
}
