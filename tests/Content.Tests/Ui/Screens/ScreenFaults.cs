namespace Pallmere.Content.Tests;

/// <summary>Finds everything in the current layout of a screen that a player can't click or read.</summary>
internal static class ScreenFaults
{
    // The overlap that is allowed, because neighbours may touch and have round corners.
    private const float Tolerance = 6;

    public static IEnumerable<string> In(SceneObject screen)
    {
        var labels = Find<Label>(screen);
        List<SceneObject> elements = [.. Find<Control>(screen), .. labels];
        var placed = elements.FindAll(static element => element.GetInParents<HudSlot>() == null);
        return
        [
            .. FindLost(screen, elements), .. FindCutPictures(screen), .. FindCovered(screen, placed), .. FindCut(screen, labels),
            .. FindHidden(screen), .. FindNeverWhole(screen), .. FindSwallowedClicks(screen),
        ];
    }

    /// <summary>Finds large pictures for which a full column has left less than a third of their height.</summary>
    public static IEnumerable<string> Squeezed(SceneObject screen) =>
        from element in Find<Graphic>(screen)
        let wanted = element.Get<LayoutItem>()?.Height ?? 0
        let height = ((Rectangle)element.Transform).Size.Y
        where wanted >= 300 && height < wanted / 3
        select $"{PathOf(element, screen)} is {height} high instead of {wanted}";

    private static IEnumerable<string> FindLost(SceneObject screen, List<SceneObject> elements)
    {
        var window = new Rect(Vector2.Zero, Window.Size);
        foreach (var element in elements.Where(static element => !IsPlacedLater(element)))
        {
            if (PlaceOf(element) is var place && !Holds(window, place) && !Holds(place, window))
                yield return $"{PathOf(element, screen)} lies outside";
        }
    }

    private static IEnumerable<string> FindCutPictures(SceneObject screen)
    {
        var window = new Rect(Vector2.Zero, Window.Size);
        return Find<Image>(screen)
            .Where(picture => picture.Get<RotateMe>() == null && !IsPlacedLater(picture) && Cross(window, Seen(picture, PlaceOf(picture))))
            .Select(picture => $"{PathOf(picture, screen)} is cut by the window");
    }

    private static IEnumerable<string> FindCovered(SceneObject screen, List<SceneObject> elements)
    {
        var places = elements.ConvertAll(
            static element => Seen(element, element.Get<Label>() is { } label ? PlaceOfText(label) : PlaceOf(element)));
        for (var i = 0; i < elements.Count; i++)
        {
            for (var j = i + 1; j < elements.Count; j++)
            {
                // An element that belongs to a control can extend beyond its edge.
                if (Cross(places[i], places[j]) && !Belongs(elements[i], elements[j]) && !Belongs(elements[j], elements[i]))
                    yield return $"{PathOf(elements[i], screen)} overlaps {PathOf(elements[j], screen)}";
            }
        }
    }

    private static IEnumerable<string> FindCut(SceneObject screen, List<SceneObject> labels) =>
        labels.Select(static label => label.Get<Label>()!).Where(static label => label.LacksRoom())
            .Select(label => $"{PathOf(label.SceneObject, screen)} is cut: \"{label.Text.ReplaceLineEndings(" ")}\"");

    /// <summary>
    /// Finds hidden elements. The numbers of slots extend beyond their lower edge, and everything below is drawn over them.
    /// </summary>
    private static IEnumerable<string> FindHidden(SceneObject screen)
    {
        var drawn = screen.GetAllInChildren<Graphic>().FindAll(IsShown);
        foreach (var (index, graphic) in drawn.Index())
        {
            var element = graphic.SceneObject;
            if (graphic is not Label { Wraps: false, Text: not "" } label || PlaceOf(element).Y >= PlaceOf(element.Parent!).Y)
                continue;
            var place = Seen(element, PlaceOfText(label, free: 0));
            foreach (var panel in drawn.Skip(index).OfType<Panel>().Where(static panel => panel.Style is { IsVisible: true }))
            {
                if (Cross(place, PlaceOf(panel.SceneObject)))
                    yield return $"{PathOf(element, screen)} is hidden by {PathOf(panel.SceneObject, screen)}";
            }
        }
    }

    /// <summary>
    /// Finds elements that are larger than the view in which they are scrolled, so that they are always cut off on one side.
    /// </summary>
    private static IEnumerable<string> FindNeverWhole(SceneObject screen)
    {
        foreach (var list in screen.GetAllInChildren<UiPooledItemsHandler>().Where(IsShown))
        {
            if (list.SceneObject.GetInParents<ScrollView>() is not { Vertical: true } scroll)
                continue;
            var items = scroll.SceneObject == list.SceneObject ? scroll.Content.SceneObject : list.SceneObject;
            var room = PlaceOf(scroll.Window.SceneObject).Height + Tolerance;
            foreach (var item in items.Children.Where(item => item.IsActive && PlaceOf(item).Height > room))
                yield return $"{PathOf(item, screen)} is never seen whole";
        }
    }

