namespace Pallmere.Game.MergeBoard;

/// <summary>
/// Fits the board's screen to the window. On a wide one the tasks and what is known of the selected item are columns beside the board, on
/// a narrower one the tasks alone; in an upright one they are rows above and below it. The board shrinks to the room that they leave.
/// </summary>
public sealed class MergeBoardFrame : Component, IUpdate
{
    [UiRef] public Rectangle Room = null!;
    [UiRef] public Rectangle Table = null!;

    /// <summary>The tasks, then the selected item.</summary>
    [UiRef] public LinearLayout[] Sides = [];

    /// <summary>The bag, the shop and the way out. They stand below the selected item, or in an upright window beside the board.</summary>
    [UiRef] public LinearLayout Tools = null!;
    [UiRef] public LinearLayout BoardRow = null!;
    [UiRef] public LinearLayout SideButtons = null!;
    [UiRef] public ScrollView TaskStrip = null!;
    [UiRef] public MergeTwoSelectionInfoView SelectionInfo = null!;

    /// <summary>Of one column beside the board, and of each of two.</summary>
    public float[] SideWidths = [];

    /// <summary>Of the rows above and below it.</summary>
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
