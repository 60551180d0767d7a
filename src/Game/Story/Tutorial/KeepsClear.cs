namespace Pallmere.Game.Story;

/// <summary>
/// Keeps its element away from what the player needs to see. The element moves down or sideways until it covers as little as possible of
/// the texts, buttons and pictures on the screens behind it, and of the things at which a hand points.
/// </summary>
public sealed class KeepsClear : Component, ILateUpdate
{
    private const float LookInterval = 0.2f;

    /// <summary>The number of frames until a new text has its final size. The element moves without an animation until then.</summary>
    private const int FramesToSettle = 3;

    private const float Briskness = 12;

    // The costs of completely covering a target, a text or a picture, and of lying completely on a card.
    private const float Target = 20, Text = 3, Picture = 1, Ground = 0.5f;

    /// <summary>The share of its costs that an element has if it may be covered.</summary>
    private const float ShareOfCoverable = 0.1f;

    /// <summary>The costs of moving down by the height of the window, and of moving sideways.</summary>
    private const float Way = 0.5f, WayAside = 0.45f;

    /// <summary>The smallest improvement that is worth a movement.</summary>
    private const float LeastGain = 0.1f;

    // Distances and sizes in canvas units.
    private const float Step = 20, Margin = 24, Gap = 10, ReachOfHand = 130, SizeOfThing = 320;

    [Install] public IUiServiceWrapper UiService = null!;

    /// <summary>Whether the element can also move to the left and right edge.</summary>
    public bool GoesAside;

    private readonly List<(Rect Area, float Cost)> _obstacles = [];
    private double _nextLook;
    private Vector2 _goal;
    private int _frames;

    private Rectangle Rectangle => (Rectangle)Transform;

    public void LateUpdate()
    {
        var isNew = _frames++ < FramesToSettle;
        if ((isNew || Time.SinceStart >= _nextLook) && SceneObject.GetInParents<UiPresenter>() is { } own)
        {
            _nextLook = Time.SinceStart + LookInterval;
            FindObstacles(own);
            FindGoal(own.Canvas);
        }

        var isThere = isNew || Vector2.Distance(Rectangle.Nudge, _goal) < 1;
        Rectangle.Nudge = isThere ? _goal : Vector2.Lerp(Rectangle.Nudge, _goal, 1 - MathF.Exp(-Briskness * Time.Delta));
    }

    protected override void OnEnabled() => _frames = 0;

    private void FindGoal(UiCanvas canvas)
    {
        var unit = canvas.ScaleFactor;
        var home = PlaceOf(Rectangle, canvas);
        home = new Rect(home.Min - Rectangle.Nudge * unit, home.Size);
        float[] aside = GoesAside ? [0, Margin - home.X / unit, (Window.Size.X - home.X - home.Width) / unit - Margin] : [0];
        var goal = _goal;
        var isStillInWindow = Array.Exists(aside, x => MathF.Abs(x - goal.X) < 1) && home.Y / unit + goal.Y > Margin;
        var least = isStillInWindow ? CostAt(goal) - LeastGain : float.MaxValue;
        foreach (var x in aside)
        {
            for (var way = new Vector2(x, 0); home.Y / unit + way.Y > Margin; way.Y -= Step)
            {
                if (CostAt(way) is var cost && cost < least)
                {
                    goal = way;
                    least = cost;
                }
            }
        }

        _goal = goal;

        float CostAt(Vector2 way)
        {
            var area = new Rect(home.Min + way * unit, home.Size).Grow(Gap * unit);
            var cost = Way * -way.Y * unit / Window.Size.Y + (way.X == 0 ? 0 : WayAside);
            foreach (var obstacle in _obstacles)
            {
                var covered = Common(area, obstacle.Area);
                var whole = obstacle.Area.Width * obstacle.Area.Height;
                // An element that lies on a large card seems to belong to it, however little of the card it covers.
                if (obstacle.Cost == Ground)
                    whole = MathF.Min(whole, area.Width * area.Height);
                cost += obstacle.Cost * covered.Width * covered.Height / whole;
            }

            return cost;
        }
    }

