namespace Pallmere.Engine.Canvas.Pointers;

/// <summary>
/// Tells whether a press can be an answer to what lies under it. Nobody reacts within a quarter of a second, so a press that follows a change
/// sooner was intended for what was there before.
/// </summary>
internal sealed class ReactionTime
{
    private const double Seconds = 0.25;

    /// <summary>Clicks in quick succession are decided together, so the later ones can only be an answer after this time.</summary>
    private const double SecondsInSeries = 0.5;

    /// <summary>
    /// Players know what their click will bring. What appears this soon after a click may be answered as if it had appeared with the click.
    /// </summary>
    private const double SecondsToAppear = 0.2;

    /// <summary>
    /// The same for what a click uncovers. A screen takes longer to close, because players don't know what lies behind it.
    /// </summary>
    private const double SecondsToUncover = 0.12;

    /// <summary>How long such a thing must at least have been visible for another click on the same spot.</summary>
    private const double SecondsToSee = 0.05;

    /// <summary>The distance in pixels that a hand may move between two clicks on the same spot.</summary>
    private const float Reach = 30;

    /// <summary>The times of the latest pictures, and of the last one before them.</summary>
    private readonly Queue<double> _pictures = [];
    private double _earlierPicture = double.NegativeInfinity;

    /// <summary>The time of the first press in the series that the last one belongs to.</summary>
    private double _seriesStart = double.NegativeInfinity;

    private Click _last = Click.Never;
    private Click _earlier = Click.Never;
    private Spot _clicked;

    /// <summary>What the last press was intended for.</summary>
    private SceneObject? _intended;

    /// <summary>Whether the last press was on another spot than the click before.</summary>
    private bool _isElsewhere;
    private Spot _resting;
    private Spot _left;

    /// <summary>Notes that the player now sees everything that has happened so far.</summary>
    public void NotePicture()
    {
        var now = Time.SinceStart;
        while (_pictures.TryPeek(out var oldest) && now - oldest > SecondsInSeries)
            _earlierPicture = _pictures.Dequeue();
        _pictures.Enqueue(now);
    }

    /// <summary>Notes what lies under a pointer that isn't pressed.</summary>
    public void Rest(SceneObject? target, Vector2 position)
    {
        if (target == _resting.Target)
            return;
        _left = _resting;
        _resting = new Spot(target, position);
    }

    /// <summary>Notes a press, and returns whether it can be intended for the target.</summary>
    /// <param name="hasReturned">Whether the target is expected back after each click on it.</param>
    public bool Press(SceneObject? target, in InputEvent input, bool hasReturned = false)
    {
        var position = input.Position;
        _isElsewhere = !_clicked.IsNear(position);
        if (input.Moment - _last.Pressed >= Seconds || _isElsewhere)
            _seriesStart = input.Moment;
        _earlier = _last;
        _last = _last with { Pressed = input.Moment };
        var isNext = hasReturned && target == _intended && !_isElsewhere && _seriesStart == input.Moment;
        var canAnswer = isNext || CanAnswer(target) && !IsJustUncovered(_clicked) && !IsJustUncovered(_left);
        _clicked = new Spot(target, position);
        if (canAnswer)
            _intended = target;
        return canAnswer;

        bool IsJustUncovered(Spot spot) => spot.Target is { IsActive: false } gone && spot.IsNear(position)
            && (target == null || target.SwitchedAt < gone.SwitchedAt) && !CanAnswer(gone.SwitchedAt, SecondsToUncover);
    }

    /// <summary>Notes a key. Players know what it will bring, as with a click.</summary>
    public void PressKey(in InputEvent input) => _last = new Click(input.Moment, input.Moment, Time.SinceStart);

    public void Release(in InputEvent input) => _last = _last with { Released = input.Moment, Handled = Time.SinceStart };

    /// <summary>Returns whether the last press can be an answer to the appearance of the element.</summary>
    public bool CanAnswer(SceneObject? element) => element == null || CanAnswer(element.SwitchedAt, SecondsToAppear);

    private bool CanAnswer(double change, double secondsExpected)
    {
        var seen = FirstPictureAfter(change);
        // A player who clicks elsewhere knows what will be there, even if a slow machine hasn't drawn it yet. Another click on the same spot
        // may come from impatience.
        var isExpected = seen >= _earlier.Pressed && (_isElsewhere
            ? change - _earlier.Handled <= secondsExpected
            : seen - _earlier.Released <= secondsExpected && _last.Pressed - seen >= SecondsToSee);
        return _seriesStart - (isExpected ? _earlier.Pressed : seen) >= Seconds || _last.Pressed - seen >= SecondsInSeries;
    }

    private double FirstPictureAfter(double change)
    {
        if (change <= _earlierPicture)
            return _earlierPicture;
        foreach (var picture in _pictures)
        {
            if (picture >= change)
                return picture;
        }

        return change;
    }

    /// <param name="Handled">When a frame read the release.</param>
    private readonly record struct Click(double Pressed, double Released, double Handled)
    {
        public static readonly Click Never = new(double.NegativeInfinity, double.NegativeInfinity, double.NegativeInfinity);
    }

    private readonly record struct Spot(SceneObject? Target, Vector2 Position)
    {
        public bool IsNear(Vector2 position) => Vector2.Distance(Position, position) < Reach;
    }
}
