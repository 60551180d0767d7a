/*
 * Turns requests to point at a UI element into the opening of one of four screens, packing the
 * target and its placement into the data that the screen receives. The screen types are the only
 * link between showing and hiding: a hide method closes the same type that its show method opened,
 * so no handle to an open screen is kept. Both mask methods share one screen type, and one hide
 * method therefore ends either of them. Stopping the service closes all four screens.
 */
namespace Pallmere.Game.Story;

// This part shows the hands and the mask. Each of them is one screen, which moves to the new target when it is shown again.
public partial interface IUIHighlightService
{
    void ShowTapIndicatorOnElement(
        Transform targetElement, Vector2 offset, bool mirrorX, bool mirrorY, float rotationDegrees, bool showHighlightVfx);
    void ShowDragIndicatorOnElement(
        Transform targetElement, Vector2 offset, bool mirrorX, bool mirrorY, float rotationDegrees, bool showHighlightVfx);
    /// <summary>
    /// The target to drag to may be null; targetOffset is handed to the screen even then.
    /// </summary>
    void ShowHandIndicatorOnElement(
        MergeTwoTutorialDragIndicatorView.InteractionType interactionType, Transform pointToElement, Vector2 startOffset,
        Transform? dragToElement, Vector2 targetOffset, float rotationDegrees);
    void ShowCutoutMaskOnElement(Rectangle targetElement, Vector2 offset, Vector2 sizeDelta, bool updatePosition);
    /// <summary>
    /// Takes one size for both axes and no offset, unlike ShowCutoutMaskOnElement, and can be given
    /// a second element.
    /// </summary>
    void ShowEncircleCutoutMaskOnElement(Rectangle targetElement, Rectangle? targetElement2, float sizeDelta, bool updatePosition);

    void HideTapIndicator();
    void HideDragIndicator();
    void HideHandIndicator();
    void HideCutoutMask();
    void HideAllIndicators();
}

public sealed partial class UIHighlightService
{
    [Install] public IUiServiceWrapper UiServiceWrapper = null!;

    /// <summary>
    /// These four must be set in the object initializer. Opening and closing both read them, so two
    /// equal values would make one hide method close the other's screen too.
    /// </summary>
    public required UiViewType TapHighlightViewType { get; init; }
    public required UiViewType DragHighlightViewType { get; init; }
    public required UiViewType MergeTwoDragHighlightViewType { get; init; }
    public required UiViewType CutoutMaskViewType { get; init; }

    public void ShowTapIndicatorOnElement(
        Transform targetElement, Vector2 offset, bool mirrorX, bool mirrorY, float rotationDegrees, bool showHighlightVfx) =>
        UiServiceWrapper.OpenUi(
            TapHighlightViewType,
            new TutorialHighlightViewData(targetElement, offset, mirrorX, mirrorY, rotationDegrees, showHighlightVfx));

    public void ShowDragIndicatorOnElement(
        Transform targetElement, Vector2 offset, bool mirrorX, bool mirrorY, float rotationDegrees, bool showHighlightVfx) =>
        UiServiceWrapper.OpenUi(
            DragHighlightViewType,
            new TutorialHighlightViewData(targetElement, offset, mirrorX, mirrorY, rotationDegrees, showHighlightVfx));

    public void ShowHandIndicatorOnElement(
        MergeTwoTutorialDragIndicatorView.InteractionType interactionType, Transform pointToElement, Vector2 startOffset,
        Transform? dragToElement, Vector2 targetOffset, float rotationDegrees) =>
        UiServiceWrapper.OpenUi(MergeTwoDragHighlightViewType, new MergeTwoTutorialDragIndicatorView.TutorialHighlightViewData(
            interactionType, pointToElement, startOffset, dragToElement, targetOffset, rotationDegrees));

    public void ShowCutoutMaskOnElement(Rectangle targetElement, Vector2 offset, Vector2 sizeDelta, bool updatePosition) =>
        UiServiceWrapper.OpenUi(
            CutoutMaskViewType, new TutorialCutoutMaskView.UiData(targetElement, null, offset, sizeDelta, updatePosition));

    /// <summary>
    /// The single size is spread over both axes, so 20 becomes (20, 20), and the offset is passed
    /// as zero.
    /// </summary>
    public void ShowEncircleCutoutMaskOnElement(Rectangle targetElement, Rectangle? targetElement2, float sizeDelta, bool updatePosition) =>
        UiServiceWrapper.OpenUi(
            CutoutMaskViewType,
            new TutorialCutoutMaskView.UiData(targetElement, targetElement2, default, new Vector2(sizeDelta), updatePosition));

    public void HideTapIndicator() => UiServiceWrapper.CloseUi(TapHighlightViewType);

    public void HideDragIndicator() => UiServiceWrapper.CloseUi(DragHighlightViewType);

    public void HideHandIndicator() => UiServiceWrapper.CloseUi(MergeTwoDragHighlightViewType);

    public void HideCutoutMask() => UiServiceWrapper.CloseUi(CutoutMaskViewType);

    /// <summary>
    /// Closes each screen without checking whether it was opened, so callers need not track what is
    /// showing.
    /// </summary>
    public void HideAllIndicators()
    {
        HideTapIndicator();
        HideDragIndicator();
        HideHandIndicator();
        HideCutoutMask();
    }

    /// <summary>
    /// Closes the screens only; the world markers in State are not touched here.
    /// </summary>
    protected override void StopService() => HideAllIndicators();
}
