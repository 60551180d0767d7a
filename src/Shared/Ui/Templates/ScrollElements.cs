/*
 * Builds scrolling views and long lists from nested layers: the element, a clipping window and the
 * content, which becomes the element's content so that children land there. A view starts
 * vertical, with a thumb; the attributes for sideways and free scrolling re-anchor its content
 * through Hang. A list is a scroll view with a culling layouter, and keeps its plain column only
 * while samples are shown. Code that touches the column or the fitter therefore checks first
 * whether it is there.
 */
using static Pallmere.Shared.Ui.Templates.TemplateValues;
using AttributeSet = Pallmere.Shared.Ui.Templates.ElementKind.AttributeSet;

namespace Pallmere.Shared.Ui.Templates;

/// <summary>Reads views of content that is larger. The children are placed in a column, or in a row if the view scrolls sideways.</summary>
internal static class ScrollElements
{
    /// <summary>
    /// The value false changes nothing here, as a new view already scrolls vertically.
    /// </summary>
    public static readonly AttributeSet Attributes = new()
    {
        ["sideways"] = static (element, text) => Turn(element, Bool(text)),
        ["free"] = static (element, text) => Free(element, Bool(text)),
    };

    /// <summary>
    /// Each reader passes on the other's current value, so gap and padding can be given in either
    /// order.
    /// </summary>
    public static readonly AttributeSet ListAttributes = new()
    {
        ["gap"] = static (element, text) => SetListLayout(element, Float(text), element.Get<DynamicCulledListLayouter>().Padding),
        ["pad"] = static (element, text) => SetListLayout(element, element.Get<DynamicCulledListLayouter>().Spacing, Insets(text)),
    };

    /// <summary>The speed of lists whose rows take about a tenth of the screen.</summary>
    private static readonly ItemAnimationProperties Brisk =
        new() { TargetVelocity = 3000, Acceleration = 3000, SnapDistance = 12, SnapSpeed = 240 };

    public static void MakeScroll(Element element)
    {
        // MakeView comes first because it replaces the element's content, to which the column is
        // added.
        MakeView(element);
        element.Content.Add(new LinearLayout { Direction = Axis.Vertical, Across = Alignment.Stretch });
    }

    /// <summary>Creates a long list. Its samples are placed in a plain column.</summary>
    public static void MakeList(Element element)
    {
        MakeScroll(element);
        element.Content.Add(new DynamicCulledListLayouter { View = element.Get<ScrollView>(), AnimationProperties = Brisk });
        if (element.ShowsSamples)
            return;
        // Without samples, the column and the fitter go, so that they don't set positions and
        // heights alongside the list's own layouter.
        element.Content.Get<LinearLayout>()!.DestroyNow();
        element.Content.Get<FitToContent>()!.DestroyNow();
    }

    /// <summary>Adds a window that fills the element, and in it content that is as tall as it needs to be.</summary>
    public static Rectangle AddContent(SceneObject view)
    {
        var window = Element.AddPart(view, "Window");
        window.Add(new ClipArea { Radius = 32 });
        var content = Element.AddPart(window, "Content");
        var place = (Rectangle)content.Transform;
        // Anchors and pivot hang the content from the window's upper edge: it takes the window's
        // width, and the fitter lets it grow downwards.
        place.AnchorMin = new Vector2(0, 1);
        place.AnchorMax = Vector2.One;
        place.Pivot = new Vector2(0, 1);
        place.SetOffsets(Vector2.Zero, Vector2.Zero);
        content.Add(new FitToContent { Height = true });
        return place;
    }

    /// <summary>Makes the view as tall as its content. Other elements always are.</summary>
    public static void HugContent(Element element)
    {
        if (element.Object.Get<ScrollView>() is not { } view)
            return;
        // The window lies between the view and the content, so both need the component for the
        // content's height to reach the outside.
        view.SceneObject.Add(new HugContent());
        view.Window.SceneObject.Add(new HugContent());
    }

    private static void MakeView(Element element)
    {
        // The view takes the spare room along the direction of its parent's layout, unless an
        // attribute changes this before the place is applied.
        element.Place.Grow = 1;
        element.Add(new TouchArea());
        var content = AddContent(element.Object);
        element.Content = content.SceneObject;
        var view = element.AddMain<ScrollView>();
        view.Content = content;
        view.Thumb = AddThumb(element);
    }

    private static Rectangle AddThumb(Element element)
    {
        var thumb = element.AddPart("Thumb", "scroll.thumb");
        thumb.Get<Panel>()!.RaycastTarget = false;
        var place = (Rectangle)thumb.Transform;
        place.AnchorMin = new Vector2(1, 0);
        place.Pivot = new Vector2(1, 0.5f);
        // The thumb is 12 wide, 6 away from the right edge, and ends 20 short of the top and
        // bottom.
        place.SetOffsets(new Vector2(-18, 20), new Vector2(-6, -20));
        thumb.ActiveSelf = false;
        return place;
    }

    private static void SetListLayout(Element element, float gap, Insets padding)
    {
        var list = element.Get<DynamicCulledListLayouter>();
        list.Spacing = gap;
        list.Padding = padding;
        // The sample column gets the same spacing, so that samples look like the real rows.
        if (element.Content.Get<LinearLayout>() is { } samples)
        {
            samples.Gap = gap;
            samples.Padding = padding;
        }
    }

    private static void Turn(Element element, bool isSideways)
    {
        if (!isSideways)
            return;
        // The anchors run from (0, 0) to (0, 1), so the content is as high as the window and
        // starts at its left edge.
        Hang(element, Vector2.Zero, isVertical: false);
        if (element.Content.Get<LinearLayout>() is { } layout)
        {
            layout.Direction = Axis.Horizontal;
            layout.Across = Alignment.Center;
        }
    }

    /// <summary>Makes the view scroll in both directions, as a map does.</summary>
    private static void Free(Element element, bool isFree)
    {
        // Both anchors are the upper left corner, so width and height both come from the fitter.
        if (isFree)
            Hang(element, Vector2.UnitY, isVertical: true);
    }

    private static void Hang(Element element, Vector2 lowerAnchor, bool isVertical)
    {
        var view = element.Get<ScrollView>();
        view.Horizontal = true;
        view.Vertical = isVertical;
        // The thumb belongs to plain vertical scrolling. It may already be gone if the template
        // sets both sideways and free.
        view.Thumb?.SceneObject.DestroyNow();
        view.Thumb = null;
        view.Content.AnchorMin = lowerAnchor;
        view.Content.AnchorMax = Vector2.UnitY;
        view.Content.SetOffsets(Vector2.Zero, Vector2.Zero);
        if (element.Content.Get<FitToContent>() is { } fitter)
        {
            // Sideways, only the width follows the content; in free scrolling the height does too.
            fitter.Width = true;
            fitter.Height = isVertical;
            fitter.FillsParent = !isVertical;
        }
    }
}
