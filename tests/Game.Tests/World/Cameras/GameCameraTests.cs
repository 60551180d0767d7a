/*
 * Checks how the game camera zooms, moves, stays in its bounds and switches between modes. Tests
 * call the camera directly or publish messages to it, then let frames pass until the picture has
 * followed. CurrentCameraDistance and BuildModeCursor hold what the camera aims at, while
 * Camera.Camera is the eye that draws and catches up in a frame. The camera starts at a distance
 * of 30, and the bounds end at x 20, which many of the expected numbers rest on.
 */
namespace Pallmere.Game.Tests;

public sealed class GameCameraTests : WorldStage
{
    [Theory]
    [InlineData(2, 20)]
    [InlineData(1.25f, 24)]
    [InlineData(0.1f, 50)]
    public void A_pinch_zooms_within_the_limits_and_is_remembered(float scale, float distance)
    {
        // The distance is divided by the scale and kept between 20 and 50: 30 / 1.25 = 24, 30 / 2
        // = 15 becomes 20, and 30 / 0.1 = 300 becomes 50.
        Hub.Publish(new PinchEvent(default, scale));
        Assert.Equal((distance, distance), (Camera.CurrentCameraDistance, Camera.UserZoomDistance));
        PassFrames(1);
        Assert.Equal(distance, Vector3.Distance(Camera.Camera.Transform.Position, Camera.BuildModeCursor), 0.01f);
    }

    [Fact]
    public void A_lowered_limit_comes_closer_at_once_but_the_old_wish_returns_with_the_next_camera()
    {
        Camera.OverwriteMaxCameraDistance(40);
        Assert.Equal(30, Camera.CurrentCameraDistance);
        // A limit of 40 changes nothing at a distance of 30. One of 12 applies at once, even
        // though a pinch can't come closer than 20.
        Camera.OverwriteMaxCameraDistance(12);
        Assert.Equal(12, Camera.CurrentCameraDistance);
        Camera.ActivateMoveModeCamera();
        Assert.Equal(30, Camera.CurrentCameraDistance);
    }

    [Fact]
    public void Moves_call_back_at_their_end_and_never_when_another_takes_over()
    {
        var calls = 0;
        Camera.OnCameraMovementComplete = () => calls++;
        // A move of no duration ends within the call, so its callback has already run.
        Camera.MoveCameraTarget(new Vector3(5, 0, 0), 0, Eases.OutQuad);
        Assert.Equal(1, calls);
        Camera.MoveCameraTarget(Vector3.Zero, 1, Eases.Linear);
        PassFrames(3);
        Assert.True(Camera.IsCurrentlyMovingToTarget());
        // Replaces the move that is still under way. Its callback is lost, so the count ends at 2
        // and not at 3.
        Camera.MoveCameraTarget(new Vector3(1, 0, 0), 0.5f, Eases.Linear);
        PassFrames(10);
        Assert.Equal((2, new Vector3(1, 0, 0)), (calls, Camera.BuildModeCursor));
    }

    [Fact]
    public void A_key_that_was_held_before_the_camera_came_leaves_it_alone_when_it_is_let_go()
    {
        var keys = new SceneObject("Keys").Add(new CameraKeys { GameCamera = Camera });
        // A release without a press before it must not push the camera the opposite way.
        Press(InputKind.KeyUp);
        Assert.Equal(Vector3.Zero, Camera.KeyboardCameraVelocity);
        Press(InputKind.KeyDown);
        Assert.NotEqual(Vector3.Zero, Camera.KeyboardCameraVelocity);

        void Press(InputKind kind)
        {
            InputQueue.Add(new InputEvent { Kind = kind, Key = KeyCode.Right });
            // Updates the keys directly, so no frame passes and the camera itself stays where it
            // is.
            keys.Update();
            InputQueue.Clear();
        }
    }

    [Fact]
    public void Keys_that_push_the_camera_end_its_look_over_a_roof()
    {
        Camera.LookOverRoofs(true);
        PassFrames(20);
        Assert.Equal(62, Camera.BuildModeCamera.Body!.LeastPitch);
        // The least pitch of 62 is given up once the keyboard moves the camera.
        Camera.StartKeyboardCameraUpdates();
        Camera.KeyboardCameraVelocity = Vector3.UnitX;
        PassFrames(20);
        Assert.Equal(0, Camera.BuildModeCamera.Body!.LeastPitch);
    }

    [Fact]
    public void A_stage_switch_of_cameras_is_told_once()
    {
        var switches = 0;
        Hub.Subscribe<CameraSwitchedEvent>(_ => switches++, this);
        // Build mode is already active, so no switch is announced.
        Hub.Publish(new SwitchCameraEvent(GameCamera.CameraMode.BuildMode));
        Assert.Equal(0, switches);
        Hub.Publish(new SwitchCameraEvent(GameCamera.CameraMode.MoveMode));
        Assert.Equal((1, Camera.MoveModeCamera), (switches, Camera.CurrentCamera));

        // Goes beyond the bounds in move mode. Back in the default camera the cursor stands at 20
        // without a frame having passed.
        Camera.MoveCameraTarget(new Vector3(30, 0, 5), 0, Eases.OutQuad);
        Hub.Publish(new SwitchToDefaultCameraEvent());
        Assert.Equal((2, Camera.BuildModeCamera), (switches, Camera.CurrentCamera));
        Assert.Equal(20, Camera.BuildModeCursor.X, 0.01f);
    }

