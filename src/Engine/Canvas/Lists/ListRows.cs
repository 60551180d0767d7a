/*
 * Wraps each piece of data in an entry that takes a row from a shared stack when the list asks for
 * a view, and hides and returns it on release.
 */
namespace Pallmere.Engine.Canvas.Lists;

/// <summary>Shows plain data in a long list, from the top, in reused rows of one template.</summary>
public sealed class ListRows<TRow, TData>(DynamicCulledListLayouter list, Template template, Action<TRow, TData> fill)
    where TRow : Component
{
    private readonly Stack<Rectangle> _free = new();

    private Vector2 RowSize => ((Rectangle)template.Prototype.Transform).Size;

    /// <summary>Replaces the list's entries.</summary>
    public void Show(IEnumerable<TData> entries)
    {
        list.FromTop = true;
        // Rows still on show go back to the stack here, so the new entries can reuse them.
        list.ClearList();
        foreach (var entry in entries)
            list.AddListElement(new Entry(this, entry));
    }

    private Rectangle Take(TData data)
    {
        var row = _free.TryPop(out var free) ? free : (Rectangle)template.Instantiate(list.SceneObject).Transform;
        row.SceneObject.ActiveSelf = true;
        // A reused row still holds what its last entry put there, so the callback must set
        // everything that can differ between entries.
        fill(row.SceneObject.Get<TRow>()!, data);
        return row;
    }

    private sealed class Entry(ListRows<TRow, TData> rows, TData data) : IDynamicListElement
    {
        public Rectangle AcquireElement() => rows.Take(data);

        public void ReleaseElement(Rectangle instance)
        {
            instance.SceneObject.ActiveSelf = false;
            rows._free.Push(instance);
        }

        public Vector2 GetSizeEstimate() => rows.RowSize;
    }
}
