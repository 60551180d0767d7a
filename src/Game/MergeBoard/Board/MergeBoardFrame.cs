namespace Pallmere.Game.MergeBoard;

/// <summary>
/// Fits the board's screen to the window. On a wide one the tasks and the tools are columns beside the board, else rows above and below
/// it; the board shrinks to the room that they leave.
/// </summary>
public sealed class MergeBoardFrame : Component, IUpdate
{
    [UiRef] public Rectangle Room = null!;
    [UiRef] public Rectangle Table = null!;
    [UiRef] public LinearLayout[] Sides = [];
    [UiRef] public LinearLayout SideButtons = null!;
    [UiRef] public ScrollView TaskStrip = null!;
    [UiRef] public MergeTwoSelectionInfoView SelectionInfo = null!;

    public float SideWidth;
    public float[] SideHeights = [];
    public float WideTopMargin;
    public float UprightTopMargin;

    private bool? _isWide;

    public void Update()
    {
        var isWide = ((Rectangle)Transform).Size.X >= Split.WideCanvas;
        if (isWide != _isWide)
            Turn(isWide);

        var fit = Room.Size / Table.Size;
        var scale = new Vector3(Math.Clamp(Math.Min(fit.X, fit.Y), 0.1f, 1));
        if (scale != Table.LocalScale)
            Table.LocalScale = scale;
    }

    protected override void OnEnabled() => Update();

    private void Turn(bool isWide)
    {
        _isWide = isWide;
        var (along, across) = isWide ? (Axis.Vertical, Axis.Horizontal) : (Axis.Horizontal, Axis.Vertical);
        foreach (var (index, side) in Sides.Index())
        {
            side.Direction = along;
            var place = side.Get<LayoutItem>()!;
            (place.Width, place.MinWidth) = isWide ? (SideWidth, SideWidth) : ((float?)null, (float?)0);
            place.Height = place.MinHeight = isWide ? null : SideHeights[index];
        }

        SideButtons.Direction = across;
        TurnTaskStrip(isWide, along);
        SelectionInfo.UseRoom(isTall: isWide);
        var layout = Get<LinearLayout>()!;
        layout.Padding = layout.Padding with { Top = isWide ? WideTopMargin : UprightTopMargin };
        LayoutQueue.RebuildNow((Rectangle)Transform);
    }

    private void TurnTaskStrip(bool isWide, Axis along)
    {
        var content = TaskStrip.Content;
        TaskStrip.Vertical = isWide;
        TaskStrip.Horizontal = !isWide;
        (content.AnchorMin, content.AnchorMax) = isWide ? (Vector2.UnitY, Vector2.One) : (Vector2.Zero, Vector2.UnitY);
        content.SetOffsets(Vector2.Zero, Vector2.Zero);
        content.SceneObject.Get<LinearLayout>()!.Direction = along;
        var fit = content.SceneObject.Get<FitToContent>()!;
        fit.Height = isWide;
        fit.Width = !isWide;
    }
}
