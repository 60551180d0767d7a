/*
 * Builds a drop-down from a panel with a caption and an arrow, and a hidden list. Make creates
 * these parts first and then hands them to the Dropdown, together with NewOption as the template
 * for its items. Sample options are set on the Dropdown, so Make has to run before the attributes
 * are read.
 */
using static Pallmere.Shared.Ui.Templates.TemplateValues;
using AttributeSet = Pallmere.Shared.Ui.Templates.ElementKind.AttributeSet;

namespace Pallmere.Shared.Ui.Templates;

/// <summary>Reads a drop-down, whose list opens where there is space.</summary>
internal static class DropdownElement
{
    private const float OptionHeight = 104;
    private const float ListEdge = 12;

    public static readonly AttributeSet Attributes = new()
    {
        ["sample"] = static (element, text) =>
        {
            // "One|Two" gives two options, and SampleOf replaces those that are keys with their
            // texts.
            if (element.ShowsSamples)
                element.Get<Dropdown>().SetOptions(text.Split('|').Select(SampleOf));
        },
    };

    public static void Make(Element element)
    {
        var style = Named(Styles.StyleSheet.Current.Controls, "dropdown", "control style");
        element.Place.Height = style.Height;
        element.Add(new Panel { Style = style.Face });
        var caption = element.AddPart("Caption").Add(ElementKinds.NewLabel("input"));
        // Keeps the text above the lip and leaves a square on the right for the arrow, as wide as
        // the style is high.
        caption.Rectangle.SetOffsets(new Vector2(style.Padding.Left, style.Face.Lip), new Vector2(-style.Height, 0));
        AddArrow(element, style);
        var list = AddList(element);
        var dropdown = element.Add(new Dropdown
        {
            Style = style, Caption = caption, List = list.SceneObject, Content = list.Content.SceneObject, Item = new Template(NewOption),
        });
        element.Add(new DropdownSelectionFocus { Dropdown = dropdown, ScrollRect = list });
    }

    /// <summary>Returns a sample option, which is given as the text itself or as its key.</summary>
    private static string SampleOf(string text) => UiTemplates.HasText(text) ? LocalizationService.Instance.GetText(text) : text;

    private static void AddArrow(Element element, ControlStyle style)
    {
        var arrow = element.AddPart("Arrow");
        arrow.Add(new Image { Sprite = Icon("arrow-down"), RaycastTarget = false });
        var place = (Rectangle)arrow.Transform;
        place.AnchorMin = new Vector2(1, 0.5f);
        place.AnchorMax = new Vector2(1, 0.5f);
        place.SizeDelta = new Vector2(52);
        // Places the arrow in the square that the caption leaves free, raised by half the lip. A
        // height of 100 and a lip of 8 give (-50, 4).
        place.AnchoredPosition = new Vector2(-style.Height / 2, style.Face.Lip / 2);
    }

    /// <summary>
    /// The options go into the content that AddContent returns. Its parent is inset by ListEdge,
    /// which keeps them off the edge of the list's panel.
    /// </summary>
    private static ScrollView AddList(Element element)
    {
        var list = element.AddPart("List", "dropdown.list");
        var content = ScrollElements.AddContent(list);
        content.SceneObject.Add(new LinearLayout { Direction = Axis.Vertical, Across = Alignment.Stretch });
        ((Rectangle)content.SceneObject.Parent!.Transform).Stretch(ListEdge);
        list.ActiveSelf = false;
        return list.Add(new ScrollView { Content = content });
    }

    /// <summary>
    /// Builds new objects at each call and looks up the "option" style then. An option is a toggle
    /// with a fixed height, and its text is inset by the style's side padding.
    /// </summary>
    private static SceneObject NewOption()
    {
        var style = Named(Styles.StyleSheet.Current.Controls, "option", "control style");
        var option = new SceneObject("Option", transform: new Rectangle());
        option.Add(new Panel { Style = style.Face });
        option.Add(new LayoutItem { Height = OptionHeight });
        var label = Element.AddPart(option, "Text").Add(ElementKinds.NewLabel("input"));
        label.Rectangle.SetOffsets(new Vector2(style.Padding.Left, 0), new Vector2(-style.Padding.Right, 0));
        option.Add(new Toggle { Style = style });
        return option;
    }
}
