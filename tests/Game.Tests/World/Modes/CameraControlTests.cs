/*
 * Sends pointer and wheel messages to a running GameWorldInteractionState and checks the camera
 * and the pinches that follow. Down, Move and Up build the messages and remember where each finger
 * is and where it was pressed, so a finger has to go down before it moves or is lifted. The cursor
 * of the camera can change with the message itself, while tests that look through the camera let a
 * frame pass first.
 */
using Com.Tarvosk.Core.Frontend.StateChart;

namespace Pallmere.Game.Tests;

/// <summary>Tests the camera with the messages that fingers on the world cause.</summary>
public sealed class CameraControlTests : WorldStage
{
    private readonly List<float> _pinches = [];
    private readonly Vector2[] _fingers = new Vector2[3];
    private readonly Vector2[] _starts = new Vector2[3];

    public CameraControlTests()
    {
        var machine = new GameStateMachine { TickProvider = Ticks };
        var state = new GameWorldInteractionState
        {
            DeepLinkGuidanceService = Answers.Idle<IDeepLinkGuidanceService>(),
            NavMeshBuilderService = Answers.Idle<INavMeshBuilderService>(),
            NotificationService = Answers.Idle<INotificationService>(),
            UiService = Answers.Idle<IUiServiceWrapper>(),
            GameWorldReferenceService = References,
            InputRestrictionService = Answers.Idle<IInputRestrictionService>(),
            MessageHub = Hub,
            RayCastService = RayCasts,
            StateMachine = machine,
            TickProvider = Ticks,
        };
        machine.Initialize(StateChartFactory.Create(state.SetupStateChart));
        machine.Start();
        Hub.Subscribe<PinchEvent>(pinch => _pinches.Add(pinch.PinchScale), this);
        InputQueue.Add(new SDL.SDL_Event { tfinger = { type = SDL.SDL_EventType.SDL_EVENT_FINGER_DOWN, fingerID = (SDL.SDL_FingerID)1 } });
        InputQueue.Clear();
    }

    [Fact]
    public void The_ground_stays_under_the_finger()
    {
        Down(0, 400, 300);
        // The point of the ground seen under the finger at the start must be found again under its
        // later positions, which ties the drag to the perspective of the camera and not to a fixed
        // speed.
        var held = GroundAt(400, 300);
        foreach (var x in new[] { 430f, 480, 520 })
        {
            Move(0, x, 340);
            PassFrames(1);
            Assert.True(Vector3.Distance(held, GroundAt(x, 340)) < 0.05f);
        }
    }

    [Fact]
    public void A_finger_on_a_hill_above_the_horizon_moves_nothing()
    {
        // The wall is on the ground layer and reaches above the horizon, so a ray from there hits
        // something although the flat ground isn't under the finger.
        new SceneObject("Hill") { Layer = GroundLayer, Transform = { Position = new Vector3(0, 0, 150) } }
            .Add(new BoxCollider { Size = new Vector3(400, 200, 1) });
        Camera.CurrentCamera!.Transform.Rotation = Rotation.Euler(10, 0, 0);
        PassFrames(1);
        Down(0, 400, 200);
        Move(0, 700, 590);
        Assert.Equal(Vector3.Zero, Camera.BuildModeCursor);
        // Back below the horizon, the same finger drags again, so the ignored move hasn't ended
        // the drag.
        Move(0, 400, 210);
        Assert.NotEqual(Vector3.Zero, Camera.BuildModeCursor);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(30)]
    public void A_released_drag_glides_as_far_however_often_the_mouse_tells_of_its_move(int moves)
    {
        Down(0, 400, 300);
        Move(0, 420, 300);
        PassFrames(1);
        // No frame passes within the loop. One move of 40 pixels and 30 moves of 1.33 must give
        // the same speed, so it can't depend on the number of messages.
        for (var i = 1; i <= moves; i++)
            Move(0, 420 + 40f * i / moves, 300);
        var released = Camera.BuildModeCursor;
        Up(0);
        PassFrames(60);
        Assert.InRange(Vector3.Distance(released, Camera.BuildModeCursor), 2.5f, 3.2f);
    }

    [Fact]
    public void A_finger_drags_only_after_it_has_moved_a_tenth_of_an_inch()
    {
        Down(0, 400, 300);
        Move(0, 409, 300);
        Assert.Equal(Vector3.Zero, Camera.BuildModeCursor);
        // Ten pixels are a tenth of an inch here, so 409 is still a tap and 410 a drag.
        Move(0, 410, 300);
        Assert.NotEqual(Vector3.Zero, Camera.BuildModeCursor);
        // The drag counts from the place of the press and not from where it passed the limit, so
        // going back to 400 brings the camera back too.
        Move(0, 400, 300);
        PassFrames(1);
        Assert.True(Camera.BuildModeCursor.Length() < 0.01f);
    }