    /// <summary>Finds everything that shouldn't be covered. Messages are left out, because they disappear soon.</summary>
    private void FindObstacles(UiPresenter own)
    {
        _obstacles.Clear();
        var unit = own.Canvas.ScaleFactor;
        var isBehind = false;
        var showsWorld = true;
        foreach (var screen in UiService.GetOpenScreens())
        {
            if (screen is PointingHandView hand)
                _obstacles.AddRange(hand.Targets.Select(pixel => (new Rect(pixel, default).Grow(ReachOfHand * unit), Target)));
            else if (isBehind && screen is TutorialHintView { Plate: { SceneObject.ActiveSelf: true } hint })
                _obstacles.Add((PlaceOf(hint, screen.Canvas), Target));
            else if (isBehind && screen.UiDefinition is UiViewType { LayerType: not LayerType.Feedback })
                FindObstacles(screen.SceneObject, screen.Canvas, new Rect(Vector2.Zero, Window.Size), 1);
            if (screen is GameWorldGuidancePointerView { Markers.Values: var markers })
                _obstacles.AddRange(markers.Select(marker => (ThingUnder(marker, screen.Canvas), Target)));
            isBehind |= screen == own;
            showsWorld &= screen is not GameUiView { IsCard: true };
        }

        // The middle of the window counts as well, because the camera moves to the subject of a tutorial.
        if (showsWorld)
            _obstacles.Add((new Rect(Window.Size * new Vector2(0.2f, 0.3f), Window.Size * new Vector2(0.6f, 0.35f)), Target));
    }

    private void FindObstacles(SceneObject element, UiCanvas canvas, Rect seen, float share)
    {
        if (!element.ActiveSelf || element.Transform is not Rectangle rectangle || element.Get<CanvasGroup>() is { Alpha: < 0.1f })
            return;
        var place = PlaceOf(rectangle, canvas);
        if (element.Get<ClipArea>() != null)
            seen = Common(seen, place);
        if (Window.Size.X < Window.Size.Y && element.Get<MayBeCovered>() != null)
            share = ShareOfCoverable;
        // An element that reaches from one edge to the other is only a background.
        if (place.Width < 0.98f * Window.Size.X && element.Get<Graphic>() is { IsRunning: true } graphic
            && CostOf(graphic) is > 0 and var cost && Common(seen, place) is { Width: > 0, Height: > 0 } area)
        {
            _obstacles.Add((area, cost * share));
        }

        foreach (var child in element.Children)
            FindObstacles(child, canvas, seen, share);
    }

    private static float CostOf(Graphic graphic) => graphic switch
    {
        TouchArea or Label { Text: "" } or Panel { Style: not { Fill.IsVisible: true } } or Image { Sprite: null, Material: null } => 0,
        Label => Text,
        Panel => graphic.Get<Control>() != null ? Text : Ground,
        _ => Picture,
    };

    private static Rect ThingUnder(PositionMarkerView marker, UiCanvas canvas)
    {
        var size = SizeOfThing * canvas.ScaleFactor;
        var tip = PlaceOf((Rectangle)marker.Transform, canvas).Center;
        return new Rect(tip - new Vector2(size / 2, size), new Vector2(size));
    }

    private static Rect Common(Rect one, Rect other)
    {
        var min = Vector2.Max(one.Min, other.Min);
        return Rect.FromCorners(min, Vector2.Max(min, Vector2.Min(one.Max, other.Max)));
    }

    /// <summary>Returns the area of an element in pixels of the window.</summary>
    private static Rect PlaceOf(Rectangle element, UiCanvas canvas)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        element.GetWorldCorners(corners);
        return Rect.FromCorners(canvas.ToPixel(corners[0]), canvas.ToPixel(corners[2]));
    }
}

/// <summary>
/// Marks what a hint or the skip button may cover in an upright window, where the workbench leaves no free place for them.
/// </summary>
public sealed class MayBeCovered : Component;
