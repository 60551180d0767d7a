/*
 * Builds buttons and toggles in steps: make, attributes, finish, and labels once the children
 * exist. MakeRow gives both a panel and a row layout, the attributes add style, caption and icon,
 * and FinishButton or FinishToggle supplies what was left out. The finish step has to follow the
 * attributes, because it reads the control's style and the sizes in Place. DressLabels comes last
 * so that it also reaches labels among the children.
 */
using static Pallmere.Shared.Ui.Templates.TemplateValues;
using AttributeSet = Pallmere.Shared.Ui.Templates.ElementKind.AttributeSet;

namespace Pallmere.Shared.Ui.Templates;

/// <summary>Reads buttons and toggles. Both are rows that can contain anything.</summary>
internal static class ControlElements
{
    public static readonly AttributeSet ButtonAttributes = new()
    {
        ["style"] = static (element, text) => SetStyle(element, text),
        ["text"] = static (element, text) => Caption(element, "text", text),
        ["sample"] = static (element, text) => Caption(element, "sample", text),
        ["icon"] = static (element, text) => AddIcon(element, text),
    };

    public static readonly AttributeSet ToggleAttributes = new()
    {
        ["style"] = static (element, text) => SetStyle(element, text),
        ["text"] = static (element, text) => Caption(element, "text", text),
        ["icon"] = static (element, text) => AddIcon(element, text),
        ["on"] = static (element, text) => element.Get<Toggle>().SetSilently(Bool(text)),
        ["sample"] = static (element, text) =>
        {
            // The text is parsed before ShowsSamples is checked, so it is read even when samples
            // are hidden. "false" leaves the toggle as it is.
            if (Bool(text) && element.ShowsSamples)
                element.Get<Toggle>().SetSilently(true);
        },
    };

    public static void MakeButton(Element element)
    {
        MakeRow(element);
        element.AddMain<Button>();
    }

    public static void MakeToggle(Element element)
    {
        MakeRow(element);
        element.Add(new Toggle());
    }

    public static void FinishButton(Element element)
    {
        if (element.Get<Button>().Style == null)
            SetStyle(element, "green");
        FinishFace(element);
    }

    /// <summary>A toggle looks like a switch, unless its style makes it a tab or a button.</summary>
    public static void FinishToggle(Element element)
    {
        if (element.Get<Toggle>().Style == null)
            MakeSwitch(element);
        else
            FinishFace(element);
    }

    /// <summary>Labels with the usual button style get the colours of this style instead.</summary>
    public static void DressLabels(Element element)
    {
        var control = element.Get<Control>();
        var usual = Named(Styles.StyleSheet.Current.Texts, "button", "text style");
        foreach (var label in element.Object.GetAllInChildren<Label>(includeInactive: true))
        {
            if (label.Style == usual && control.Style?.Text is { } text)
                label.Style = text;
        }
    }

    private static void MakeRow(Element element)
    {
        element.Add(new Panel());
        element.Add(new LinearLayout { Along = Alignment.Center, Gap = 16 });
    }

    private static void SetStyle(Element element, string name)
    {
        // "check" is more than a style, because it also creates the mark. MakeCheck asks for a
        // Toggle, so a button with this style ends in a TemplateValueException.
        if (name == "check")
        {
            MakeCheck(element);
            return;
        }

        element.Get<Control>().Style = Named(Styles.StyleSheet.Current.Controls, name, "control style");
    }

    private static void FinishFace(Element element)
    {
        var style = element.Get<Control>().Style!;
        element.Get<Panel>().Style ??= style.Face;
        // The content must not cover the lip.
        var layout = element.Get<LinearLayout>();
        // The bottom padding grows by the lip: 12 with a lip of 8 gives 20. Padding from "pad" is
        // used without the lip, unless it equals the default.
        layout.Padding = layout.Padding == default ? style.Padding with { Bottom = style.Padding.Bottom + style.Face.Lip } : layout.Padding;
        // AddIcon leaves the size open, as the style may not be known yet when it runs.
        if (element.Object.Find("Icon")?.Get<LayoutItem>() is { } icon)
        {
            icon.Width = style.IconSize;
            icon.Height = style.IconSize;
        }

        // A style size of 0 means none, so Place stays empty. Both sizes are settled before
        // GrowTouchArea compares them with the smallest touch size.
        element.Place.Height ??= style.Height > 0 ? style.Height : null;
        element.Place.Width ??= style.Width > 0 ? style.Width : null;
        GrowTouchArea(element, style.SmallestTouch);
    }

    /// <summary>Gives a small button a touch area that is larger than what is visible.</summary>
    private static void GrowTouchArea(Element element, float smallest)
    {
        // A size that isn't set counts as large enough. With a smallest size of 96, a width of 200
        // and a height of 64 give (-52, 16), and the margin becomes (0, 16), half of the missing
        // 32.
        var missing = new Vector2(smallest - (element.Place.Width ?? smallest), smallest - (element.Place.Height ?? smallest)) / 2;
        if (missing.X > 0 || missing.Y > 0)
            element.Add(new TouchArea { Margin = Vector2.Max(Vector2.Zero, missing) });
    }

    /// <summary>
    /// "text" and "sample" share one label, which the first of them creates.
    /// </summary>
    private static void Caption(Element element, string attribute, string text)
    {
        var label = element.Object.Find("Caption")?.Get<Label>();
        if (label == null)
        {
            label = Element.AddPart(element.Object, "Caption").Add(ElementKinds.NewLabel("button"));
            label.Horizontal = Alignment.Center;
        }

        // The text attributes look for a label on their element. Wrapping the caption in an
        // element of its own leads them to it.
        var caption = new Element(element.Source, label.SceneObject, element.Builder);
        ElementAttributes.Text[attribute](caption, text);
    }

    private static void AddIcon(Element element, string name)
    {
        var icon = Element.AddPart(element.Object, "Icon");
        icon.Add(new Image { Sprite = Icon(name), RaycastTarget = false });
        icon.Add(new LayoutItem());
        // Puts the icon before the caption, whichever attribute was read first.
        icon.SiblingIndex = 0;
    }

    private static void MakeSwitch(Element element)
    {
        var toggle = element.Get<Toggle>();
        toggle.Style = Named(Styles.StyleSheet.Current.Controls, "switch", "control style");
        element.Place.Width ??= toggle.Style.Width;
        element.Place.Height ??= toggle.Style.Height;
        // The row layout would arrange the knob, which is placed by its anchors instead. "pad" and
        // "gap" are lost with it.
        element.Get<LinearLayout>().DestroyNow();
        var knob = element.AddPart("Knob", "switch.knob");
        var place = (Rectangle)knob.Transform;
        place.AnchorMin = new Vector2(0, 0.5f);
        place.AnchorMax = new Vector2(0, 0.5f);
        place.Pivot = new Vector2(0, 0.5f);
        // The knob is a square as high as the style says, even when "height" gives the switch
        // another height.
        place.SizeDelta = new Vector2(toggle.Style.Height);
        toggle.Knob = place;
    }

    private static void MakeCheck(Element element)
    {
        var toggle = element.Get<Toggle>();
        toggle.Style = Named(Styles.StyleSheet.Current.Controls, "check", "control style");
        var mark = element.AddPart("Mark");
        mark.Add(new Image { Sprite = Icon("check"), RaycastTarget = false });
        mark.Add(new LayoutItem { Width = 56, Height = 56 });
        toggle.Mark = mark;
        // Shows the mark at once if "on" was read before "style".
        mark.ActiveSelf = toggle.IsOn;
    }
}
