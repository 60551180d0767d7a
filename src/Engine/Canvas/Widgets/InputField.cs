/*
 * Handles typed text: pointer and key handlers change the text, caret and selection held by a
 * TextEditor, then ShowText writes the label and places the marks. Typed and pasted text passes
 * through Accepts first, while text set by code does not. Changed is raised only if the text
 * differs afterwards. The editor counts in chars but the label in text elements, so CountLetters
 * and PlaceAt convert between the two.
 */
using System.Globalization;
using System.Text;

namespace Pallmere.Engine.Canvas.Widgets;

/// <summary>What a field accepts, and how it displays it.</summary>
public enum ContentType
{
    Text,
    Number,
    Email,
    /// <summary>Displayed as dots; the text can't be copied.</summary>
    Password,
}

/// <summary>A field for typed text.</summary>
public sealed class InputField : Control, IClickHandler, IDragHandler, IKeyHandler, IResizeObserver
{
    private const char Dot = '•';

    private readonly TextEditor _editor = new();
    private ContentType _contentType;
    /// <summary>
    /// Text still being composed by an input method. It is displayed at the caret but isn't part of
    /// Text, and a text event or deselection clears it.
    /// </summary>
    private string _composing = "";

    /// <summary>
    /// The label that shows the text. It lies inside <see cref="Marks"/>, where it moves when the text is longer than the field.
    /// </summary>
    public required Label Label { get; set; }

    /// <summary>
    /// Its width is the visible room in which FollowCaret scrolls the label.
    /// </summary>
    public required TextMarks Marks { get; set; }

    /// <summary>Shown while the field is empty.</summary>
    public SceneObject? Placeholder { get; set; }

    /// <summary>Raised with the new text, whether the player or code has changed it.</summary>
    public Signal<string> Changed { get; } = new();

    /// <summary>Raised when the player presses Enter.</summary>
    public Signal<string> Submitted { get; } = new();

    /// <summary>Raised when the field is no longer selected.</summary>
    public Signal<string> EditEnded { get; } = new();

    /// <summary>The greatest number of characters; 0 for no limit.</summary>
    public int CharacterLimit { get; set; }

    public ContentType ContentType
    {
        get => _contentType;
        set
        {
            // Only the display follows at once; characters already in the text aren't checked
            // against the new type.
            _contentType = value;
            ShowText();
        }
    }

    public string Text
    {
        get => _editor.Text;
        set
        {
            var old = _editor.Text;
            // Neither Accepts nor CharacterLimit is applied here, and null becomes an empty text.
            _editor.SetText(value ?? "");
            Refresh(old);
        }
    }

    /// <summary>Decides which typed or pasted characters are accepted.</summary>
    public Func<Rune, bool>? Filter { get; set; }

    public bool IsSelectedField => Selection.Selected == SceneObject;

    protected override bool IsSelected => IsSelectedField;

    public void Select() => Selection.Set(SceneObject);

    public void SelectAll()
    {
        _editor.SelectAll();
        ShowText();
    }

    public void OnSelected()
    {
        if (!IsInteractable)
        {
            Selection.Set(null);
            return;
        }

        // Corners 0 and 2 lie opposite each other, so their difference is the field's size in
        // pixels.
        Span<Vector3> corners = stackalloc Vector3[4];
        Rectangle.GetWorldCorners(corners);
        var canvas = SceneObject.GetInParents<UiCanvas>();
        var min = canvas.ToPixel(corners[0]);
        var max = canvas.ToPixel(corners[2]);
        TextInput.Start(min, max - min);
        Show();
        ShowText();
    }

    /// <summary>A field can be selected before it has its size, on which the place of the caret depends.</summary>
    public void OnResized()
    {
        if (IsSelectedField)
            ShowMarks();
    }

    public void OnDeselected()
    {
        TextInput.Stop();
        _composing = "";
        // Moving the caret to its own place without the anchor drops the selection but keeps the
        // caret.
        _editor.MoveTo(_editor.Caret, keepAnchor: false);
        Show();
        ShowText();
        EditEnded.Raise(Text);
    }

