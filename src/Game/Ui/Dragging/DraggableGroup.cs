namespace Pallmere.Game.Ui;

public interface IDraggableGroup
{
    void RegisterDraggableView(DraggableView view);

    void UnregisterDraggableView(DraggableView view);
}

/// <summary>Of its draggable elements only the one that was pressed first moves: a second finger lifts nothing.</summary>
public sealed class DraggableGroup : Component, IDraggableGroup
{
    private readonly HashSet<DraggableView> _views = [];

    /// <summary>Disabled by the group for now. What their owners have disabled stays so.</summary>
    private readonly List<DraggableView> _blocked = [];
    private DraggableView? _firstPointerDownItem;

    public void RegisterDraggableView(DraggableView view)
    {
        if (!_views.Add(view))
            return;
        view.OnPointerDownCallback += OnPointerDownOnItem;
        view.OnPointerUpCallback += OnPointerUp;
    }

    public void UnregisterDraggableView(DraggableView view)
    {
        view.OnPointerDownCallback -= OnPointerDownOnItem;
        view.OnPointerUpCallback -= OnPointerUp;
        _views.Remove(view);
        // Its release will never come.
        if (view == _firstPointerDownItem)
            ReleaseAll();
    }

    public void OnPointerDownOnItem(DraggableView view)
    {
        if (_firstPointerDownItem == null || _firstPointerDownItem == view)
        {
            _firstPointerDownItem = view;
            return;
        }

        _blocked.Add(view);
        view.Disable(true);
        view.ResetDrag();
    }

    public void OnPointerUp(DraggableView view)
    {
        if (view == _firstPointerDownItem)
            ReleaseAll();
    }

    private void ReleaseAll()
    {
        _firstPointerDownItem = null;
        _blocked.ForEach(static view => view.Disable(false));
        _blocked.Clear();
        foreach (var view in _views.ToArray())
            view.ResetDrag();
    }
}
