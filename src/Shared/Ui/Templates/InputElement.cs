/*
 * Builds a field for typed text and reads its attributes. Make sets up the panel, a clipped view
 * and two labels, and adds the InputField last because it refers to them. The attribute readers
 * look that component up, so they can only run after Make.
 */
using static Pallmere.Shared.Ui.Templates.TemplateValues;
using AttributeSet = Pallmere.Shared.Ui.Templates.ElementKind.AttributeSet;

namespace Pallmere.Shared.Ui.Templates;

/// <summary>Reads a field for typed text.</summary>
internal static class InputElement
{
    /// <summary>
    /// The placeholder is wrapped in an element of its own, with the same source and builder, so
    /// that the text reader of labels can fill it.
    /// </summary>
    public static readonly AttributeSet Attributes = new()
    {
        ["type"] = static (element, text) => element.Get<InputField>().ContentType = Enum<ContentType>(text),
        ["limit"] = static (element, text) => element.Get<InputField>().CharacterLimit = Int(text),
        ["placeholder"] = static (element, text) =>
            ElementAttributes.Text["text"](new Element(element.Source, element.Get<InputField>().Placeholder!, element.Builder), text),
        ["sample"] = static (element, text) =>
        {
            if (element.ShowsSamples)
                element.Get<InputField>().Text = text;
        },
    };

    public static void Make(Element element)
    {
        var style = Named(Styles.StyleSheet.Current.Controls, "input", "control style");
        // This is only a default: Make runs before the attributes are read, and the place is
        // applied after them.
        element.Place.Height = style.Height;
        element.Add(new Panel { Style = style.Face });
        // The right offset is negative because it is measured from the right edge; paddings of 20
        // leave a view 40 narrower than the field.
        var view = element.AddPart("View");
        ((Rectangle)view.Transform).SetOffsets(new Vector2(style.Padding.Left, 0), new Vector2(-style.Padding.Right, 0));
        view.Add(new ClipArea());
        var marks = view.Add(new TextMarks
        {
            RaycastTarget = false,
            CaretColor = Named(Styles.StyleSheet.Current.Colors, "text", "colour"),
            SelectionColor = Named(Styles.StyleSheet.Current.Colors, "selection", "colour"),
        });
        var placeholder = Element.AddPart(view, "Placeholder").Add(ElementKinds.NewLabel("placeholder"));
        var label = Element.AddPart(view, "Text").Add(ElementKinds.NewLabel("input"));
        element.Add(new InputField { Style = style, Marks = marks, Label = label, Placeholder = placeholder.SceneObject });
    }
}