    public override void OnPointerDown(PointerData pointer)
    {
        base.OnPointerDown(pointer);
        if (!IsPressed)
            return;
        Select();
        var place = PlaceAt(pointer);
        if (pointer.ClickCount == 2)
            _editor.SelectWord(place);
        else if (pointer.ClickCount > 2)
            _editor.SelectAll();
        else
            _editor.MoveTo(place, keepAnchor: false);
        ShowText();
    }

    // The field handles the click, so that nothing behind it does.
    public void OnPointerClick(PointerData pointer) { }

    public void OnDrag(PointerData pointer)
    {
        if (!IsSelectedField)
            return;
        // The anchor stays where the press put it, so the selection grows or shrinks with the
        // pointer.
        _editor.MoveTo(PlaceAt(pointer), keepAnchor: true);
        ShowText();
    }

    public void OnKey(in InputEvent input)
    {
        var old = _editor.Text;
        if (input.Kind == InputKind.Text)
        {
            _composing = "";
            Type(input.Text ?? "");
        }
        else if (input.Kind == InputKind.Composing)
        {
            // Composing leaves the editor's text alone, so Refresh redraws without raising
            // Changed.
            _composing = input.Text ?? "";
        }
        else if (input.Kind == InputKind.KeyDown && !Press(input))
        {
            return;
        }

        Refresh(old);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ShowText();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Only its own selection is given up; another field's stays.
        if (IsSelectedField)
            Selection.Set(null);
    }

    /// <summary>
    /// Returns whether OnKey has to refresh. Enter, Escape and Tab act through a signal or the
    /// selection, and unknown keys do nothing, so they return false.
    /// </summary>
    private bool Press(in InputEvent input)
    {
        var shift = input.Modifiers.HasFlag(KeyModifiers.Shift);
        var command = input.Modifiers.HasFlag(KeyModifiers.Command);
        switch (input.Key)
        {
            case KeyCode.Left: _editor.MoveTo(_editor.Previous(_editor.Caret, command), shift); break;
            case KeyCode.Right: _editor.MoveTo(_editor.Next(_editor.Caret, command), shift); break;
            case KeyCode.Home or KeyCode.Up: _editor.MoveTo(0, shift); break;
            case KeyCode.End or KeyCode.Down: _editor.MoveTo(Text.Length, shift); break;
            case KeyCode.Backspace: _editor.Delete(forwards: false, command); break;
            case KeyCode.Delete: _editor.Delete(forwards: true, command); break;
            case KeyCode.A when command: _editor.SelectAll(); break;
            case KeyCode.C when command: Copy(); break;
            case KeyCode.X when command:
                // Inserting nothing replaces the selection with nothing. This depends on Copy, so
                // a password is never cut.
                if (Copy())
                    _editor.Insert("", 0);
                break;
            case KeyCode.V when command: Type(Clipboard.Text); break;
            case KeyCode.Enter or KeyCode.KeypadEnter:
                Submitted.Raise(Text);
                return false;
            case KeyCode.Escape:
                Selection.Set(null);
                return false;
            case KeyCode.Tab:
                SelectNext(shift ? -1 : 1);
                return false;
            default: return false;
        }

        return true;
    }

    private bool Copy()
    {
        if (ContentType == ContentType.Password || _editor.Selected.Length == 0)
            return false;
        Clipboard.Text = _editor.Selected;
        return true;
    }

    /// <summary>
    /// Refused characters are dropped and the rest is kept: pasting "12a3" into a number field
    /// inserts "123". Going by runes judges a surrogate pair as one character.
    /// </summary>
    private void Type(string text) => _editor.Insert(string.Concat(text.EnumerateRunes().Where(Accepts)), CharacterLimit);

    /// <summary>
    /// Filter can only narrow what the content type allows. Numbers are the digits 0 to 9, without
    /// sign or decimal point, and control characters such as line breaks are refused for every
    /// type.
    /// </summary>
    private bool Accepts(Rune character) => Filter?.Invoke(character) != false && ContentType switch
    {
        ContentType.Number => character.Value is >= '0' and <= '9',
        ContentType.Email => !Rune.IsWhiteSpace(character) && !Rune.IsControl(character),
        _ => !Rune.IsControl(character),
    };