    [Fact]
    public void Two_fingers_zoom_by_the_change_of_their_distance_and_a_third_does_nothing()
    {
        Down(0, 400, 300);
        Down(1, 500, 300);
        Down(2, 10, 10);
        // The distance grows from 100 to 200 pixels, which gives 2, and later shrinks to 100
        // again, which gives 0.5. The move of the third finger between them adds no pinch.
        Move(1, 600, 300);
        Move(2, 300, 10);
        Move(1, 500, 300);
        Assert.Equal([2, 0.5f], _pinches);
    }

    [Fact]
    public void Two_fingers_on_one_pixel_dont_zoom_to_infinity()
    {
        Down(0, 400, 300);
        Down(1, 450, 300);
        // The distances are 50, 0, 25 and 50. The steps to and from 0 have no usable ratio and are
        // left out, so 50 / 25 = 2 is the one pinch.
        Move(1, 400, 300);
        Move(1, 425, 300);
        Move(1, 450, 300);
        Assert.Equal([2], _pinches);
        Assert.True(float.IsFinite(Camera.CurrentCameraDistance));
    }

    [Fact]
    public void The_finger_that_stays_after_a_pinch_drags_on_from_where_it_is()
    {
        Down(0, 300, 300);
        Down(1, 500, 300);
        Move(1, 510, 300);
        PassFrames(1);
        // The remaining finger was part of the pinch and is at 510, not at its start of 500. The
        // ground under 510 is what it has to hold from now on.
        Up(0);
        PassFrames(1);
        var before = Camera.BuildModeCursor;
        var held = GroundAt(510, 300);
        Move(1, 560, 300);
        Move(1, 570, 300);
        PassFrames(1);
        Assert.NotEqual(before, Camera.BuildModeCursor);
        Assert.True(Vector3.Distance(held, GroundAt(570, 300)) < 0.05f);
    }

    [Fact]
    public void Beyond_the_bounds_the_camera_follows_less_and_springs_back()
    {
        // The bounds end at x = 20, so the camera starts just inside them. The finger then moves
        // 600 pixels to the left, which pulls the camera far to the right.
        Camera.MoveCameraTarget(new Vector3(19, 0, 0), 0, Eases.OutQuad);
        PassFrames(1);
        Down(0, 700, 300);
        for (var x = 690; x >= 100; x -= 10)
        {
            Move(0, x, 300);
            PassFrames(1);
        }

        // The lower limit shows that the camera does leave the bounds, the upper one that the
        // stretch is limited.
        Assert.InRange(Camera.BuildModeCursor.X, 21, 20 + Camera.MaxOverStretchDistance + 0.5f);
        Up(0);
        PassFrames(80);
        Assert.Equal(20, Camera.BuildModeCursor.X, 0.01f);
    }

    [Fact]
    public void The_wheel_zooms_only_while_nothing_is_pressed()
    {
        Hub.Publish(new MouseScrollEvent(1));
        Down(0, 400, 300);
        Hub.Publish(new MouseScrollEvent(1));
        Up(0);
        Hub.Publish(new MouseScrollEvent(-1));
        // A step of the wheel changes the scale by 0.1, so -25 would give -1.5. The scale stops at
        // 0.1 instead and stays positive, and the camera ends at its greatest distance.
        Hub.Publish(new MouseScrollEvent(-25));
        Assert.Equal([1.1f, 0.9f, 0.1f], _pinches);
        Assert.Equal(Camera.MaxDistance, Camera.CurrentCameraDistance);
    }

    private Vector3 GroundAt(float x, float y)
    {
        Assert.True(RayCasts.RayCastNearestHit(new Vector2(x, y), RayCasts.TerrainLayerMask, out var hit));
        return hit.Point;
    }

    private void Down(int finger, float x, float y)
    {
        _starts[finger] = new Vector2(x, y);
        Publish(PointerEvent.EventType.Down, finger, x, y, true);
    }

    private void Move(int finger, float x, float y) => Publish(PointerEvent.EventType.Move, finger, x, y, true);

    /// <summary>
    /// A finger is lifted where it was last, so the release adds no movement of its own.
    /// </summary>
    private void Up(int finger) => Publish(PointerEvent.EventType.Up, finger, _fingers[finger].X, _fingers[finger].Y, false);

    private void Publish(PointerEvent.EventType type, int finger, float x, float y, bool isPressed)
    {
        _fingers[finger] = new Vector2(x, y);
        Hub.Publish(new PointerEvent(type, new PointerEvent.PointerData
        {
            PointerId = finger, ScreenPosition = new Vector3(x, y, 0), StartScreenPosition = new Vector3(_starts[finger], 0),
                Pressed = isPressed,
        }));
    }
}
