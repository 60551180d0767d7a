using AttributeSet = Pallmere.Shared.Ui.Templates.ElementKind.AttributeSet;
using static Pallmere.Shared.Ui.Templates.TemplateValues;

namespace Pallmere.Shared.Ui.Templates;

/// <summary>Windows on content that is larger. Children go into a column, or a row when it scrolls sideways.</summary>
internal static class ScrollElements
{
    public static readonly AttributeSet Attributes = new()
    {
        ["sideways"] = static (element, text) => Turn(element, Bool(text)),
    };

    public static readonly AttributeSet ListAttributes = new()
    {
        ["row"] = static (element, text) => element.Get<LongList>().RowHeight = Float(text),
        ["gap"] = static (element, text) => element.Get<LongList>().Gap = Float(text),
    };

    public static void MakeScroll(Element element)
    {
        var view = MakeView(element);
        element.Content = view.Content.SceneObject;
        element.Content.Add(new LinearLayout { Direction = Axis.Vertical, Across = Alignment.Stretch });
    }

    public static void MakeList(Element element)
    {
        var view = MakeView(element);
        element.Content = view.Content.SceneObject;
        element.Content.Add(new LongList { View = view });
    }

    private static ScrollView MakeView(Element element)
    {
        element.Place.Grow = 1;
        element.Add(new TouchArea());
        var window = element.AddPart("Window");
        window.Add(new ClipArea { Radius = 32 });
        var content = Element.AddPart(window, "Content");
        var place = (Rectangle)content.Transform;
        (place.AnchorMin, place.AnchorMax, place.Pivot) = (new Vector2(0, 1), Vector2.One, new Vector2(0, 1));
        place.SetOffsets(Vector2.Zero, Vector2.Zero);
        content.Add(new FitToContent { Height = true });
        return element.Add(new ScrollView { Content = place, Thumb = AddThumb(element) });
    }

    private static Rectangle AddThumb(Element element)
    {
        var thumb = element.AddPart("Thumb", "scroll.thumb");
        thumb.Get<Panel>()!.RaycastTarget = false;
        var place = (Rectangle)thumb.Transform;
        (place.AnchorMin, place.Pivot) = (new Vector2(1, 0), new Vector2(1, 0.5f));
        place.SetOffsets(new Vector2(-12, 0), Vector2.Zero);
        thumb.ActiveSelf = false;
        return place;
    }

    private static void Turn(Element element, bool isSideways)
    {
        if (!isSideways)
            return;
        var view = element.Get<ScrollView>();
        (view.Horizontal, view.Vertical) = (true, false);
        view.Thumb!.SceneObject.DestroyNow();
        view.Thumb = null;
        var place = view.Content;
        (place.AnchorMin, place.AnchorMax) = (Vector2.Zero, new Vector2(0, 1));
        place.SetOffsets(Vector2.Zero, Vector2.Zero);
        (element.Content.Get<FitToContent>()!.Width, element.Content.Get<FitToContent>()!.Height) = (true, false);
        (element.Get<LinearLayout>().Direction, element.Get<LinearLayout>().Across) = (Axis.Horizontal, Alignment.Center);
    }
}
