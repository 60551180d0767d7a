/*
 * Builds icons and reads the attributes of icons and images. An icon starts as an image on the
 * element itself; a style turns the element into a slot and moves the sprite to an inset child.
 * Image attributes are applied in the order in which the template writes them, so of two that set
 * the same property the later one wins.
 */
using static Pallmere.Shared.Ui.Templates.TemplateValues;
using AttributeSet = Pallmere.Shared.Ui.Templates.ElementKind.AttributeSet;

namespace Pallmere.Shared.Ui.Templates;

/// <summary>Reads pictures. An icon is square and may lie in a slot.</summary>
internal static class PictureElements
{
    // The margin around an icon in its slot, as a share of the slot.
    private const float SlotMargin = 0.13f;

    public static readonly AttributeSet IconAttributes = new()
    {
        ["style"] = static (element, text) => LayInSlot(element, Named(Styles.StyleSheet.Current.Panels, text, "panel style")),
    };

    public static readonly AttributeSet ImageAttributes = new()
    {
        ["kind"] = static (element, text) => element.Get<Image>().Kind = Enum<ImageKind>(text),
        ["fill"] = static (element, text) => element.Get<Image>().FillAmount = Float(text),
        ["from"] = static (element, text) => element.Get<Image>().FillOrigin = Enum<FillOrigin>(text),
        ["radial"] = static (element, text) => FillRadially(element.Get<Image>(), Float(text)),
        ["sampleFill"] = static (element, text) =>
            element.Get<Image>().FillAmount = element.ShowsSamples ? Float(text) : element.Get<Image>().FillAmount,
        ["border"] = static (element, text) => element.Get<Image>().Border = Float(text),
    };

    public static void MakeIcon(Element element)
    {
        element.Add(new Image { RaycastTarget = false });
        element.Place.Width = element.Place.Height = 64;
    }

    private static void FillRadially(Image image, float share)
    {
        // One attribute sets all three properties, so a template needs only the share: 0.25 fills
        // a quarter of the clock.
        image.Kind = ImageKind.Filled;
        image.FillOrigin = FillOrigin.Clock;
        image.FillAmount = share;
    }

    private static void LayInSlot(Element element, PanelStyle style)
    {
        // The sprite is read first because its image is destroyed on the next line.
        var sprite = element.Get<Image>().Sprite;
        element.Get<Image>().DestroyNow();
        element.Add(new Panel { Style = style, RaycastTarget = false });
        var picture = element.AddPart("Picture");
        var place = (Rectangle)picture.Transform;
        // The anchors lie at 0.13 and 0.87, so they span 74 percent of the slot in both
        // directions.
        place.AnchorMin = new Vector2(SlotMargin);
        place.AnchorMax = new Vector2(1 - SlotMargin);
        picture.Add(new Image { Sprite = sprite, RaycastTarget = false });
        // Children now go into the picture, and an id whose field wants an Image finds the new one
        // through the content.
        element.Content = picture;
    }
}
