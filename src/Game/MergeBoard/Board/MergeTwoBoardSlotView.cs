namespace Pallmere.Game.MergeBoard;

/// <summary>One cell of the board.</summary>
public sealed class MergeTwoBoardSlotView : Component
{
    [UiRef] public Panel BackgroundImage = null!;
    [UiRef] public Panel ProgressOverlayImage = null!;

    /// <summary>
    /// The area that accepts drops. It is in front of the neighbouring slots while the player drags a piece that can be merged with this
    /// one.
    /// </summary>
    [UiRef] public PolygonRaycastTarget PolygonRaycastTarget = null!;

    private MergeTwoGameView _mediator = null!;

    public BoardPosition Position { get; private set; }

    public void SetData(MergeTwoGameView mediator, BoardPosition position, bool isLight)
    {
        _mediator = mediator;
        Position = position;
        BackgroundImage.Color = isLight ? mediator.LightSlotColor : mediator.DarkSlotColor;
        foreach (var target in SceneObject.GetAllInChildren<PieceDropTarget>(includeInactive: true))
        {
            target.Entered += piece => mediator.OnHoveredOverTarget(piece, this);
            target.Left += mediator.ClearHoverHighlights;
            target.Dropped += piece => mediator.OnDroppedOnTarget(piece, this);
        }
    }

    public void SetProgressOverlay(bool isFullyFulfilled)
    {
        ProgressOverlayImage.Enabled = true;
        ProgressOverlayImage.Color =
            isFullyFulfilled ? _mediator.RequirementBackgroundFullyFulfilled : _mediator.RequirementBackgroundPartiallyFulfilled;
    }

    public void ClearProgressOverlay() => ProgressOverlayImage.Enabled = false;

    /// <param name="grownSlots">The slots into which the area doesn't grow, because they grow themselves.</param>
    public void IncreaseDropTargetArea(IReadOnlySet<BoardPosition> grownSlots, float margin)
    {
        PolygonRaycastTarget.Bounds.AddRange(GrownOutline(Position, PolygonRaycastTarget.Rectangle.Size / 2, grownSlots, margin));
        PolygonRaycastTarget.SceneObject.SetParent(_mediator.Carrier);
    }

    public void ResetDropTargetArea()
    {
        PolygonRaycastTarget.Bounds.Clear();
        PolygonRaycastTarget.SceneObject.SetParent(SceneObject, keepWorldPlacement: false);
        PolygonRaycastTarget.Rectangle.AnchoredPosition = Vector2.Zero;
        PolygonRaycastTarget.Transform.LocalScale = Vector3.One;
    }

    /// <summary>Returns the corners of the area relative to the slot's middle, clockwise from the lower left.</summary>
    public static IEnumerable<Vector2> GrownOutline(BoardPosition cell, Vector2 halfSize, IReadOnlySet<BoardPosition> grown, float margin)
    {
        foreach (var (sx, sy) in new[] { (-1, -1), (-1, 1), (1, 1), (1, -1) })
        {
            var corner = halfSize * new Vector2(sx, sy);
            var step = margin * new Vector2(sx, sy);
            // The rows are counted from top to bottom.
            var beside = grown.Contains(new(cell.X + sx, cell.Y));
            var above = grown.Contains(new(cell.X, cell.Y - sy));
            if (!grown.Contains(new(cell.X + sx, cell.Y - sy)) || (beside && above))
            {
                yield return corner + step * new Vector2(beside ? 0 : 1, above ? 0 : 1);
                continue;
            }

            // The corner is cut off so that diagonal neighbours share it.
            var vertical = above ? corner : corner + step * new Vector2(-1, 1);
            var horizontal = beside ? corner : corner + step * new Vector2(1, -1);
            yield return sx == sy ? vertical : horizontal;
            yield return sx == sy ? horizontal : vertical;
        }
    }
}
