namespace Pallmere.Game.Ui;

/// <summary>
/// Shows a button that confirms, beside the one that was pressed. A click anywhere else cancels, and so more clicks on the same spot never
/// confirm.
/// </summary>
public sealed class ButtonConfirmView : GameUiView, IResizeObserver
{
    private const float Gap = 28;

    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;

    [UiRef] public Rectangle Container = null!;
    [UiRef] public Button ConfirmButton = null!;
    [UiRef] public Button CancelButton = null!;
    [UiRef] public ZoneTypeImage PriceIcon = null!;
    [UiRef] public Label PriceText = null!;

    private ConfirmUiData? _viewData;
    private Vector2 _window;

    public override void SetInitialData(IUiData? data)
    {
        _viewData = (ConfirmUiData)data!;
        PriceIcon.ZoneType = _viewData.Price.ZoneType;
        PriceText.Text = $"{_viewData.Price.Value}";
        Container.AnchoredPosition = Vector2.Zero;
        _window = Window.Size;
        if (_viewData.ButtonPosition is { } button)
            PlaceBeside(button, _viewData.ButtonSize, _viewData.Side);
        _viewData.HighlightObject?.ActiveSelf = true;
        GameWorldReferenceService.GameCamera?.SetCameraInertia(Vector3.Zero);
        MessageHub.Publish(new StopCameraDraggingEvent());
    }

    /// <summary>Asks in the middle of a window that was resized, because the button that was pressed is elsewhere now.</summary>
    public void OnResized()
    {
        if (_window != Window.Size)
            Container.AnchoredPosition = Vector2.Zero;
    }

    protected override void OnLoaded()
    {
        ConfirmButton.Clicked.Add(() => Answer(_viewData?.ConfirmAction));
        CancelButton.Clicked.Add(() => Answer(_viewData?.CancelAction));
    }

    protected override void OnClosed()
    {
        _viewData?.HighlightObject?.ActiveSelf = false;
        _viewData = null;
    }

    private void PlaceBeside(Vector3 button, Vector2 buttonSize, Vector2 side)
    {
        Container.Position = button with { Z = Container.Position.Z };
        var price = Container.AnchoredPosition;
        var distance = (buttonSize + Container.Size) / 2 + new Vector2(Gap);
        var bottom = (Container.Size.Y - ScreenSpaceUtil.GetVirtualSpaceSize(Canvas).Y) / 2;
        if (side.Y < 0 && price.Y - distance.Y <= bottom)
            side.Y = -side.Y;
        Container.AnchoredPosition = ScreenSpaceUtil.KeepInWindow(price + side * distance, Container.Size.X, Canvas);
    }

    private void Answer(Action? action)
    {
        action?.Invoke();
        CloseView();
    }
}
