namespace Pallmere.Game.Hud;

public enum HudPlace
{
    TopLeft,
    TopRight,

    /// <summary>A column down the left edge, below the buttons at the top.</summary>
    Left,

    /// <inheritdoc cref="Left"/>
    Right,
    BottomLeft,
    BottomRight,

    /// <summary>The row that the extra button unfolds.</summary>
    Extra,
}

/// <summary>
/// Places its element at an edge of the window, together with the other elements that are switched on, and lets it glide there. The
/// element's parent must cover the whole screen.
/// </summary>
public sealed class HudSlot : Component, IEndOfFrameUpdate
{
    private const float Briskness = 16;
    private const float EntryDistance = 180;
    private const float OpacityWhenShut = 0.45f;

    /// <summary>The time between two steps of a tutorial, in which everything is enabled for a moment.</summary>
    private const float SecondsBetweenSteps = 0.3f;

    private static readonly Vector2 OutOfSight = new(-10000);

    [Install] private readonly HudDock _dock = null!;
    [Install] private readonly IInputRestrictionService _restrictions = null!;

    private int _lastFrameSeen = int.MinValue;
    private float _share;
    private float _opacity = 1;
    private bool _isShut;
    private double _sameSince;

    public HudPlace Place { get; init; }

    /// <summary>The order in the row. The element with the lowest number is nearest to the corner.</summary>
    public int Order { get; init; }

    /// <summary>A fixed place, measured from the top right corner, which replaces the place in the row.</summary>
    public Vector2? FixedPosition { get; set; }

    internal Rectangle Rectangle => (Rectangle)Transform;

    /// <summary>The place for the element's centre, measured from the bottom left corner.</summary>
    internal Vector2 Target { get; set; }

    internal BadgeView? Badge { get; private set; }

    /// <summary>Whether the button has just appeared. A button that was closed and opened again within a frame doesn't count.</summary>
    private bool IsNew => _lastFrameSeen < Time.Frame - 1;

    private float WantedShare => Place == HudPlace.Extra && !_dock.IsFoldOpen ? 0 : 1;

    /// <summary>Whether a tutorial disables the button. Counters, including that of the level, don't change.</summary>
    private bool IsShutByLesson => Place != HudPlace.TopLeft && Get<Button>() != null && _restrictions is { IsActive: true }
        && !_restrictions.IsUiInteractionDisabled() && !_restrictions.IsUiObjectInteractable(SceneObject);

    /// <summary>Reads a text such as "BottomRight 20".</summary>
    public static HudSlot Parse(string text) =>
        text.Split(' ') is [var place, var order] && Enum.TryParse<HudPlace>(place, out var known) && int.TryParse(order, out var number)
            ? new HudSlot { Place = known, Order = number }
            : throw new FormatException($"\"{text}\" is not a place and a number; places are {string.Join(", ", Enum.GetNames<HudPlace>())}");

    /// <summary>Keeps the element in the middle of its parent, for elements that are shown in another screen.</summary>
    public void Undock()
    {
        Enabled = false;
        Rectangle.AnchorMin = Rectangle.AnchorMax = Rectangle.Pivot = new Vector2(0.5f);
        Rectangle.AnchoredPosition = Vector2.Zero;
    }

    public void EndOfFrameUpdate()
    {
        _dock.Arrange(this);
        if (!TryEnter() && (Rectangle.AnchoredPosition != Target || _share != WantedShare))
            Glide(WantedShare);
        ShowWhetherShut();
        _lastFrameSeen = Time.Frame;
    }

    /// <summary>Moves a button that has just appeared to the position from which it glides in.</summary>
    internal bool TryEnter()
    {
        if (IsNew)
            Move(Target + Outwards() * EntryDistance, WantedShare);
        return IsNew;
    }

    protected override void OnEnabled()
    {
        Badge = SceneObject.GetInChildren<BadgeView>(includeInactive: true);
        _dock.Add(this);
        // The button may be drawn once before the dock gives it a place, so it is hidden until then.
        if (IsNew)
            Move(OutOfSight, WantedShare);
    }

    protected override void OnDisabled() => _dock.Remove(this);

    private void Glide(float share)
    {
        var step = 1 - MathF.Exp(-Briskness * Time.Delta);
        var isThere = Vector2.DistanceSquared(Rectangle.AnchoredPosition, Target) < 1 && MathF.Abs(share - _share) < 0.01f;
        Move(isThere ? Target : Vector2.Lerp(Rectangle.AnchoredPosition, Target, step), isThere ? share : float.Lerp(_share, share, step));
    }

    private void Move(Vector2 position, float share)
    {
        Rectangle.AnchorMin = Vector2.Zero;
        Rectangle.AnchorMax = Vector2.Zero;
        Rectangle.Pivot = new Vector2(0.5f);
        Rectangle.AnchoredPosition = position;
        _share = share;
        if (Place == HudPlace.Extra)
            Fade();
    }

    private void ShowWhetherShut()
    {
        if (IsShutByLesson == _isShut)
            _sameSince = Time.SinceStart;
        else if (IsNew || Time.SinceStart - _sameSince > SecondsBetweenSteps)
            _isShut = !_isShut;
        var opacity = _isShut ? OpacityWhenShut : 1;
        if (opacity == 1 && _opacity == 1)
            return;
        _opacity = IsNew || MathF.Abs(opacity - _opacity) < 0.02f
            ? opacity
            : float.Lerp(_opacity, opacity, 1 - MathF.Exp(-Briskness * Time.Delta));
        // A screen that closes makes its elements opaque, so a button that stays shut fades anew.
        Fade();
    }

    private void Fade()
    {
        var group = Get<CanvasGroup>() ?? SceneObject.Add(new CanvasGroup());
        group.Alpha = _share * _opacity;
        group.BlocksRaycasts = _share > 0.5f;
    }

    private Vector2 Outwards() => Place switch
    {
        HudPlace.TopLeft or HudPlace.TopRight => Vector2.UnitY,
        HudPlace.Left => -Vector2.UnitX,
        HudPlace.Right => Vector2.UnitX,
        _ => -Vector2.UnitY,
    };
}
