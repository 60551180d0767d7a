using System.Globalization;

namespace Pallmere.Engine.Canvas.Widgets;

/// <summary>A text with a caret and a selection, edited as by a keyboard. Positions are indices of the string.</summary>
internal sealed class TextEditor
{
    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    /// <summary>The end of the selection where the caret isn't.</summary>
    public int Anchor { get; private set; }

    public int SelectionStart => Math.Min(Caret, Anchor);

    public int SelectionEnd => Math.Max(Caret, Anchor);

    public string Selected => Text[SelectionStart..SelectionEnd];

    public void SetText(string text)
    {
        Text = text;
        MoveTo(Math.Min(Caret, text.Length), keepAnchor: false);
    }

    public void MoveTo(int place, bool keepAnchor)
    {
        Caret = Math.Clamp(place, 0, Text.Length);
        if (!keepAnchor)
            Anchor = Caret;
    }

    public void SelectAll()
    {
        Anchor = 0;
        Caret = Text.Length;
    }

    public void SelectWord(int place)
    {
        Anchor = Math.Min(place, Text.Length);
        while (Anchor > 0 && !char.IsWhiteSpace(Text[Anchor - 1]))
            Anchor--;
        Caret = Math.Min(place, Text.Length);
        while (Caret < Text.Length && !char.IsWhiteSpace(Text[Caret]))
            Caret++;
    }

    /// <summary>Replaces the selection. Text beyond the limit is dropped, but never half a letter.</summary>
    public void Insert(string text, int limit)
    {
        var start = SelectionStart;
        var end = SelectionEnd;
        if (limit > 0)
            text = Shorten(text, limit - (Text.Length - (end - start)));
        Text = string.Concat(Text.AsSpan(0, start), text, Text.AsSpan(end));
        MoveTo(start + text.Length, keepAnchor: false);
    }

    /// <summary>Deletes the selection or, if there is none, the letter or word on one side of the caret.</summary>
    public void Delete(bool forwards, bool wholeWord)
    {
        if (Caret == Anchor)
            Caret = forwards ? Next(Caret, wholeWord) : Previous(Caret, wholeWord);
        Insert("", 0);
    }

    /// <summary>The position after the next letter or word.</summary>
    public int Next(int place, bool wholeWord)
    {
        if (place >= Text.Length)
            return Text.Length;
        if (!wholeWord)
            return place + StringInfo.GetNextTextElementLength(Text, place);
        while (place < Text.Length && !char.IsWhiteSpace(Text[place]))
            place++;
        while (place < Text.Length && char.IsWhiteSpace(Text[place]))
            place++;
        return place;
    }

    public int Previous(int place, bool wholeWord)
    {
        var before = 0;
        for (var i = 0; i < place; i = Next(i, wholeWord))
            before = i;
        return before;
    }

    private static string Shorten(string text, int room)
    {
        if (text.Length <= room)
            return text;
        var end = 0;
        while (end < text.Length && end + StringInfo.GetNextTextElementLength(text, end) <= room)
            end += StringInfo.GetNextTextElementLength(text, end);
        return text[..end];
    }
}
