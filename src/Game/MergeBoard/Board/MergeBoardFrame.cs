namespace Pallmere.Game.MergeBoard;

/// <summary>
/// Fits the board's screen to the window. In a wide window the tasks and the selected item's details are columns beside the board. In a
/// window that is about as high as wide only the tasks are, and in an upright one both are rows above and below the board. The board
/// shrinks to the room that they leave.
/// </summary>
public sealed class MergeBoardFrame : Component, IUpdate
{
    [UiRef] public Rectangle Room = null!;
    [UiRef] public Rectangle Table = null!;

    /// <summary>The tasks and the selected item's details, in this order.</summary>
    [UiRef] public LinearLayout[] Sides = [];

    /// <summary>The buttons below the details. In an upright window they are beside the board.</summary>
    [UiRef] public LinearLayout Tools = null!;
    [UiRef] public LinearLayout BoardRow = null!;
    [UiRef] public LinearLayout SideButtons = null!;
    [UiRef] public ScrollView TaskStrip = null!;
    [UiRef] public MergeTwoSelectionInfoView SelectionInfo = null!;

    /// <summary>The width of a single column beside the board, then that of each of two.</summary>
    public float[] SideWidths = [];

    /// <summary>The heights of the rows above and below the board.</summary>
    public float[] SideHeights = [];
    public float WideTopMargin;
    public float UprightTopMargin;

    private int? _columns;

    public void Update()
    {
        var columns = ((Rectangle)Transform).Size.X switch { >= Split.WideCanvas => 2, >= Split.HalfWideCanvas => 1, _ => 0 };
        if (columns != _columns)
            Turn(columns);

        var fit = Room.Size / Table.Size;
        var scale = new Vector3(Math.Clamp(Math.Min(fit.X, fit.Y), 0.1f, 1));
        if (scale != Table.LocalScale)
            Table.LocalScale = scale;
    }

    protected override void OnEnabled() => Update();

    private void Turn(int columns)
    {
        _columns = columns;
        foreach (var (index, side) in Sides.Index())
        {
            var isColumn = index < columns;
            side.Direction = isColumn ? Axis.Vertical : Axis.Horizontal;
            var place = side.Get<LayoutItem>()!;
            (place.Width, place.MinWidth) = isColumn ? (SideWidths[columns - 1], SideWidths[columns - 1]) : ((float?)null, (float?)0);
            place.Height = place.MinHeight = isColumn ? null : SideHeights[index];
        }

        Tools.SceneObject.SetParent((columns == 0 ? BoardRow : Sides[1]).SceneObject, keepWorldPlacement: false);
        Tools.Direction = columns == 0 ? Axis.Vertical : Axis.Horizontal;
        Tools.Along = columns == 0 ? Alignment.End : Alignment.Center;
        SideButtons.Direction = columns == 2 ? Axis.Horizontal : Axis.Vertical;
        TurnTaskStrip(isColumn: columns > 0);
        SelectionInfo.UseRoom(isTall: columns == 2);
        var layout = Get<LinearLayout>()!;
        layout.Padding = layout.Padding with { Top = columns > 0 ? WideTopMargin : UprightTopMargin };
        LayoutQueue.RebuildNow((Rectangle)Transform);
    }

    private void TurnTaskStrip(bool isColumn)
    {
        var content = TaskStrip.Content;
        TaskStrip.Vertical = isColumn;
        TaskStrip.Horizontal = !isColumn;
        (content.AnchorMin, content.AnchorMax) = isColumn ? (Vector2.UnitY, Vector2.One) : (Vector2.Zero, Vector2.UnitY);
        content.SetOffsets(Vector2.Zero, Vector2.Zero);
        content.SceneObject.Get<LinearLayout>()!.Direction = isColumn ? Axis.Vertical : Axis.Horizontal;
        var fit = content.SceneObject.Get<FitToContent>()!;
        fit.Height = isColumn;
        fit.Width = !isColumn;
    }
}
