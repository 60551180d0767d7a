namespace Pallmere.Game.Hud;

/// <summary>
/// Places the elements of the HUD along the edges of the window. Each element is a screen of its own that knows nothing about the others.
/// If the window is too narrow for a row, the row continues in another line.
/// </summary>
public sealed class HudDock
{
    private const float Margin = 28;
    private const float Gap = 16;

    // From this width on, the bottom middle of the window stays free for tools and timers.
    private const float WideFrom = 2500;
    private const float FreeMiddle = 760;

    // The width and height of an element, including the gap to the next one.
    private const float Tile = 216;

    private static readonly Vector2 Right = Vector2.UnitX;
    private static readonly Vector2 Up = Vector2.UnitY;

    private readonly List<HudSlot> _slots = [];
    private int _arrangedFrame = -1;
    private Rect _middle;
    private Rect _betweenOuterColumns;

    public bool IsFoldOpen { get; set; }

    public IReadOnlyList<HudSlot> Slots => _slots;

    /// <summary>
    /// Returns the area below the elements at the top, between the columns at the sides, down to the bottom of the window. It is in canvas
    /// units from the bottom left corner.
    /// </summary>
    /// <param name="width">The width that is needed. If a second column leaves less, the area begins below that column.</param>
    public Rect GetMiddle(float width)
    {
        if (_middle.Width >= width)
            return _middle;
        var top = _slots
            .Where(slot => slot.Place is HudPlace.Left or HudPlace.Right
                && slot.Target.X > _betweenOuterColumns.Min.X && slot.Target.X < _betweenOuterColumns.Max.X)
            .Select(static slot => slot.Target.Y - slot.Rectangle.Size.Y / 2 - Gap)
            .Append(_betweenOuterColumns.Max.Y)
            .Min();
        return _betweenOuterColumns with { Height = top };
    }

    /// <param name="point">The point, measured from the bottom left corner of the canvas.</param>
    /// <param name="margin">The distance from an element within which a point still counts as covered.</param>
    public bool Covers(Vector2 point, float margin = 0)
    {
        foreach (var slot in _slots)
        {
            if (slot.Place == HudPlace.Extra && !IsFoldOpen)
                continue;
            var beside = Vector2.Abs(point - slot.Target);
            var reach = slot.Rectangle.Size / 2 + new Vector2(margin);
            if (beside.X < reach.X && beside.Y < reach.Y)
                return true;
        }

        return false;
    }

    /// <param name="pixel">The pixel, counted from the bottom left corner of the window.</param>
    public bool CoversPixel(Vector2 pixel) =>
        _slots is [var any, ..] && any.SceneObject.GetInParents<UiCanvas>() is { } canvas && Covers(pixel / canvas.ScaleFactor);

    /// <summary>
    /// Returns how high the buttons at the bottom reach between two places, with the gap above them. All are in canvas units.
    /// </summary>
    public float GetTopOfButtons(float left, float right) => _slots
        .Where(slot => slot.Place is HudPlace.BottomLeft or HudPlace.BottomRight || slot.Place == HudPlace.Extra && IsFoldOpen)
        .Where(slot => MathF.Abs(slot.Target.X - (left + right) / 2) < (slot.Rectangle.Size.X + right - left) / 2)
        .Select(static slot => slot.Target.Y + slot.Rectangle.Size.Y / 2 + Gap).Append(0).Max();

    /// <summary>Returns the width of the buttons directly to the left of an element, with their gaps.</summary>
    /// <param name="height">The height of what needs room there.</param>
    public float GetWidthBeside(HudSlot slot, float height)
    {
        var width = 0f;
        while (Covers(slot.Target - new Vector2(width + Tile, 0), margin: height / 2))
            width += Tile;
        return width;
    }

    internal void Add(HudSlot slot) => _slots.Insert(_slots.FindLastIndex(other => other.Order <= slot.Order) + 1, slot);

    internal void Remove(HudSlot slot) => _slots.Remove(slot);