    /// <summary>Finds plates on a button that keep its clicks, although they do nothing with them.</summary>
    private static IEnumerable<string> FindSwallowedClicks(SceneObject screen)
    {
        foreach (var button in Find<Button>(screen))
        {
            var place = Seen(button, PlaceOf(button));
            // A button behind the whole window closes what lies on it, so it mustn't get the clicks on that.
            if (place.Size.X * place.Size.Y > Window.Size.X * Window.Size.Y / 2)
                continue;
            for (var spot = 0; spot < 9; spot++)
            {
                var pixel = place.Min + place.Size * new Vector2(0.1f + spot % 3 * 0.4f, 0.1f + spot / 3 * 0.4f);
                if (HitTest.Find(pixel) is not { } hit || Belongs(button, hit) || Dispatch.FindHandler<IClickHandler>(hit) != null
                    || Dispatch.FindHandler<IPressHandler>(hit) != null || PlaceOf(hit).Height > place.Height)
                {
                    continue;
                }

                yield return $"{PathOf(hit, screen)} swallows clicks on {PathOf(button, screen)}";
                break;
            }
        }
    }

    private static List<SceneObject> Find<T>(SceneObject screen) where T : Component =>
    [
        .. screen.GetAllInChildren<T>().Where(static found => IsShown(found) && found is not Label { Text: "" })
            .Select(static found => found.SceneObject),
    ];

    private static bool IsShown(Component component)
    {
        for (var element = component.SceneObject; element != null; element = element.Parent)
        {
            if (element.Get<CanvasGroup>() is { Alpha: 0 })
                return false;
        }

        return component.IsRunning;
    }

    private static bool Belongs(SceneObject element, SceneObject whole) =>
        element.Parent is { } parent && (parent == whole || Belongs(parent, whole));

    /// <summary>
    /// Returns whether the position isn't final, because the element can be scrolled into the window or the HUD moves it.
    /// </summary>
    private static bool IsPlacedLater(SceneObject element) =>
        element.Parent?.GetInParents<ScrollView>() != null || element.GetInParents<HudSlot>() != null;

    private static bool Holds(Rect outer, Rect inner)
    {
        var room = outer.Grow(0.5f);
        return room.Contains(inner.Min) && room.Contains(inner.Max);
    }

    /// <summary>Returns whether two areas overlap without one containing the other.</summary>
    private static bool Cross(Rect one, Rect other)
    {
        var min = Vector2.Max(one.Min, other.Min);
        var max = Vector2.Min(one.Max, other.Max);
        return max.X - min.X > Tolerance && max.Y - min.Y > Tolerance && !Holds(one, other) && !Holds(other, one);
    }

    /// <summary>Returns the part of the area that the surrounding scroll views leave visible.</summary>
    private static Rect Seen(SceneObject element, Rect place)
    {
        var min = place.Min;
        var max = place.Max;
        for (var clip = element.Parent?.GetInParents<ClipArea>(); clip != null; clip = clip.SceneObject.Parent?.GetInParents<ClipArea>())
        {
            var area = PlaceOf(clip.SceneObject);
            min = Vector2.Max(min, area.Min);
            max = Vector2.Min(max, area.Max);
        }

        return new Rect(min, Vector2.Max(Vector2.Zero, max - min));
    }

    private static Rect PlaceOf(SceneObject element)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        ((Rectangle)element.Transform).GetWorldCorners(corners);
        return Rect.FromCorners(corners[0].AsVector2(), corners[2].AsVector2());
    }

    /// <summary>
    /// Returns the area of the letters. A line is often much shorter than its label, and most letters don't use the whole height.
    /// </summary>
    private static Rect PlaceOfText(Label label, float free = 0.2f)
    {
        if (label.Wraps)
            return PlaceOf(label.SceneObject);
        var first = label.LetterRect(0);
        var last = label.LetterRect(label.LetterCount - 1);
        var rim = new Vector2(0, first.Height * free);
        return Rect.FromCorners(At(first.Min + rim), At(last.Max - rim));

        Vector2 At(Vector2 point) => label.Transform.ToWorldPoint(new Vector3(point, 0)).AsVector2();
    }

    private static string PathOf(SceneObject element, SceneObject screen)
    {
        var names = new List<string>();
        for (var current = element; current != null && current != screen; current = current.Parent)
            names.Insert(0, current.Name);
        return string.Join('/', names);
    }
}
