namespace Pallmere.Content.Tests;

/// <summary>What a player can't click or read in a screen, as it is laid out now.</summary>
internal static class ScreenFaults
{
    // Neighbours may touch, and round corners leave room.
    private const float Tolerance = 6;

    public static IEnumerable<string> In(SceneObject screen)
    {
        var window = new Rect(Vector2.Zero, Window.Size);
        var controls = screen.GetAllInChildren<Control>().FindAll(IsShown).FindAll(static control => control.SceneObject.GetInParents<HudSlot>() == null).ConvertAll(static control => (control.SceneObject, Place: PlaceOf(control.Rectangle)));
        foreach (var (control, place) in controls)
        {
            if (!IsPlacedLater(control) && !Holds(window, place))
                yield return $"{PathOf(control, screen)} lies outside";
        }

        for (var i = 0; i < controls.Count; i++)
        {
            for (var j = i + 1; j < controls.Count; j++)
            {
                var (one, other) = (Visible(controls[i]), Visible(controls[j]));
                if (Overlap(one, other) && !Holds(one, other) && !Holds(other, one))
                    yield return $"{PathOf(controls[i].SceneObject, screen)} overlaps {PathOf(controls[j].SceneObject, screen)}";
            }
        }

        foreach (var label in screen.GetAllInChildren<Label>().FindAll(IsShown))
        {
            if (label.Text != "" && label.LacksRoom())
                yield return $"{PathOf(label.SceneObject, screen)} is cut: \"{label.Text.ReplaceLineEndings(" ")}\"";
            else if (!IsPlacedLater(label.SceneObject) && !Holds(window, PlaceOf(label.Rectangle)))
                yield return $"{PathOf(label.SceneObject, screen)} lies outside: \"{label.Text.ReplaceLineEndings(" ")}\"";
        }
    }

    private static bool IsShown(Component component)
    {
        for (var element = component.SceneObject; element != null; element = element.Parent)
        {
            if (element.Get<CanvasGroup>() is { Alpha: 0 })
                return false;
        }

        return component.IsRunning;
    }

    /// <summary>It can be scrolled into the window, or the HUD's dock finds its place.</summary>
    private static bool IsPlacedLater(SceneObject element) =>
        element.Parent?.GetInParents<ScrollView>() != null || element.GetInParents<HudSlot>() != null;

    private static bool Holds(Rect outer, Rect inner)
    {
        var room = outer.Grow(0.5f);
        return room.Contains(inner.Min) && room.Contains(inner.Max);
    }

    private static bool Overlap(Rect one, Rect other)
    {
        var (min, max) = (Vector2.Max(one.Min, other.Min), Vector2.Min(one.Max, other.Max));
        return max.X - min.X > Tolerance && max.Y - min.Y > Tolerance;
    }

    private static Rect Visible((SceneObject Element, Rect Place) control)
    {
        var (min, max) = (control.Place.Min, control.Place.Max);
        for (var clip = control.Element.Parent?.GetInParents<ClipArea>(); clip != null; clip = clip.SceneObject.Parent?.GetInParents<ClipArea>())
        {
            var area = PlaceOf((Rectangle)clip.Transform);
            min = Vector2.Max(min, area.Min);
            max = Vector2.Min(max, area.Max);
        }

        return new Rect(min, Vector2.Max(Vector2.Zero, max - min));
    }

    private static Rect PlaceOf(Rectangle element)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        element.GetWorldCorners(corners);
        return Rect.FromCorners(corners[0].AsVector2(), corners[2].AsVector2());
    }

    private static string PathOf(SceneObject element, SceneObject screen)
    {
        var names = new List<string>();
        for (var current = element; current != null && current != screen; current = current.Parent)
            names.Insert(0, current.Name);
        return string.Join('/', names);
    }
}
