namespace Pallmere.Game.Ui;

/// <summary>
/// The base class of all tooltips. A subclass fills its panel in <see cref="SetInitialData"/> and then calls this method, which places the
/// panel.
/// </summary>
public abstract class TooltipView : GameUiView
{
    private const float SecondsToNotice = 0.5f;

    private Routine? _arrival;

    [Install] public ITooltipService TooltipService = null!;
    [Install] public ITickProvider TickProvider = null!;

    /// <summary>The panel, a child of the screen whose pivot is in its centre.</summary>
    [UiRef] public Rectangle Panel = null!;

    /// <summary>Places the panel. Without it, the panel lies on its target.</summary>
    public TooltipPositionFitter? PositionFitter => Panel.SceneObject.Get<TooltipPositionFitter>();

    public CanvasGroup CanvasGroup => Get<CanvasGroup>()!;

    public TooltipData TooltipData { get; protected set; }

    public override void SetInitialData(IUiData? data)
    {
        TooltipData = (TooltipData)data!;
        TooltipService.RegisterTooltip(this, TooltipData.ReferenceId);
        // A tooltip that lets the pointer pass leaves it on the element that has opened the tooltip.
        CatchPointer(false);
        StopRoutine(_arrival);
        _arrival = TooltipData.Persistent ? StartRoutine(CatchPointerOnceNoticed()) : null;

        var target = ScreenSpaceUtil.RectTransformToVirtualCameraSpace(TooltipData.Target, Canvas, Vector2.Zero);
        if (PositionFitter is { } fitter)
            fitter.SetTargetPosition(target, TooltipData.Offset, TooltipData.Target.Size);
        else
            Panel.LocalPosition = new Vector3(target + TooltipData.Offset, 0);
    }

    /// <summary>
    /// Returns whether a press at the pixel belongs to the tooltip. As long as the tooltip ignores the pointer, a press on its target is
    /// the rest of the double click that has opened it.
    /// </summary>
    public bool IsMeantAt(Vector2 pixel)
    {
        var place = CanvasGroup.BlocksRaycasts ? Panel : TooltipData.Target;
        return place.Rect.Contains(place.ToElement(pixel));
    }

    /// <summary>
    /// Lets the tooltip accept clicks after a moment. It may cover other things, and a player who clicks there at once means those.
    /// </summary>
    private IEnumerator CatchPointerOnceNoticed()
    {
        yield return new WaitForSeconds(SecondsToNotice);
        CatchPointer(true);
    }

    private void CatchPointer(bool catches)
    {
        CanvasGroup.BlocksRaycasts = catches;
        InitComponents();
    }
}
