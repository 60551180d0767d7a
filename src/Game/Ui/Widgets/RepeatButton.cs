namespace Pallmere.Game.Ui;

/// <summary>A button that clicks in every frame while it is held, and once more when it is released.</summary>
[Spare]
public sealed class RepeatButton : Button
{
    private int _pressedFrame;

    public override void OnPointerDown(PointerData pointer)
    {
        base.OnPointerDown(pointer);
        _pressedFrame = Time.Frame;
    }

    public override void Update()
    {
        base.Update();
        if (IsPressed && Time.Frame > _pressedFrame)
            Click();
    }
}