    private void SelectNext(int step)
    {
        var fields = SceneObject.GetInParents<UiCanvas>()!.Root.SceneObject.GetAllInChildren<InputField>();
        fields.RemoveAll(static field => !field.IsInteractable);
        // Adding the count keeps the index from going negative: with 3 fields, a step of -1 from
        // index 0 gives (0 - 1 + 3) % 3 = 2, the last one.
        fields[(fields.IndexOf(this) + step + fields.Count) % fields.Count].Select();
    }

    private void Refresh(string old)
    {
        ShowText();
        if (old != _editor.Text)
            Changed.Raise(_editor.Text);
    }

    private void ShowText()
    {
        // Properties can be set before the component belongs to an object; OnEnabled draws the
        // text later.
        if (SceneObject == null)
            return;
        var shown = Text.Insert(_editor.Caret, _composing);
        // One dot stands for one text element, not one char, so caret positions counted by
        // CountLetters also fit the dots.
        Label.Text = ContentType == ContentType.Password ? new string(Dot, CountLetters(shown)) : shown;
        if (Placeholder != null)
            Placeholder.ActiveSelf = shown.Length == 0;
        ShowMarks();
    }

    private void ShowMarks()
    {
        // The caret stands behind the composed text, counted in letters of the label.
        var caret = CountLetters(Text[.._editor.Caret]) + CountLetters(_composing);
        Marks.Caret = null;
        FollowCaret(caret);
        var isActive = IsSelectedField;
        Marks.Select(Label, isActive ? CountLetters(Text[.._editor.SelectionStart]) : 0, isActive ? CountLetters(Text[.._editor.SelectionEnd]) : 0);
        Marks.BlinkStart = Time.Now;
        // Must come after FollowCaret, which moves the label and with it the letter's place.
        if (isActive)
            Marks.Caret = InMarks(Label.LetterRect(caret));
    }

    /// <summary>Makes the label as wide as its text and moves it so that the caret is visible.</summary>
    private void FollowCaret(int caret)
    {
        var room = Marks.Rectangle.Size.X;
        // Never narrower than the room, which keeps the lower bound of the last clamp in this
        // method at or below 0.
        var width = Math.Max(room, Label.Measure(Axis.Horizontal).Preferred + 8);
        var label = Label.Rectangle;
        var left = label.OffsetMin.X;
        label.AnchorMin = Vector2.Zero;
        label.AnchorMax = new Vector2(0, 1);
        // The label gets its new width at the old scroll position first, so that the caret is
        // measured in the final layout.
        label.SetOffsets(new Vector2(left, 0), new Vector2(left + width, 0));
        var x = InMarks(Label.LetterRect(caret)).X - Marks.Rectangle.Rect.X;
        // Moves the label just enough to bring the caret between 4 and room - 8, without leaving a
        // gap at either end. With room 200, width 300, left 0 and x 250, the caret goes to 192 and
        // left becomes 0 + 192 - 250 = -58, within -100 to 0.
        left = Math.Clamp(left + Math.Clamp(x, 4, Math.Max(4, room - 8)) - x, room - width, 0);
        label.SetOffsets(new Vector2(left, 0), new Vector2(left + width, 0));
    }

    /// <summary>
    /// Adding the local position is enough only while the label is a direct child of the marks and
    /// neither scaled nor rotated.
    /// </summary>
    private Rect InMarks(Rect letter) => letter with
    {
        X = letter.X + Label.Rectangle.LocalPosition.X,
        Y = letter.Y + Label.Rectangle.LocalPosition.Y,
    };

    private int PlaceAt(PointerData pointer)
    {
        var letters = Label.LetterAt(Label.Rectangle.ToElement(pointer.Position));
        var place = 0;
        // Walks from a letter index to a char index: behind an "e" with a separate combining
        // accent, letter 1 is place 2. The second condition stops at the end of the text, as the
        // label can also hold composed letters.
        for (var i = 0; i < letters && place < Text.Length; i++)
            place += StringInfo.GetNextTextElementLength(Text, place);
        return place;
    }

    private static int CountLetters(string text) => new StringInfo(text).LengthInTextElements;
}
