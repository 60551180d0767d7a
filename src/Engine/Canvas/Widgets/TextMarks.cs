/*
 * Paints one bar for each line of selected text, and a blinking caret. Select builds the bars from
 * a label's letter rectangles, and Draw only reads them, so they stay until Select runs again. An
 * empty range clears them.
 */
namespace Pallmere.Engine.Canvas.Widgets;

/// <summary>Draws the selection and the caret of an input field, behind its letters.</summary>
public sealed class TextMarks : Graphic
{
    private readonly List<Rect> _selected = [];

    public Color CaretColor { get; set; } = Color.Black;

    public Color SelectionColor { get; set; } = new(0.4f, 0.7f, 1, 0.5f);

    /// <summary>The caret's rectangle in the space of this element; null hides it.</summary>
    internal Rect? Caret { get; set; }

    internal double BlinkStart { get; set; }

    internal void Select(Label label, int from, int to)
    {
        _selected.Clear();
        for (var i = from; i < to; i++)
        {
            var letter = label.LetterRect(i);
            // A letter at the same Y as the last bar widens it: a bar at X 10 and a letter at X 30
            // with width 8 give width 28.
            if (_selected.Count > 0 && _selected[^1].Y == letter.Y)
                _selected[^1] = _selected[^1] with { Width = letter.X + letter.Width - _selected[^1].X };
            else
                _selected.Add(letter);
        }
    }

    protected internal override void Draw(Painter painter)
    {
        var origin = Rectangle.Rect;
        foreach (var part in _selected)
            Fill(painter, part, origin, SelectionColor);
        // The caret shows for the first 0.6 of each unit of time since BlinkStart.
        if (Caret is { } caret && (Time.Now - BlinkStart) % 1 < 0.6)
            Fill(painter, caret with { X = caret.X - 2, Width = 5 }, origin, CaretColor);
    }

    /// <summary>
    /// Flips the y axis: in an element at Y 0 with height 100, an area at Y 10 with height 20 is
    /// drawn at 70.
    /// </summary>
    private static void Fill(Painter painter, Rect area, Rect origin, Color color) => painter.Canvas.DrawRoundRect(
        area.X - origin.X, origin.Y + origin.Height - area.Y - area.Height, area.Width, area.Height, 3, 3, painter.Paint(color));
}
