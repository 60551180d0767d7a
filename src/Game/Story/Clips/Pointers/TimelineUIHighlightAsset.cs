namespace Pallmere.Game.Story;

/// <summary>Shows a hand that taps on an element or pulls at it.</summary>
public sealed class TimelineUIHighlightAsset : TimelineUIPointerAsset<TimelineUIHighlightBehaviour>
{
    public bool TapIndicator { get; init; } = true;
    public bool ShowVfxHighlight { get; init; }
    public Vector2 Offset { get; init; }
    public bool MirrorX { get; init; }
    public bool MirrorY { get; init; }
    public float RotationDegrees { get; init; }
}

public sealed class TimelineUIHighlightBehaviour : TimelineUIPointerBehaviour<TimelineUIHighlightAsset>
{
    protected override void ShowIndicator(Transform element, Transform? second)
    {
        if (Clip.TapIndicator)
        {
            Highlights.ShowTapIndicatorOnElement(
                element, Clip.Offset, Clip.MirrorX, Clip.MirrorY, Clip.RotationDegrees, Clip.ShowVfxHighlight);
        }
        else
        {
            Highlights.ShowDragIndicatorOnElement(
                element, Clip.Offset, Clip.MirrorX, Clip.MirrorY, Clip.RotationDegrees, Clip.ShowVfxHighlight);
        }
    }

    protected override void HideIndicator()
    {
        if (Clip.TapIndicator)
            Highlights.HideTapIndicator();
        else
            Highlights.HideDragIndicator();
    }
}
