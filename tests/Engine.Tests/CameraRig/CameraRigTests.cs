/*
 * Checks which virtual camera a CameraBrain follows, how it passes from one to the next and where
 * a framing body puts the view. The constructor sets up the real camera with its brain and notes
 * cuts and activations in _story. Add creates virtual cameras at a given x and priority, and after
 * PassFrame the position of the real camera shows which of them leads.
 */
using Pallmere.Engine.CameraRig;
using Pallmere.Engine.Tests.Scenes;

namespace Pallmere.Engine.Tests.CameraRig;

public sealed class CameraRigTests : Stage
{
    private readonly Camera _eye = new SceneObject("Eye").Add<Camera>();
    private readonly CameraBrain _brain;
    private readonly List<string> _story = [];

    public CameraRigTests()
    {
        // At 0.25 s a frame, four frames make up the one-second blend that a test below waits for.
        Time.FixedDelta = 0.25f;
        _brain = _eye.SceneObject.Add(new CameraBrain { Camera = _eye });
        _brain.CameraCut += camera => _story.Add("cut to " + camera.SceneObject.Name);
        _brain.CameraActivated += camera => _story.Add(camera.SceneObject.Name);
    }

    [Fact]
    public void The_highest_priority_leads_and_of_equal_ones_the_latest()
    {
        Add("A", 1, 5);
        var b = Add("B", 2, 5);
        PassFrame();
        Assert.Equal(2, _eye.Transform.Position.X);
        Add("C", 3, 1);
        // C is the newest camera but has a priority of only 1, so with B gone the lead goes to A.
        b.SceneObject.ActiveSelf = false;
        PassFrame();
        Assert.Equal(1, _eye.Transform.Position.X);
        Assert.Equal(["cut to B", "B", "cut to A", "A"], _story);
    }

    [Fact]
    public void A_blend_passes_over_softly_and_says_when_it_is_done()
    {
        Add("A", 0, 1);
        PassFrame();
        // Set only after A has taken over, so that A comes in with a cut and just the change to B
        // is blended.
        _brain.BlendSeconds = 1;
        Add("B", 8, 2);
        PassFrame();
        Assert.True(_brain.IsBlending);
        // After one of four frames the view is on its way from 0 to 8 but not yet halfway.
        Assert.InRange(_eye.Transform.Position.X, 0.1f, 3.9f);
        for (var i = 0; i < 3; i++)
            PassFrame();
        Assert.False(_brain.IsBlending);
        Assert.Equal(8, _eye.Transform.Position.X);
        // B is activated without a "cut to" entry, because it was blended in.
        Assert.Equal(["cut to A", "A", "B"], _story);
    }

    [Fact]
    public void A_framing_body_keeps_its_distance_and_looks_down_as_its_curve_says()
    {
        var target = new SceneObject("Target").Transform;
        var camera = Add("A", 0, 1);
        camera.Follow = target;
        // The curve gives the pitch in degrees for a distance. At 10 it is 30 degrees, so the
        // camera stands 10 * sin 30 = 5 above the target and 10 * cos 30 behind it. At 20 it is 90
        // degrees, which puts it 20 straight above.
        camera.Body = new FramingBody { Distance = 10, PitchOverDistance = KeyCurve.Linear((10, 30), (20, 90)) };
        target.Position = new Vector3(3, 0, 7);
        PassFrame();
        Near.Equal(new Vector3(3, 5, 7 - 10 * MathF.Cos(MathF.PI / 6)), _eye.Transform.Position);
        camera.Body.Distance = 20;
        PassFrame();
        Near.Equal(new Vector3(3, 20, 7), _eye.Transform.Position, 0.01f);
    }

    [Fact]
    public void Whoever_hears_of_a_cut_finds_the_camera_in_its_new_place()
    {
        var camera = Add("A", 0, 1);
        camera.Follow = new SceneObject("Target") { Transform = { Position = new Vector3(0, 0, 50) } }.Transform;
        camera.Body = new FramingBody { Distance = 10 };
        var heard = Vector3.Zero;
        // The position is taken inside the handler, since after the frame it would be right even
        // if the cut had been reported too early.
        _brain.CameraCut += cut => heard = cut.Transform.Position;
        PassFrame();
        // The target at z 50 less the distance of 10 gives 40.
        Near.Equal(new Vector3(0, 0, 40), heard);
    }

    private static VirtualCamera Add(string name, float x, int priority) =>
        new SceneObject(name) { Transform = { Position = new Vector3(x, 0, 0) } }.Add(new VirtualCamera { Priority = priority });
}