    [Theory]
    // Movement inside the bounds or back into them isn't weakened.
    [InlineData(10, 1, 0, 10)]
    [InlineData(23, -1, 0, 23)]
    // Halfway to the limit a quarter of the movement is lost, and at the limit all of it.
    [InlineData(23, 1, 0, 22.75f)]
    [InlineData(26, 1, 0, 25)]
    [InlineData(40, 1, 0, 39)]
    public void Pushing_out_of_the_bounds_loses_its_force(float x, float moveX, float moveZ, float expected)
    {
        // The first argument already contains the movement, and the lost part is taken off it: 23
        // - 0.25 = 22.75. At 26 the whole movement of 1 is lost, which leaves 25, and at 40 no
        // more than that is taken.
        var damped = Camera.ApplyBoundaryMovementDampening(new Vector3(x, 0, 0), new Vector3(moveX, 0, moveZ));
        Assert.Equal(expected, damped.X, 0.01f);
    }

    [Fact]
    public void A_released_drag_glides_out_and_the_bounds_pull_back()
    {
        Camera.StartUpdateCameraInertia();
        Camera.StartMoveCameraBackIntoBounds();
        Camera.SetCameraInertia(new Vector3(1, 0, 0));
        PassFrames(5);
        var early = Camera.BuildModeCursor.X;
        Assert.InRange(early, 0.5f, 2.5f);
        PassFrames(60);
        var rest = Camera.BuildModeCursor;
        Assert.True(rest.X > early);
        PassFrames(5);
        // Compared exactly: the glide has to come to a full stop and not just become slow.
        Assert.Equal(rest, Camera.BuildModeCursor);

        Camera.MoveCameraTarget(new Vector3(25, 0, 0), 0, Eases.OutQuad);
        PassFrames(1);
        // After one frame the cursor is on its way back from 25, so the bounds pull gradually and
        // don't snap.
        Assert.InRange(Camera.BuildModeCursor.X, 20.5f, 24.5f);
        PassFrames(20);
        Assert.Equal(20, Camera.BuildModeCursor.X, 0.01f);
    }

    [Fact]
    public void A_stage_bounds_the_camera()
    {
        Camera.SetCameraBounds(StageInfo.Stage);
        // The corners are compared in this order, around the area and not row by row.
        Assert.Equal([new(10, 0, 20), new(10, 0, 50), new(30, 0, 50), new(30, 0, 20)], Camera.CameraBounds.Bounds);
    }

    [Theory]
    [InlineData(0, 1, 0.5f, 0.5f, false)]
    [InlineData(25, 0, 0.7f, 0.5f, true)]
    [InlineData(-25, 60, 0.3f, 0.7f, true)]
    [InlineData(0, -90, 0.5f, 0.7f, true)] // Behind the eye, where up and down change places.
    public void A_place_is_brought_near_the_middle_only_when_it_is_not_there(float x, float z, float seenX, float seenY, bool moves)
    {
        var place = new Vector3(x, 0, z);
        Camera.AlignInScreenCenter(place);
        Assert.Equal(moves, Camera.IsCurrentlyMovingToTarget());
        PassFrames(10);
        var seen = Camera.Camera.ToScreen(place);
        // The window has 800 x 600 pixels, and the position is a share of it, rounded to tenths. A
        // place outside the middle is brought to 0.3 or 0.7 on an axis and not to 0.5, so the
        // camera moves no further than it must.
        Assert.Equal((seenX, seenY), (MathF.Round(seen.X / 800, 1), MathF.Round(seen.Y / 600, 1)));
    }

    [Fact]
    public void The_worlds_picture_follows_the_window()
    {
        Window.Size = new Vector2(1000, 500);
        PassFrames(1);
        Assert.Equal((1000, 500), Pictures.ViewportSize);
    }

    [Fact]
    public void A_shake_ends_by_itself()
    {
        Camera.Shake(300, 1);
        PassFrames(1);
        var still = Camera.CurrentCamera!.Transform.Position;
        // The shake moves the eye, while the current camera keeps its place. That place is what
        // the eye must return to.
        Assert.NotEqual(still, Camera.Camera.Transform.Position);
        PassFrames(4);
        Assert.Equal(still, Camera.Camera.Transform.Position);
    }

    [Theory]
    [InlineData(0.1f, 1.7f)]
    [InlineData(100, 0.5f)]
    public void An_element_in_the_world_grows_as_the_camera_pulls_back(float pinch, float scale)
    {
        var sign = new SceneObject("Sign").Add(
            new ScaleWithZoom { WorldReferenceService = Answers.Of<IGameWorldReferenceService>(("GameCamera", _ => Camera)) });
        // From 30, a pinch of 0.1 ends at the farthest distance of 50 and one of 100 at the
        // nearest of 20, so the two scales belong to the ends of the zoom.
        Hub.Publish(new PinchEvent(default, pinch));
        PassFrames(2);
        Assert.Equal(scale, sign.Transform.LocalScale.X, 0.001f);
    }
}
