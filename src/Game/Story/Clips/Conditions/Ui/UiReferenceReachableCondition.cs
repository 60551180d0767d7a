namespace Pallmere.Game.Story;

/// <summary>
/// Met while the element is visible and isn't covered by another screen. When another element takes over the key, the condition isn't met
/// for one frame, so that everything that points at the element looks it up again.
/// </summary>
public sealed class UiReferenceReachableCondition(Func<UiReferenceKey> reference) : BaseCompleteCondition
{
    private SceneObject? _element;

    public override bool IsCompleted()
    {
        var before = _element;
        var element = _element = Find();
        if (element != before || !element.IsAlive() || !element.IsActive || element.Transform is not Rectangle place)
            return false;
        var middle = element.GetInParents<UiCanvas>().ToPixel(place.ToWorldPoint(new Vector3(place.Rect.Center, 0)));
        return element.GetInParents<UiPresenter>() is { IsOpen: true } screen
            && HitTest.Find(middle)?.GetInParents<UiPresenter>() == screen;
    }

    protected override void InitCondition() => _element = Find();

    private SceneObject? Find() => Locator.UiReferenceService.GetUiReference(reference());
}
