/*
 * Holds sets of attribute readers that element kinds combine. ElementKind.TryRead finds a reader
 * by the attribute's name and calls it with the element and the raw text, and the reader parses
 * the text and stores the result in Place, a component or the scene object. Readers that call Get
 * need the component to exist, so the kind's make step comes first. The text readers also serve
 * the captions of buttons and toggles.
 */
using static Pallmere.Shared.Ui.Templates.TemplateValues;
using AttributeSet = Pallmere.Shared.Ui.Templates.ElementKind.AttributeSet;

namespace Pallmere.Shared.Ui.Templates;

/// <summary>Attributes that several kinds of elements share.</summary>
internal static class ElementAttributes
{
    /// <summary>
    /// Sizes and offsets are only noted in element.Place, where a finish step can fill in missing
    /// ones, while "turn", "scale", "active" and "name" change the object at once. "size" with 64
    /// sets width and height to 64. "alpha" reuses a CanvasGroup if there is one.
    /// </summary>
    public static readonly AttributeSet Place = new()
    {
        ["anchor"] = static (element, text) => element.Place.ReadAnchor(text),
        ["x"] = static (element, text) => element.Place.Offset.X = Float(text),
        ["y"] = static (element, text) => element.Place.Offset.Y = Float(text),
        ["width"] = static (element, text) => SetLength(text, value => element.Place.Width = value, () => element.Place.FillsWidth = true),
        ["height"] = static (element, text) => SetHeight(element, text),
        ["size"] = static (element, text) => element.Place.Width = element.Place.Height = Float(text),
        ["minWidth"] = static (element, text) => element.Place.MinWidth = Float(text),
        ["minHeight"] = static (element, text) => element.Place.MinHeight = Float(text),
        ["grow"] = static (element, text) => element.Place.Grow = Float(text),
        ["turn"] = static (element, text) => element.Rectangle.LocalEulerAngles = new Vector3(0, 0, Float(text)),
        ["scale"] = static (element, text) => element.Rectangle.LocalScale = new Vector3(Float(text)),
        ["active"] = static (element, text) => element.Object.ActiveSelf = text == "sample" ? element.ShowsSamples : Bool(text),
        ["name"] = static (element, text) => element.Object.Name = text,
        ["touch"] = static (element, text) => Catch(element, Bool(text)),
        ["alpha"] = static (element, text) => (element.Object.Get<CanvasGroup>() ?? element.Add(new CanvasGroup())).Alpha = Float(text),
    };

    /// <summary>
    /// Both readers add a new component. Buttons and toggles already have a panel, so they don't
    /// take this set and read "style" themselves.
    /// </summary>
    public static readonly AttributeSet Surface = new()
    {
        ["style"] = static (element, text) =>
            element.Add(new Panel { Style = Named(Styles.StyleSheet.Current.Panels, text, "panel style") }),
        ["clip"] = static (element, text) => element.Add(new ClipArea { Radius = Float(text) }),
    };

    /// <summary>
    /// "align" works across the direction of the layout and "spread" along it, so in a column
    /// "align" is horizontal. Both need a LinearLayout, and Get throws if there is none.
    /// </summary>
    public static readonly AttributeSet Layout = new()
    {
        ["pad"] = static (element, text) => element.Get<LayoutGroup>().Padding = Insets(text),
        ["gap"] = static (element, text) => SetGap(element.Get<LayoutGroup>(), text),
        ["align"] = static (element, text) => element.Get<LinearLayout>().Across = Enum<Alignment>(text),
        ["spread"] = static (element, text) => element.Get<LinearLayout>().Along = Enum<Alignment>(text),
        ["choice"] = static (element, text) => element.Add(new ToggleGroup { AllowsNone = Choice(text) }),
    };

