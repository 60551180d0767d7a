namespace Pallmere.Engine.Canvas.Layouts;

/// <summary>Cells of one size, row by row from the upper left corner.</summary>
public sealed class GridLayout : LayoutGroup
{
    private int _columns;
    private int _uprightColumns;
    private float _widest;
    private Vector2 _cell;
    private Vector2 _gap;

    /// <summary>The number of columns; 0 makes as many as fit the width.</summary>
    public int Columns
    {
        get => _columns;
        set
        {
            _columns = value;
            MarkDirty();
        }
    }

    /// <summary>
    /// The number of cells that must fit into a row if the canvas isn't wide. All cells shrink to make this possible. If it is 0, they keep
    /// their size.
    /// </summary>
    public int UprightColumns
    {
        get => _uprightColumns;
        set
        {
            _uprightColumns = value;
            MarkDirty();
        }
    }

    /// <summary>
    /// The greatest width of a column that shares the grid's width. In a wider grid there are more columns instead, as long as there are
    /// children for them. 0 keeps the number of columns.
    /// </summary>
    public float Widest
    {
        get => _widest;
        set
        {
            _widest = value;
            MarkDirty();
        }
    }

    /// <summary>
    /// The size of a cell. A size of 0 along an axis is that of the largest child, or, with a fixed number of columns, an equal share of
    /// the width.
    /// </summary>
    public Vector2 Cell
    {
        get => _cell;
        set
        {
            _cell = value;
            MarkDirty();
        }
    }

    public Vector2 Gap
    {
        get => _gap;
        set
        {
            _gap = value;
            MarkDirty();
        }
    }

    /// <summary>Whether each row is centred, including a last one that isn't full.</summary>
    public bool IsCentered { get; set; }

    public override LayoutSize Measure(Axis axis)
    {
        var items = Items();
        var cell = CellSize(axis, items);
        if (axis == Axis.Horizontal)
        {
            var columns = Columns > 0 ? Columns : items.Count;
            return new LayoutSize(Length(axis, Columns > 0 ? Columns : 1, cell), Length(axis, columns, cell), -1);
        }

        var rows = (items.Count + ColumnsNow(items) - 1) / ColumnsNow(items);
        return LayoutSize.Fixed(Length(axis, rows, cell * ScaleNow(items))) with { Flexible = -1 };
    }

    public override void Arrange(Axis axis)
    {
        var items = Items();
        var columns = ColumnsNow(items);
        var size = axis == Axis.Horizontal ? WidthNow(items) : CellSize(axis, items);
        var scale = ScaleNow(items);
        var drawn = size * scale;
        for (var i = 0; i < items.Count; i++)
        {
            var place = axis == Axis.Horizontal ? i % columns : i / columns;
            var inRow = Math.Min(columns, items.Count - i / columns * columns);
            var margin = IsCentered && axis == Axis.Horizontal ? (Room(axis) + Gap.X - inRow * (drawn + Gap.X)) / 2 : 0;
            // The cell shrinks towards its middle.
            items[i].SetInset(axis, Padding.Start(axis) + margin + place * (drawn + Gap[(int)axis]) - (size - drawn) / 2, size);
            if (UprightColumns > 0)
                items[i].LocalScale = new Vector3(scale);
        }
    }

    private int ColumnsNow(List<Rectangle> items)
    {
        if (Columns > 0)
            return Widest > 0 ? Math.Max(Columns, Math.Min(items.Count, FewestWithin(Widest))) : Columns;
        var step = CellSize(Axis.Horizontal, items) * ScaleNow(items) + Gap.X;
        return step > 0 ? Math.Max(1, (int)((Room(Axis.Horizontal) + Gap.X + 0.01f) / step)) : 1;
    }

    private float ScaleNow(List<Rectangle> items)
    {
        var columns = Math.Min(UprightColumns, items.Count);
        if (columns == 0 || SceneObject.GetInParents<UiCanvas>()?.Root.Rectangle.Size.X >= Split.WideCanvas)
            return 1;
        var room = Room(Axis.Horizontal) - (columns - 1) * Gap.X;
        return Math.Min(1, room / (columns * CellSize(Axis.Horizontal, items)));
    }

    private int FewestWithin(float widest) => (int)MathF.Ceiling((Room(Axis.Horizontal) + Gap.X) / (widest + Gap.X));

    private float WidthNow(List<Rectangle> items) => Cell.X > 0 || Columns == 0
        ? CellSize(Axis.Horizontal, items)
        : (Room(Axis.Horizontal) + Gap.X) / ColumnsNow(items) - Gap.X;

    private float CellSize(Axis axis, List<Rectangle> items)
    {
        if (Cell[(int)axis] > 0)
            return Cell[(int)axis];
        var largest = 0f;
        foreach (var item in items)
            largest = Math.Max(largest, item.Wanted(axis).Preferred);
        return largest;
    }

    private float Length(Axis axis, int cells, float cell) =>
        Padding.Sum(axis) + cells * cell + Math.Max(0, cells - 1) * Gap[(int)axis];
}
