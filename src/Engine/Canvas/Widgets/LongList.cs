namespace Pallmere.Engine.Canvas.Widgets;

/// <summary>
/// A column of any length in a <see cref="ScrollView"/>. Only rows that can be seen exist; those that leave the view come back
/// with other content.
/// </summary>
public sealed class LongList : Component, ILateUpdate, ILayoutElement
{
    private readonly Dictionary<int, SceneObject> _shown = [];
    private readonly Stack<SceneObject> _free = new();
    private readonly List<int> _gone = [];
    private int _count;

    public required ScrollView View { get; set; }

    /// <summary>Makes an empty row under the list.</summary>
    public Func<SceneObject, SceneObject>? MakeRow { get; set; }

    /// <summary>Fills a row with the content of an index.</summary>
    public Action<SceneObject, int>? FillRow { get; set; }

    public float RowHeight { get; set; } = 100;

    public float Gap { get; set; }

    /// <summary>Rows in all. Setting it fills those that are shown anew.</summary>
    public int Count
    {
        get => _count;
        set
        {
            _count = value;
            ReleaseAll();
            LayoutQueue.Add(Rectangle);
        }
    }

    public Rectangle Rectangle => (Rectangle)Transform;

    /// <summary>The row of an index while it is shown.</summary>
    public SceneObject? Find(int index) => _shown.GetValueOrDefault(index);

    public void ScrollTo(int index)
    {
        View.StopMovement();
        var middle = index * (RowHeight + Gap) + RowHeight / 2;
        View.Offset = new Vector2(View.Offset.X, Math.Clamp(middle - View.Window.Size.Y / 2, 0, View.Range.Y));
    }

    public LayoutSize Measure(Axis axis) => axis == Axis.Vertical
        ? LayoutSize.Fixed(Math.Max(0, Count * (RowHeight + Gap) - Gap))
        : LayoutSize.NoOpinion;

    public void LateUpdate()
    {
        var step = RowHeight + Gap;
        var first = Math.Max(0, (int)(View.Offset.Y / step));
        var end = Math.Min(Count, (int)MathF.Ceiling((View.Offset.Y + View.Window.Size.Y) / step));
        foreach (var index in _shown.Keys)
        {
            if (index < first || index >= end)
                _gone.Add(index);
        }

        foreach (var index in _gone)
            Release(index);
        _gone.Clear();
        for (var i = first; i < end; i++)
        {
            if (!_shown.ContainsKey(i))
                Show(i);
        }
    }

    private void Show(int index)
    {
        if (MakeRow == null)
            return;
        var row = _free.TryPop(out var free) ? free : MakeRow(SceneObject);
        _shown[index] = row;
        var place = (Rectangle)row.Transform;
        place.AnchorMin = new Vector2(0, 1);
        place.AnchorMax = Vector2.One;
        place.SetOffsets(new Vector2(0, -index * (RowHeight + Gap) - RowHeight), new Vector2(0, -index * (RowHeight + Gap)));
        row.ActiveSelf = true;
        FillRow?.Invoke(row, index);
    }

    private void Release(int index)
    {
        if (!_shown.Remove(index, out var row) || !row.IsAlive())
            return;
        row.ActiveSelf = false;
        _free.Push(row);
    }

    private void ReleaseAll()
    {
        foreach (var index in _shown.Keys.ToArray())
            Release(index);
    }
}
