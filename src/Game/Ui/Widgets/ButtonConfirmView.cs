namespace Pallmere.Game.Ui;

/// <summary>
/// Shows a button that confirms, beside the one that was pressed. A click anywhere else cancels, and so more clicks on the same spot never
/// confirm. It avoids all other buttons, because a click too many would press them.
/// </summary>
public sealed class ButtonConfirmView : GameUiView, IResizeObserver
{
    private const float Gap = 28;

    /// <summary>
    /// Where the question may lie, seen from the price, the best place first: above, beside, below, and at the corners. Below is where a
    /// purchase most often brings new buttons.
    /// </summary>
    private static readonly Vector2[] Sides =
        [new(0, 1), new(-1, 0), new(1, 0), new(0, -1), new(-1, 1), new(1, 1), new(-1, -1), new(1, -1)];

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
            PlaceBeside(button, _viewData.ButtonSize);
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

    private void PlaceBeside(Vector3 button, Vector2 buttonSize)
    {
        Container.Position = button with { Z = Container.Position.Z };
        var price = Container.AnchoredPosition;
        var distance = (buttonSize + Container.Size) / 2 + new Vector2(Gap);
        var room = (ScreenSpaceUtil.GetVirtualSpaceSize(Canvas) - Container.Size) / 2;
        // A question above or below the price may be moved aside into the window. One beside the price would be moved onto it.
        Container.AnchoredPosition = Sides
            .Where(side => Fits(side, side.Y == 0 ? 0 : 1))
            .Select(side => ScreenSpaceUtil.KeepInWindow(price + side * distance, Container.Size.X, Canvas))
            .DefaultIfEmpty()
            .MinBy(place => CountButtons(place, price));

        bool Fits(Vector2 side, int axis) => Math.Abs(price[axis] + side[axis] * distance[axis]) <= room[axis];
    }

    /// <summary>Returns how many of 15 points of the question would lie on a button other than the price.</summary>
    private int CountButtons(Vector2 place, Vector2 price)
    {
        var count = 0;
        for (var x = -2; x <= 2; x++)
        {
            for (var y = -1; y <= 1; y++)
            {
                if (HasButton(ToPixel(place + new Vector2(x / 4f, y / 2f) * Container.Size), ToPixel(price)))
                    count++;
            }
        }

        return count;
    }

    /// <summary>
    /// Returns whether a button other than the price lies under the pixel. Those behind a screen count too, because the purchase may close
    /// the screen. A button that also lies under the price doesn't count: it is a background, or belongs to the question, which hasn't been
    /// moved yet.
    /// </summary>
    private static bool HasButton(Vector2 pixel, Vector2 price)
    {
        var found = new List<SceneObject>();
        HitTest.FindAll(pixel, found);
        return found.Exists(element =>
            element.GetInParents<Control>()?.Rectangle is { } button && !button.Rect.Contains(button.ToElement(price)));
    }

    private Vector2 ToPixel(Vector2 place) =>
        ScreenSpaceUtil.VirtualSpaceToDeviceSpace(ScreenSpaceUtil.VirtualCameraToVirtualSpace(place, Canvas), Canvas);

    private void Answer(Action? action)
    {
        action?.Invoke();
        CloseView();
    }
}