    /// <summary>Places all elements, once in each frame. The first element that asks provides the canvas.</summary>
    internal void Arrange(HudSlot asker)
    {
        if (_arrangedFrame == Time.Frame || asker.SceneObject.GetInParents<UiCanvas>() is not { } canvas)
            return;
        _arrangedFrame = Time.Frame;
        var safe = Window.SafeArea;
        var min = new Vector2(safe.X, safe.Y) / canvas.ScaleFactor + new Vector2(Margin);
        var max = new Vector2(safe.X + safe.Width, safe.Y + safe.Height) / canvas.ScaleFactor - new Vector2(Margin);
        Arrange(min, max);
        // An element that was switched on in this frame is drawn before its own first update, so it is placed here.
        foreach (var slot in _slots)
            slot.TryEnter();
    }

    private void Arrange(Vector2 min, Vector2 max)
    {
        var width = max.X - min.X;
        var height = max.Y - min.Y;
        var topLeftCorner = new Vector2(min.X, max.Y);
        var bottomRightCorner = new Vector2(max.X, min.Y);

        var topLeft = LineUp(HudPlace.TopLeft, topLeftCorner, Right, -Up, width / 2);
        var topRight = LineUp(HudPlace.TopRight, max, -Right, -Up, width, firstLine: width - topLeft.Length);
        var top = Math.Max(topLeft.Depth, topRight.Depth) + Gap;

        var isWide = width + 2 * Margin >= WideFrom;
        var half = isWide ? (width - FreeMiddle) / 2 : width / 2;
        var bottomLeft = LineUp(HudPlace.BottomLeft, min, Right, Up, half);
        var rest = isWide ? half : width - bottomLeft.Length;
        // In a narrow window, the rows above the first one only have to leave space for the column on the left.
        var above = isWide || bottomLeft.Depth > Tile ? rest : width - Tile;
        var bottomRight = LineUp(HudPlace.BottomRight, bottomRightCorner, -Right, Up, above, firstLine: rest);
        // While the extra buttons are folded away, they lie behind the row from which they appear.
        var fold = LineUp(HudPlace.Extra, bottomRightCorner + Up * (bottomRight.Depth - (IsFoldOpen ? 0 : 80)), -Right, Up, above);

        var left = LineUp(HudPlace.Left, topLeftCorner - Up * top, -Up, Right, height - top - bottomLeft.Depth);
        var right = LineUp(
            HudPlace.Right, max - Up * top, -Up, -Right, height - top - bottomRight.Depth - (IsFoldOpen ? fold.Depth : 0));
        _middle = Between(left.Depth, right.Depth);
        _betweenOuterColumns = Between(Math.Min(left.Depth, Tile), Math.Min(right.Depth, Tile));

        Rect Between(float leftDepth, float rightDepth) =>
            Rect.FromCorners(new Vector2(min.X + leftDepth, 0), max - Up * top - Right * rightDepth);
    }

    /// <returns>The length of the longest line, and the depth of all lines together. Both include the last gap.</returns>
    private (float Length, float Depth) LineUp(
        HudPlace place, Vector2 corner, Vector2 along, Vector2 across, float room, float? firstLine = null)
    {
        float used = 0, longest = 0, depth = 0, lineDepth = 0, limit = firstLine ?? room;
        foreach (var slot in _slots)
        {
            if (slot.Place != place)
                continue;
            var size = slot.Rectangle.Size;
            if (slot.FixedPosition is { } position)
            {
                slot.Target = corner + position - size / 2;
                continue;
            }

            var length = MathF.Abs(Vector2.Dot(size, along));
            var thickness = MathF.Abs(Vector2.Dot(size, across));
            if (used > 0 && used + length > limit)
            {
                used = 0;
                depth += lineDepth;
                lineDepth = 0;
                limit = room;
            }

            slot.Target = corner + along * (used + length / 2) + across * (depth + thickness / 2);
            used += length + Gap;
            longest = Math.Max(longest, used);
            lineDepth = Math.Max(lineDepth, thickness + Gap);
        }

        return (longest, depth + lineDepth);
    }
}
