namespace Pallmere.Game.Ui;

/// <summary>Puts another button on or beside the one that was pressed, which confirms. A click anywhere else cancels.</summary>
public sealed class ButtonConfirmView : GameUiView, IResizeObserver
{
    private static readonly Vector2 LeastSize = new(440, 148);
    private static readonly Vector2 Overhang = new(12, 12);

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
        Container.SetSize(Vector2.Max(LeastSize, _viewData.ButtonSize + Overhang));
        PriceIcon.ZoneType = _viewData.Price.ZoneType;
        PriceText.Text = $"{_viewData.Price.Value}";
        Container.AnchoredPosition = Vector2.Zero;
        _window = Window.Size;
        if (_viewData.ButtonPosition is { } place)
            Container.Position = place with { Z = Container.Position.Z };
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

    private void Answer(Action? action)
    {
        action?.Invoke();
        CloseView();
    }
}
