using System.Reflection;

namespace Pallmere.Play.Tests;

public sealed partial class Player
{
    // The number of frames that a player waits for a card to appear.
    private const int FramesOfPatience = 45;

    // The time within which two clicks count as a double click in the game.
    private const double DoubleClickSeconds = 0.5;
    private const float DoubleClickReach = 30;

    private (Vector2 Pixel, double Time) _lastClick = (default, double.NegativeInfinity);

    public bool IsOpen<TView>() where TView : UiPresenter => OpenScreens<TView>().Any();

    /// <summary>All controls that can be clicked at the moment.</summary>
    public static List<Control> Reachable => [.. LoadedScenes.FindAll<Control>().Where(static x => x.IsRunning && Obstacle(x) == null)];

    /// <summary>Returns the screen. If it is open several times, the last one is returned.</summary>
    public TView Screen<TView>() where TView : UiPresenter =>
        OpenScreens<TView>().LastOrDefault() ?? throw Failure($"{typeof(TView).Name} isn't open.");

    public IEnumerator UntilOpen<TView>() where TView : UiPresenter => Until(IsOpen<TView>, what: $"{typeof(TView).Name} to open");

    public IEnumerator UntilClosed<TView>() where TView : UiPresenter => Until(() => !IsOpen<TView>(), what: $"{typeof(TView).Name} to close");

    /// <summary>Waits for the screen and clicks the control in its field, which can be private.</summary>
    public IEnumerator Click<TView>(string fieldName) where TView : UiPresenter
    {
        yield return UntilOpen<TView>();
        var held = ValueOf(Screen<TView>(), fieldName);
        var control = held as Control ?? (held as SceneObject ?? (held as Component)?.SceneObject)?.GetInChildren<Control>();
        yield return Click(control ?? throw Failure($"{typeof(TView).Name} has no control in a field \"{fieldName}\"."));
    }

    /// <summary>Clicks the middle of the control with the mouse. It fails if the control is inactive or covered.</summary>
    public IEnumerator Click(Control control)
    {
        for (var frame = 0; (Obstacle(control) ?? Novelty(PlaceOf(control.SceneObject))) is { } obstacle; frame++)
        {
            if (frame == FramesOfPatience)
                throw Failure($"{control.SceneObject.ScenePath} can't be clicked: {obstacle}.");
            yield return null;
        }

        yield return Click(PlaceOf(control.SceneObject));
    }

    /// <summary>
    /// Clicks a pixel of the window, counted from the lower left corner. If something has just appeared there, this waits like a player who
    /// looks at it first.
    /// </summary>
    public IEnumerator Click(Vector2 pixel)
    {
        while (Novelty(pixel) != null)
            yield return null;
        yield return ClickAtOnce(pixel);
    }

    private IEnumerator ClickAtOnce(Vector2 pixel)
    {
        _lastClick = (pixel, Time.Now);
        Robot.Move(pixel.X, pixel.Y);
        Robot.Click(pixel.X, pixel.Y);
        yield return null;
    }

    /// <summary>Presses, moves in a straight line and releases.</summary>
    public IEnumerator Drag(Vector2 from, Vector2 to, int frames = 10)
    {
        Robot.Move(from.X, from.Y);
        Robot.Press(from.X, from.Y);
        yield return null;
        for (var i = 1; i <= frames; i++)
        {
            var place = Vector2.Lerp(from, to, (float)i / frames);
            Robot.Move(place.X, place.Y);
            yield return null;
        }

        Robot.Release(to.X, to.Y);
        yield return null;
    }

    /// <summary>Turns the mouse wheel over the element.</summary>
    /// <param name="steps">The number of steps. Positive steps scroll back to the beginning.</param>
    public IEnumerator Wheel(SceneObject element, float steps)
    {
        Robot.Wheel(PlaceOf(element).X, PlaceOf(element).Y, steps);
        yield return Wait(0.4f);
    }

    /// <summary>Returns the pixel in the middle of an element.</summary>
    public static Vector2 PlaceOf(SceneObject element)
    {
        var place = (Rectangle)element.Transform;
        return element.GetInParents<UiCanvas>().ToPixel(place.ToWorldPoint(new Vector3(place.Rect.Center, 0)));
    }

    /// <summary>Returns whether a click in the middle of the element would hit it.</summary>
    public static bool IsHit<T>(SceneObject element) where T : class =>
        PlaceOf(element) is var place && new Rect(Vector2.Zero, Window.Size).Contains(place)
        && Dispatch.FindHandler<T>(HitTest.Find(place)) == element;

    private static IEnumerable<TView> OpenScreens<TView>() where TView : UiPresenter =>
        LoadedScenes.FindAll<TView>().Where(static screen => screen.UiDefinition != null);

    private static string? Obstacle(Control control)
    {
        if (!control.IsInteractable)
            return "it is inactive";
        if (control.Get<QuickClickGuard>() is { LetsClicksThrough: false })
            return "it has only just appeared";
        var place = PlaceOf(control.SceneObject);
        if (!new Rect(Vector2.Zero, Window.Size).Contains(place))
            return "it lies outside the window";
        var hit = HitTest.Find(place);
        return Dispatch.FindHandler<Control>(hit) == control.SceneObject ? null : $"it is covered by {hit?.ScenePath ?? "nothing that takes a click"}";
    }

    /// <summary>
    /// Returns what has just appeared at the pixel. The game would take a click on it for the second half of a double click.
    /// </summary>
    private string? Novelty(Vector2 pixel) =>
        Time.Now - _lastClick.Time is >= 0 and < DoubleClickSeconds && Vector2.Distance(pixel, _lastClick.Pixel) < DoubleClickReach
            && Dispatch.FindHandler<Control>(HitTest.Find(pixel))?.ActiveSince >= _lastClick.Time
                ? "it has come since the last click there"
                : null;

    private static object? ValueOf(object owner, string fieldName)
    {
        for (var type = owner.GetType(); type != null; type = type.BaseType)
        {
            if (type.GetField(fieldName, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic) is { } field)
                return field.GetValue(owner);
        }

        return null;
    }
}