    /// <summary>
    /// ControlElements.Caption picks "text" and "sample" from this set by name, so these keys must
    /// stay. "align" here concerns the text within its label, not children in a layout.
    /// </summary>
    public static readonly AttributeSet Text = new()
    {
        ["style"] = static (element, text) => element.Get<Label>().Style = Named(Styles.StyleSheet.Current.Texts, text, "text style"),
        ["text"] = static (element, text) => SetText(element, text),
        ["sample"] = static (element, text) => ShowSample(element, text),
        ["align"] = static (element, text) => element.Get<Label>().Horizontal = Enum<Alignment>(text),
        ["valign"] = static (element, text) => element.Get<Label>().Vertical = Enum<Alignment>(text),
        ["wrap"] = static (element, text) => element.Get<Label>().Wraps = Bool(text),
        ["lines"] = static (element, text) => element.Get<Label>().MaxLines = Int(text),
        ["tags"] = static (element, text) => element.Get<Label>().HasTags = Bool(text),
        ["color"] = static (element, text) => element.Get<Label>().Color = Named(Styles.StyleSheet.Current.Colors, text, "colour"),
    };

    public static readonly AttributeSet Picture = new()
    {
        ["icon"] = static (element, text) => element.Get<Image>().Sprite = Icon(text),
        ["sample"] = static (element, text) =>
        {
            // The icon is looked up before ShowsSamples is checked, so its name is read even when
            // samples are hidden.
            var icon = Icon(text);
            if (element.ShowsSamples)
                element.Get<Image>().Sprite = icon;
        },
        ["color"] = static (element, text) => element.Get<Image>().Color = Named(Styles.StyleSheet.Current.Colors, text, "colour"),
        ["grey"] = static (element, text) => element.Get<Image>().IsGrey = Bool(text),
        ["keepShape"] = static (element, text) => element.Get<Image>().PreserveAspect = Bool(text),
    };

    /// <summary>Reads whether all toggles of a group may be off.</summary>
    private static bool Choice(string text) => text switch
    {
        "one" => false,
        "one-or-none" => true,
        _ => throw new TemplateValueException($"\"{text}\" is not one or one-or-none"),
    };

    /// <summary>Sets whether the element stops pointers, if its kind doesn't decide that.</summary>
    private static void Catch(Element element, bool catches)
    {
        // A graphic that is already there is switched either way. Without one, "true" needs a
        // touch area and "false" adds nothing.
        if (element.Object.Get<Graphic>() is { } graphic)
            graphic.RaycastTarget = catches;
        else if (catches)
            element.Add(new TouchArea());
    }

    /// <summary>
    /// Width and height share this, so the caller passes what to do with a number and with "fill".
    /// In the second case the length itself isn't set.
    /// </summary>
    private static void SetLength(string text, Action<float> set, Action fill)
    {
        if (text == "fill")
            fill();
        else
            set(Float(text));
    }

    private static void SetHeight(Element element, string text)
    {
        if (text == "auto")
            ScrollElements.HugContent(element);
        else
            SetLength(text, value => element.Place.Height = value, () => element.Place.FillsHeight = true);
    }

    private static void SetGap(LayoutGroup layout, string text)
    {
        // A grid takes "16 8" as (16, 8) and "16" as (16, 16), a linear layout takes one number.
        // "is var n" always matches and only names the array.
        if (layout is GridLayout grid)
            grid.Gap = text.Contains(' ', StringComparison.Ordinal) ? Numbers(text, 2) is var n ? new Vector2(n[0], n[1]) : default : new Vector2(Float(text));
        else if (layout is LinearLayout linear)
            linear.Gap = Float(text);
    }

    /// <summary>Sets the key of the text, which is shown in the current language.</summary>
    private static void SetText(Element element, string key)
    {
        // Checked before the label is touched, so an unknown key leaves it as it was.
        if (!UiTemplates.HasText(key))
            throw new TemplateValueException($"there is no text \"{key}\"");
        var label = element.Get<Label>();
        // If "text" and "sample" both give keys, the second changes the key of the same component
        // instead of adding another.
        var text = label.Get<LocalizedMeshText>() ?? label.SceneObject.Add(new LocalizedMeshText());
        text.Key = key;
        text.UpdateComponent();
    }

    /// <summary>Shows a sample, which is either the text itself or its key.</summary>
    private static void ShowSample(Element element, string text)
    {
        if (!element.ShowsSamples)
            return;
        // Asked first because SetText throws for a text that is no key.
        if (UiTemplates.HasText(text))
            SetText(element, text);
        else
            element.Get<Label>().Text = text;
    }
}
