namespace Pallmere.Game.Story;

[Spare]
public sealed class TimelineUIEncircleCutoutAsset : TimelineUIPointerAsset<TimelineUIEncircleCutoutBehaviour>
{
    public float SizeDelta { get; init; }
    public bool CloseOnExit { get; init; }
    public bool UpdatePosition { get; init; }
}

public sealed class TimelineUIEncircleCutoutBehaviour : TimelineUIPointerBehaviour<TimelineUIEncircleCutoutAsset>
{
    protected override void ShowIndicator(Transform element, Transform? second) =>
        Highlights.ShowEncircleCutoutMaskOnElement((Rectangle)element, (Rectangle?)second, Clip.SizeDelta, Clip.UpdatePosition);

    protected override void HideIndicator()
    {
        if (Clip.CloseOnExit)
            Highlights.HideCutoutMask();
    }
}
