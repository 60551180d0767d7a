/*
 * Builds bars and sliders and reads their values. A bar shows its share through the right anchor
 * of its Fill part, which is looked up by name, so that part must exist before a style or sample
 * is applied. A slider hands its fill and handle to a Slider component, which its attributes then
 * configure.
 */
using static Pallmere.Shared.Ui.Templates.TemplateValues;
using AttributeSet = Pallmere.Shared.Ui.Templates.ElementKind.AttributeSet;

namespace Pallmere.Shared.Ui.Templates;

/// <summary>Reads elements with a value between two ends.</summary>
internal static class RangeElements
{
    public static readonly AttributeSet BarAttributes = new()
    {
        ["style"] = static (element, text) => Restyle(element, text),
        ["preview"] = static (element, text) => AddPreview(element, Bool(text)),
        ["sample"] = static (element, text) =>
        {
            // The text is parsed before the check, so it is read even when samples are hidden. A
            // share of 0.4 puts the fill's right anchor at 40 percent of the bar.
            var share = Float(text);
            if (element.ShowsSamples)
                FillOf(element).AnchorMax = new Vector2(share, 1);
        },
    };

    /// <summary>
    /// Attributes are read in the order in which the template writes them, so when the value is
    /// set, only the ends written before it are in place.
    /// </summary>
    public static readonly AttributeSet SliderAttributes = new()
    {
        ["min"] = static (element, text) => element.Get<Slider>().Minimum = Float(text),
        ["max"] = static (element, text) => element.Get<Slider>().Maximum = Float(text),
        ["whole"] = static (element, text) => element.Get<Slider>().WholeNumbers = Bool(text),
        ["value"] = static (element, text) => element.Get<Slider>().SetSilently(Float(text)),
        ["sample"] = static (element, text) =>
        {
            var value = Float(text);
            if (element.ShowsSamples)
                element.Get<Slider>().SetSilently(value);
        },
    };

    public static void MakeBar(Element element)
    {
        element.Add(new Panel { RaycastTarget = false });
        element.Add(new ClipArea());
        element.AddPart("Fill", "bar.fill").Get<Panel>()!.RaycastTarget = false;
        // The anchor (0, 1) keeps the full height but no width, so a new bar starts empty.
        FillOf(element).AnchorMax = Vector2.UnitY;
        // Restyling needs both the panel and the Fill part, so it comes after both are made.
        Restyle(element, "bar");
        element.Place.Height = 64;
    }

    /// <summary>The children lie on the bar and are clipped to its shape.</summary>
    public static void FinishBar(Element element) => element.Get<ClipArea>().Radius = element.Get<Panel>().Style!.Radius;

    public static void MakeSlider(Element element)
    {
        element.Place.Height = 88;
        element.Add(new TouchArea());
        var track = element.AddPart("Track", "slider.track");
        var line = (Rectangle)track.Transform;
        line.AnchorMin = new Vector2(0, 0.5f);
        line.AnchorMax = new Vector2(1, 0.5f);
        // The track is anchored to the middle line, so these offsets make it 40 high. In the
        // default height of 88, that leaves 24 above and below.
        line.SetOffsets(new Vector2(0, -20), new Vector2(0, 20));
        var fill = Element.AddPart(track, "Fill");
        fill.Add(new Panel { Style = Named(Styles.StyleSheet.Current.Panels, "slider.fill", "panel style") });
        var handle = element.AddPart("Handle", "slider.handle");
        var knob = (Rectangle)handle.Transform;
        // Both anchors are the same point, so the size below is the knob's real size and doesn't
        // follow the track.
        knob.AnchorMin = new Vector2(0, 0.5f);
        knob.AnchorMax = new Vector2(0, 0.5f);
        knob.SizeDelta = new Vector2(80, 80);
        element.Add(new Slider { Fill = (Rectangle)fill.Transform, Handle = knob });
    }

    private static void AddPreview(Element element, bool isWanted)
    {
        if (!isWanted)
            return;
        var preview = element.AddPart("Preview", "bar.preview");
        preview.Get<Panel>()!.RaycastTarget = false;
        // Fill was made earlier, so the preview has to be moved to the front of the children to
        // come before it.
        preview.SiblingIndex = 0;
    }

    private static Rectangle FillOf(Element element) => (Rectangle)element.Object.Find("Fill")!.Transform;

    /// <summary>
    /// A bar style comes in pairs: "bar" also needs a panel style "bar.fill" in the sheet.
    /// </summary>
    private static void Restyle(Element element, string name)
    {
        element.Get<Panel>().Style = Named(Styles.StyleSheet.Current.Panels, name, "panel style");
        FillOf(element).SceneObject.Get<Panel>()!.Style = Named(Styles.StyleSheet.Current.Panels, name + ".fill", "panel style");
    }
}
