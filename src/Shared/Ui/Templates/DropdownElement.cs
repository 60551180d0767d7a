using AttributeSet = Pallmere.Shared.Ui.Templates.ElementKind.AttributeSet;
using static Pallmere.Shared.Ui.Templates.TemplateValues;

namespace Pallmere.Shared.Ui.Templates;

/// <summary>One of several options, with a list that opens below.</summary>
internal static class DropdownElement
{
    private const float OptionHeight = 104;

    public static readonly AttributeSet Attributes = new()
    {
        ["sample"] = static (element, text) =>
        {
            if (element.ShowsSamples)
                element.Get<Dropdown>().SetOptions(text.Split('|'));
        },
    };

    public static void Make(Element element)
    {
        var style = Named(Styles.StyleSheet.Current.Controls, "dropdown", "control style");
        element.Place.Height = style.Height;
        element.Add(new Panel { Style = style.Face });
        var caption = element.AddPart("Caption").Add(ElementKinds.NewLabel("input"));
        caption.Rectangle.SetOffsets(new Vector2(style.Padding.Left, style.Face.Lip), new Vector2(-style.Height, 0));
        AddArrow(element, style);
        var list = AddList(element);
        element.Add(new Dropdown { Style = style, Caption = caption, List = list, Content = list, Item = new Template(NewOption) });
    }

    private static void AddArrow(Element element, ControlStyle style)
    {
        var arrow = element.AddPart("Arrow");
        arrow.Add(new Image { Sprite = Icon("arrow-down"), RaycastTarget = false });
        var place = (Rectangle)arrow.Transform;
        (place.AnchorMin, place.AnchorMax) = (new Vector2(1, 0.5f), new Vector2(1, 0.5f));
        (place.SizeDelta, place.AnchoredPosition) = (new Vector2(52), new Vector2(-style.Height / 2, style.Face.Lip / 2));
    }

    private static SceneObject AddList(Element element)
    {
        var list = element.AddPart("List", "dropdown.list");
        var place = (Rectangle)list.Transform;
        (place.AnchorMin, place.AnchorMax, place.Pivot) = (Vector2.Zero, new Vector2(1, 0), new Vector2(0.5f, 1));
        place.SetOffsets(new Vector2(0, -8), new Vector2(0, -8));
        list.Add(new LinearLayout { Direction = Axis.Vertical, Across = Alignment.Stretch, Padding = new Insets(12) });
        list.Add(new FitToContent { Height = true });
        list.ActiveSelf = false;
        return list;
    }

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
