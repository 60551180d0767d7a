/*
 * Keeps the element kinds by name, so that Find can return the one that builds an element. The
 * static constructor fills the table, pairing a make step with attribute sets and, where needed,
 * finish and complete steps. The make step adds the components that the attribute readers ask for,
 * so a set such as Layout fits only kinds that have a layout group.
 */
using static Pallmere.Shared.Ui.Templates.ElementAttributes;
using static Pallmere.Shared.Ui.Templates.TemplateValues;
using AttributeSet = Pallmere.Shared.Ui.Templates.ElementKind.AttributeSet;

namespace Pallmere.Shared.Ui.Templates;

/// <summary>All words of the template language.</summary>
public static class ElementKinds
{
    private static readonly Dictionary<string, ElementKind> Known = new(StringComparer.Ordinal);

    /// <summary>
    /// Known is initialized before this body runs, so Add can use it. The order of the sets
    /// matters: TryRead uses the first one that has the attribute, so a kind's own sets stand
    /// before the shared ones.
    /// </summary>
    static ElementKinds()
    {
        Add(new ElementKind("Screen", ScreenElement.Make, ScreenElement.Attributes) { Finish = ScreenElement.Finish });
        // The make step is empty, so a box without "style" or "clip" gets no component from its
        // kind.
        Add(new ElementKind("Box", static _ => { }, Surface));
        Add(new ElementKind("Stack", static element => element.Add(new StackLayout()), Layout, Surface));
        Add(new ElementKind("Row", static element => element.Add(new LinearLayout()), Layout, Surface));
        Add(new ElementKind("Column", MakeColumn, Layout, Surface));
        Add(new ElementKind("Split", MakeSplit, Layout, Surface));
        Add(new ElementKind("Grid", static element => element.Add(new GridLayout()), GridAttributes, Layout, Surface));
        Add(new ElementKind("Space", static _ => { }));
        Add(new ElementKind("Label", static element => element.Add(NewLabel("body")), Text));
        Add(new ElementKind("Icon", PictureElements.MakeIcon, PictureElements.IconAttributes, Picture));
        Add(new ElementKind(
            "Image", static element => element.Add(new Image { RaycastTarget = false }), PictureElements.ImageAttributes, Picture));
        Add(new ElementKind("Model", static element => element.Add(new ModelView { RaycastTarget = true }), Surface));
        Add(new ElementKind("Button", ControlElements.MakeButton, ControlElements.ButtonAttributes, Layout)
        {
            Finish = ControlElements.FinishButton, Complete = ControlElements.DressLabels,
        });
        Add(new ElementKind("Toggle", ControlElements.MakeToggle, ControlElements.ToggleAttributes, Layout)
        {
            Finish = ControlElements.FinishToggle, Complete = ControlElements.DressLabels,
        });
        Add(new ElementKind("Bar", RangeElements.MakeBar, RangeElements.BarAttributes) { Finish = RangeElements.FinishBar });
        Add(new ElementKind("Slider", RangeElements.MakeSlider, RangeElements.SliderAttributes));
        Add(new ElementKind("Input", InputElement.Make, InputElement.Attributes));
        Add(new ElementKind("Dropdown", DropdownElement.Make, DropdownElement.Attributes));
        Add(new ElementKind("Scroll", ScrollElements.MakeScroll, ScrollElements.Attributes, Layout, Surface));
        Add(new ElementKind("List", ScrollElements.MakeList, ScrollElements.ListAttributes, ScrollElements.Attributes, Surface));
    }

    internal static IEnumerable<string> Names => Known.Keys;

    /// <summary>
    /// Builds a new set at each read, which the constructor does once. "cell" takes two numbers, so
    /// "200 120" gives (200, 120).
    /// </summary>
    private static AttributeSet GridAttributes => new()
    {
        ["columns"] = static (element, text) => element.Get<GridLayout>().Columns = Int(text),
        ["uprightColumns"] = static (element, text) => element.Get<GridLayout>().UprightColumns = Int(text),
        ["widest"] = static (element, text) => element.Get<GridLayout>().Widest = Float(text),
        ["centered"] = static (element, text) => element.Get<GridLayout>().IsCentered = Bool(text),
        ["cell"] = static (element, text) => element.Get<GridLayout>().Cell = Numbers(text, 2) is var n ? new Vector2(n[0], n[1]) : default,
    };

    /// <summary>
    /// Throws an ArgumentException if the name is taken, so a kind can't be replaced this way.
    /// </summary>
    public static void Add(ElementKind kind) => Known.Add(kind.Name, kind);

    /// <summary>
    /// Upper and lower case count, so "row" doesn't find "Row" and gives null.
    /// </summary>
    internal static ElementKind? Find(string name) => Known.GetValueOrDefault(name);

    /// <summary>
    /// The style comes from the sheet that is current at the call. The label is no raycast target,
    /// so it doesn't keep pointers from a control beneath it.
    /// </summary>
    internal static Label NewLabel(string style) => new()
    {
        Style = Named(Styles.StyleSheet.Current.Texts, style, "text style"), RaycastTarget = false,
    };

    private static void MakeSplit(Element element)
    {
        // The Split joins an ordinary column layout on the same object, which is what the Layout
        // attributes then change.
        element.Add(new Split());
        MakeColumn(element);
    }

    /// <summary>
    /// Children are stretched across the column unless "align" sets something else.
    /// </summary>
    private static void MakeColumn(Element element) =>
        element.Add(new LinearLayout { Direction = Axis.Vertical, Across = Alignment.Stretch });
}
