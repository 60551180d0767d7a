/*
 * Points the player to elements of the screen while a clip runs. On entry, the behaviour gets the
 * keys from its asset and passes them to FindOrWait, whose callback shows the indicator once the
 * elements are there. On exit, it unsubscribes and then hides the indicator. The concrete
 * behaviours only supply showing and hiding, with the settings they read from Clip.
 */
namespace Pallmere.Game.Story;

/// <summary>Points at one or two elements as soon as they exist.</summary>
public abstract class TimelineUIPointerAsset<TBehaviour> : TutorialPlayableAsset<TBehaviour>, IPointsAtElements
    where TBehaviour : TutorialPlayableBehaviour, new()
{
    public UiReferenceKey Reference { get; init; }

    /// <summary>The query that finds the element if there is no key.</summary>
    public UiReferenceQuery? ReferenceQuery { get; init; }
    public UiReferenceKey Reference2 { get; init; }
    public UiReferenceQuery? ReferenceQuery2 { get; init; }

    /// <summary>
    /// Returns one or two keys. The first is included even if it is invalid, the second only if it
    /// is valid.
    /// </summary>
    public UiReferenceKey[] FindKeys()
    {
        var (first, second) = (Resolve(Reference, ReferenceQuery), Resolve(Reference2, ReferenceQuery2));
        return second.IsValid ? [first, second] : [first];

        // A valid key wins over the query. The query runs when the clip begins, so it sees the
        // state of the game at that time.
        static UiReferenceKey Resolve(UiReferenceKey key, UiReferenceQuery? query) =>
            key.IsValid || query == null ? key : query.FindReference();
    }
}

/// <summary>
/// Lets the behaviour reach FindKeys without naming the generic asset class, whose type argument is
/// the behaviour itself.
/// </summary>
public interface IPointsAtElements
{
    UiReferenceKey[] FindKeys();
}

public abstract class TimelineUIPointerBehaviour<TAsset> : TutorialPlayableBehaviour<TAsset> where TAsset : class, IPointsAtElements
{
    protected IUIHighlightService Highlights => Locator.UiHighlightService;

    /// <summary>
    /// A clip can be destroyed while it still waits for its elements.
    /// </summary>
    public override void OnClipDestroyed() => MessageHub.UnsubscribeAll(this);

    /// <summary>
    /// The elements are used in the order of the keys. With a single key, the second transform is
    /// null.
    /// </summary>
    protected sealed override void OnEnter() =>
        Locator.FindOrWait(
            Clip.FindKeys(), this, elements => ShowIndicator(elements[0].Transform, elements.ElementAtOrDefault(1)?.Transform));

    protected sealed override void OnExit()
    {
        // Comes before hiding, so that an element that appears late can't bring the indicator
        // back.
        MessageHub.UnsubscribeAll(this);
        HideIndicator();
    }

    protected abstract void ShowIndicator(Transform element, Transform? second);

    protected abstract void HideIndicator();
}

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
        // Must test the same flag as ShowIndicator, or the indicator that was shown would stay.
        if (Clip.TapIndicator)
            Highlights.HideTapIndicator();
        else
            Highlights.HideDragIndicator();
    }
}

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
        // The selected object replaces the second element only if the flag is set and the lookup
        // succeeds. Otherwise the hand keeps the element of the second key, or null.
        if (Clip.DragsToSelectedObject && Locator.GameWorldReferenceService.TryGetWorldReference(selected, out var subject))
            second = subject.Transform;
        Highlights.ShowHandIndicatorOnElement(Clip.InteractionType, element, Clip.StartOffset, second, Clip.TargetOffset, 0);
    }

    protected override void HideIndicator() => Highlights.HideHandIndicator();
}

public sealed class TimelineUICutoutAsset : TimelineUIPointerAsset<TimelineUICutoutBehaviour>
{
    public Vector2 Offset { get; init; }
    public Vector2 SizeDelta { get; init; }
    public bool CloseOnExit { get; init; }
    public bool UpdatePosition { get; init; }
}

public sealed class TimelineUICutoutBehaviour : TimelineUIPointerBehaviour<TimelineUICutoutAsset>
{
    /// <summary>
    /// The element must have a Rectangle as its transform, since the cast fails for another kind.
    /// The second element isn't used.
    /// </summary>
    protected override void ShowIndicator(Transform element, Transform? second) =>
        Highlights.ShowCutoutMaskOnElement((Rectangle)element, Clip.Offset, Clip.SizeDelta, Clip.UpdatePosition);

    protected override void HideIndicator()
    {
        // Without CloseOnExit, the mask stays after the clip until something else hides it.
        if (Clip.CloseOnExit)
            Highlights.HideCutoutMask();
    }
}

public sealed class TimelineUIEncircleCutoutAsset : TimelineUIPointerAsset<TimelineUIEncircleCutoutBehaviour>
{
    public float SizeDelta { get; init; }
    public bool CloseOnExit { get; init; }
    public bool UpdatePosition { get; init; }
}

public sealed class TimelineUIEncircleCutoutBehaviour : TimelineUIPointerBehaviour<TimelineUIEncircleCutoutAsset>
{
    /// <summary>
    /// The second element is optional: a null passes through the cast and is handed on as null.
    /// </summary>
    protected override void ShowIndicator(Transform element, Transform? second) =>
        Highlights.ShowEncircleCutoutMaskOnElement((Rectangle)element, (Rectangle?)second, Clip.SizeDelta, Clip.UpdatePosition);

    protected override void HideIndicator()
    {
        // Both kinds of cutout are hidden by the same call.
        if (Clip.CloseOnExit)
            Highlights.HideCutoutMask();
    }
}
