namespace Pallmere.Game.Ui;

/// <summary>The base of all tooltips. A subclass fills its panel in <see cref="SetInitialData"/> and then calls this one, which places it.</summary>
public abstract class TooltipView : GameUiView
{
    private const float SecondsToNotice = 0.5f;

    private Routine? _arrival;

    [Install] public ITooltipService TooltipService = null!;
    [Install] public ITickProvider TickProvider = null!;

    /// <summary>A child of the screen, with its pivot in the middle.</summary>
    [UiRef] public Rectangle Panel = null!;

    /// <summary>Without one the panel lies right on its target.</summary>
    public TooltipPositionFitter? PositionFitter => Panel.SceneObject.Get<TooltipPositionFitter>();

    public CanvasGroup CanvasGroup => Get<CanvasGroup>()!;

    public TooltipData TooltipData { get; protected set; }

    public override void SetInitialData(IUiData? data)
    {
        TooltipData = (TooltipData)data!;
        TooltipService.RegisterTooltip(this, TooltipData.ReferenceId);
        // One that lets the pointer through leaves it on the source.
        CatchPointer(false);
        StopRoutine(_arrival);
        _arrival = TooltipData.Persistent ? StartRoutine(CatchPointerOnceNoticed()) : null;

        var target = ScreenSpaceUtil.RectTransformToVirtualCameraSpace(TooltipData.Target, Canvas, Vector2.Zero);
        if (PositionFitter is { } fitter)
            fitter.SetTargetPosition(target, TooltipData.Offset, TooltipData.Target.Size);
        else
            Panel.LocalPosition = new Vector3(target + TooltipData.Offset, 0);
    }

    /// <summary>Before it catches the pointer, a press on its target is the rest of the double click that has opened it.</summary>
    public bool IsMeantAt(Vector2 pixel)
    {
        var place = CanvasGroup.BlocksRaycasts ? Panel : TooltipData.Target;
        return place.Rect.Contains(place.ToElement(pixel));
    }

    /// <summary>It may lie over other things, and who clicks there at once means those.</summary>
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
