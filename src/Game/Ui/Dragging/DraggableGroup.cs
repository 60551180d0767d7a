namespace Pallmere.Game.Ui;

public interface IDraggableGroup
{
    void RegisterDraggableView(DraggableView view);

    void UnregisterDraggableView(DraggableView view);
}

/// <summary>Lets only one of its elements be dragged at a time, so that a second finger can't lift another.</summary>
public sealed class DraggableGroup : Component, IDraggableGroup
{
    private readonly HashSet<DraggableView> _views = [];

    /// <summary>The elements that the group has disabled. Those that their owners have disabled stay so afterwards.</summary>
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
        // An element that disappears is never released.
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
