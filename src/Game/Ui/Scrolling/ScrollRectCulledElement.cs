/*
 * Follows the Scrolled signal of the nearest scroll view above and switches the children whenever
 * the entry enters or leaves the view. Without such a view, the children stay on. Disabling the
 * component stops the checks and switches the children on again.
 */
namespace Pallmere.Game.Ui;

/// <summary>Switches the children of a list entry off while the entry isn't visible. The entry must have a fixed size.</summary>
[Spare]
public sealed class ScrollRectCulledElement : Component
{
    private ScrollView? _scrollRectParent;
    private bool _activeState = true;

    protected override void OnEnabled() => StartRoutine(Initialize());

    protected override void OnDisabled()
    {
        _scrollRectParent?.Scrolled.Remove(CheckVisibility);
        SetChildrenActive(true);
    }

    private IEnumerator Initialize()
    {
        yield return new WaitForEndOfFrame();
        // The component may have been disabled during the wait. Subscribing then would leave a
        // handler that OnDisabled has already passed.
        if (!IsRunning)
            yield break;
        _scrollRectParent = SceneObject.GetInParents<ScrollView>();
        _scrollRectParent?.Scrolled.Add(CheckVisibility);
        CheckVisibility(default);
    }

    private void CheckVisibility(Vector2 position) => SetChildrenActive(_scrollRectParent?.Shows((Rectangle)Transform) ?? true);

    private void SetChildrenActive(bool isActive)
    {
        // Scrolling calls this often, so the children are only touched when the state changes.
        if (isActive == _activeState)
            return;
        _activeState = isActive;
        foreach (var child in SceneObject.Children.ToArray())
            child.ActiveSelf = isActive;
    }
}
