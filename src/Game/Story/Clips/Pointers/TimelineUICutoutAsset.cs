namespace Pallmere.Game.Story;

public sealed class TimelineUICutoutAsset : TimelineUIPointerAsset<TimelineUICutoutBehaviour>
{
    public Vector2 Offset { get; init; }
    public Vector2 SizeDelta { get; init; }
    public bool CloseOnExit { get; init; }
    public bool UpdatePosition { get; init; }
}

public sealed class TimelineUICutoutBehaviour : TimelineUIPointerBehaviour<TimelineUICutoutAsset>
{
    protected override void ShowIndicator(Transform element, Transform? second) =>
        Highlights.ShowCutoutMaskOnElement((Rectangle)element, Clip.Offset, Clip.SizeDelta, Clip.UpdatePosition);

    protected override void HideIndicator()
    {
        if (Clip.CloseOnExit)
            Highlights.HideCutoutMask();
    }
}
