namespace Pallmere.Game.Ui;

/// <summary>A scroll view that follows one finger at a time and can be zoomed with two.</summary>
[Spare]
public sealed class CustomScrollRect : ScrollView
{
    public float ZoomScaleDivider = 4;
    public float MinZoomScale = 0.7f;
    public float MaxZoomScale = 1.5f;
    public bool ZoomEnabled;

    /// <summary>Whether every finger moves the view, and not only the first.</summary>
    public bool MultiTouchEnabled;

    private PointerData? _currentPointer;
    private int _pointerCount;

    public override void OnDragPossible(PointerData pointer)
    {
        // A tap can end without informing elements that only wait for drags.
        if (_currentPointer is { IsDown: true } && _currentPointer != pointer)
            return;
        _currentPointer = pointer;
        _pointerCount = 0;
        base.OnDragPossible(pointer);
    }

    public override void OnBeginDrag(PointerData pointer)
    {
        _pointerCount++;
        if (Follows(pointer))
            base.OnBeginDrag(pointer);
    }

    public override void OnDrag(PointerData pointer)
    {
        if (Follows(pointer) && !(ZoomEnabled && _pointerCount > 1))
            base.OnDrag(pointer);
    }

    public override void OnEndDrag(PointerData pointer)
    {
        if (!Follows(pointer))
            return;
        _currentPointer = null;
        _pointerCount = 0;
        base.OnEndDrag(pointer);
    }

    protected override void OnEnabled()
    {
        if (ZoomEnabled)
            CustomInputModule.OnPinch += OnPinch;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        CustomInputModule.OnPinch -= OnPinch;
    }

    private bool Follows(PointerData pointer) => MultiTouchEnabled || pointer == _currentPointer;

    /// <summary>Zooms the content. The point between the fingers stays in its place.</summary>
    private void OnPinch(PinchEventData pinch)
    {
        var screen = ScreenSpaceUtil.GetDeviceSpaceSize();
        var step = Math.Min(1, MathF.Abs(pinch.Scale) / (2 * Math.Max(screen.X, screen.Y))) / ZoomScaleDivider;
        var before = Content.LocalScale.X;
        var scale = Math.Clamp(before + (pinch.IsZoomIn ? step : -step), MinZoomScale, MaxZoomScale);
        var middle = new Vector3(Window.ToElement(pinch.MiddlePosition), 0);
        Content.LocalScale = new Vector3(scale);
        Content.LocalPosition = middle + (Content.LocalPosition - middle) * (scale / before);
    }
}
