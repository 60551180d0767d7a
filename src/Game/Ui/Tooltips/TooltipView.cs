namespace Pallmere.Game.Ui;

/// <summary>
/// The base class of all tooltips. A subclass fills its panel in <see cref="SetInitialData"/> and then calls this method, which places the
/// panel.
/// </summary>
public abstract class TooltipView : GameUiView, IResizeObserver, ILateUpdate
{
    // After the window was resized, the HUD's buttons need a moment to reach their new places.
    private const double SecondsToFollow = 1;

    [Install] public ITooltipService TooltipService = null!;
    [Install] public ITickProvider TickProvider = null!;

    /// <summary>The panel, a child of the screen whose pivot is in its centre.</summary>
    [UiRef] public Rectangle Panel = null!;

    private double _followsUntil;

    /// <summary>Places the panel. Without it, the panel lies on its target.</summary>
    public TooltipPositionFitter? PositionFitter => Panel.SceneObject.Get<TooltipPositionFitter>();

    public CanvasGroup CanvasGroup => Get<CanvasGroup>()!;

    public TooltipData TooltipData { get; protected set; }

    public override void SetInitialData(IUiData? data)
    {
        TooltipData = (TooltipData)data!;
        TooltipService.RegisterTooltip(this, TooltipData.ReferenceId);
        // A tooltip that opens under a resting pointer leaves it on the element below.
        CanvasGroup.BlocksRaycasts = TooltipData.Persistent;
        InitComponents();
        PlacePanel();
    }

    public void OnResized() => _followsUntil = Time.SinceStart + SecondsToFollow;

    public void LateUpdate()
    {
        if (Time.SinceStart < _followsUntil && TooltipData.Target?.SceneObject.IsAlive() == true)
            PlacePanel();
    }

    private void PlacePanel()
    {
        var target = ScreenSpaceUtil.RectTransformToVirtualCameraSpace(TooltipData.Place ?? TooltipData.Target, Canvas, Vector2.Zero);
        if (PositionFitter is { } fitter)
            fitter.SetTargetPosition(target, TooltipData.Offset, TooltipData.Place == null ? TooltipData.Target.Size : null);
        else
            Panel.LocalPosition = new Vector3(target + TooltipData.Offset, 0);
    }
}
