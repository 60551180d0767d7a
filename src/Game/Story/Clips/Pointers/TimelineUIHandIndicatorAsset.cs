namespace Pallmere.Game.Story;

/// <summary>Shows a hand that taps on an element or moves from one element to another.</summary>
public sealed class TimelineUIHandIndicatorAsset : TimelineUIPointerAsset<TimelineUIHandIndicatorBehaviour>
{
    public MergeTwoTutorialDragIndicatorView.InteractionType InteractionType { get; init; }
    public Vector2 StartOffset { get; init; }
    public Vector2 TargetOffset { get; init; }

    /// <summary>Whether the hand moves to an object in the world, and not to a second element.</summary>
    public bool DragsToSelectedObject { get; init; }
}

public sealed class TimelineUIHandIndicatorBehaviour : TimelineUIPointerBehaviour<TimelineUIHandIndicatorAsset>
{
    protected override void ShowIndicator(Transform element, Transform? second)
    {
        var selected = Locator.WorldObjectSelectionService.GetSelectedObject();
        if (Clip.DragsToSelectedObject && Locator.GameWorldReferenceService.TryGetWorldReference(selected, out var subject))
            second = subject.Transform;
        Highlights.ShowHandIndicatorOnElement(Clip.InteractionType, element, Clip.StartOffset, second, Clip.TargetOffset, 0);
    }

    protected override void HideIndicator() => Highlights.HideHandIndicator();
}
