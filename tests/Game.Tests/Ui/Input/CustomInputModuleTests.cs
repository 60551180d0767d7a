/*
 * Feeds made-up touches and mouse events to the input module and checks which pinches, swipes,
 * presses and drags come out. The constructor makes the module the current one and covers the
 * window with a Finger, which writes down each call it gets as a word in its Story. Tests then
 * compare that story, or the module's static pinch event, with what they expect. A Nothing given
 * to Initialize plays a film that forbids all input.
 */
namespace Pallmere.Game.Tests;

public sealed class CustomInputModuleTests : UiStage
{
    private readonly Finger _finger = new();
    private readonly CustomInputModule _module = new()
    {
        InputConfig = new() { PinchDiffThreshold = 4, SquaredSwipeThreshold = 60, SwipeDurationThreshold = 0.08f },
    };

    public CustomInputModuleTests()
    {
        PointerModule.Current = _module;
        Cover(_finger);
    }

    /// <summary>
    /// Both fingers first move 20 to the right, which leaves them 200 apart and is no pinch. Then
    /// they stand at 410 and 630, or at 430 and 610: the distance changes by 20 either way, whose
    /// square is the expected 400, and the middle is 520.
    /// </summary>
    [Theory]
    [InlineData(-10, 10, true)]
    [InlineData(10, -10, false)]
    public void Two_fingers_that_part_or_meet_pinch(float firstWay, float secondWay, bool isZoomIn)
    {
        var pinches = new List<PinchEventData>();
        CustomInputModule.OnPinch += pinches.Add;
        Send(Touch(InputKind.PointerDown, 400, 250), Touch(InputKind.PointerDown, 600, 250, 1));
        Send(Touch(InputKind.PointerMove, 420, 250), Touch(InputKind.PointerMove, 620, 250, 1));
        Assert.Empty(pinches);
        Send(Touch(InputKind.PointerMove, 420 + firstWay, 250), Touch(InputKind.PointerMove, 620 + secondWay, 250, 1));
        // The event is static and would go on calling this list in later tests. Removal works with
        // a new delegate because delegates with the same target and method are equal.
        CustomInputModule.OnPinch -= pinches.Add;
        Assert.Equal(new PinchEventData(400, isZoomIn, new Vector2(520, 250)), Assert.Single(pinches));
    }

    /// <summary>
    /// The longer axis gives the direction. 40 units are too short for a swipe, and 0.05 seconds
    /// are less than the 0.08 it must last.
    /// </summary>
    [Theory]
    [InlineData(0.1f, 80, 20, "Right")]
    [InlineData(0.1f, -20, -80, "Down")]
    [InlineData(0.1f, 40, 0, "")]
    [InlineData(0.05f, 80, 0, "")]
    public void A_finger_that_goes_far_and_not_too_fast_swipes(float seconds, float x, float y, string direction)
    {
        Time.FixedDelta = seconds;
        Send(Touch(InputKind.PointerDown, 500, 250));
        // Lets the chosen time pass between the press and the release.
        Frame.Step();
        Send(Touch(InputKind.PointerMove, 500 + x, 250 + y), Touch(InputKind.PointerUp, 500 + x, 250 + y));
        Time.FixedDelta = null;
        // TryParse minds upper and lower case, so the press word "down" is not taken for the
        // direction Down.
        Assert.Equal(direction, string.Join(' ', _finger.Story.Where(word => Enum.TryParse<MoveDirection>(word, out _))));
    }

    /// <summary>
    /// The right button presses but does not drag. A move of 100 may also count as a swipe, so
    /// "Right" is left out of the comparison.
    /// </summary>
    [Theory]
    [InlineData(PointerId.LeftMouse, false, "down drag up end")]
    [InlineData(PointerId.RightMouse, false, "down up")]
    [InlineData(PointerId.LeftMouse, true, "")]
    [InlineData(0, true, "")]
    public void Restrictions_keep_presses_and_drags_from_screens(int pointer, bool isRestricted, string story)
    {
        if (isRestricted)
            _module.Initialize(new Nothing());
        Send(Touch(InputKind.PointerDown, 500, 250, pointer));
        Send(Touch(InputKind.PointerMove, 600, 250, pointer));
        Send(Touch(InputKind.PointerUp, 600, 250, pointer));
        Assert.Equal(story, string.Join(' ', _finger.Story.Where(word => word != "Right")));
    }

    /// <summary>
    /// The last click comes one step after ten refused ones. Although the film is over by then, it
    /// must not reach the new component, or a player who taps to skip would press something unseen.
    /// </summary>
    [Fact]
    public void Clicks_that_a_film_refuses_do_not_answer_what_comes_after_it()
    {
        Time.FixedDelta = 0.1f;
        Click();
        var film = new Nothing();
        _module.Initialize(film);
        for (var i = 0; i < 10; i++)
            Click();
        film.IsActive = false;
        var next = new Finger();
        Cover(next);
        Click();
        Assert.Empty(next.Story);

        static void Click()
        {
            Frame.Step();
            // The moment is read after the step, so each click is 0.1 seconds later than the one
            // before.
            var press = Touch(InputKind.PointerDown, 500, 250) with { Moment = Time.SinceStart };
            Send(press, press with { Kind = InputKind.PointerUp });
        }
    }

    [Fact]
    public void A_mouse_is_not_on_what_it_may_not_press()
    {
        var spot = new Spot();
        Cover(spot);
        Send(Touch(InputKind.PointerMove, 500, 250, PointerId.LeftMouse));
        Assert.True(spot.IsUnderMouse);

        _module.Initialize(new Nothing());
        // A small move makes the module look again at what lies under the mouse; the spot must
        // then get its exit call.
        Send(Touch(InputKind.PointerMove, 510, 250, PointerId.LeftMouse));
        Assert.False(spot.IsUnderMouse);
    }

    private sealed class Spot : Component, IHoverHandler
    {
        public bool IsUnderMouse { get; private set; }

        public void OnPointerEnter(PointerData pointer) => IsUnderMouse = true;

        public void OnPointerExit(PointerData pointer) => IsUnderMouse = false;
    }

    /// <summary>
    /// The answers do not depend on IsActive, so a test that ends the film relies on the module to
    /// read that flag.
    /// </summary>
    private sealed class Nothing : IInputRestriction
    {
        public bool IsActive { get; set; } = true;

        public bool IsAllDraggingDisabled() => true;

        public bool IsUiObjectInteractable(SceneObject? uiObject) => false;

        public void Refuse()
        {
        }
    }

    private sealed class Finger : Component, IPressHandler, IDragHandler, ISwipeHandler
    {
        public List<string> Story { get; } = [];

        public void OnPointerDown(PointerData pointer) => Story.Add("down");

        public void OnPointerUp(PointerData pointer) => Story.Add("up");

        public void OnDrag(PointerData pointer) => Story.Add("drag");

        public void OnEndDrag(PointerData pointer) => Story.Add("end");

        public void OnSwipe(SwipeEventData swipe) => Story.Add($"{swipe.Direction}");
    }
}
