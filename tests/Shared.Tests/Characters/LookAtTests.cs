/*
 * Checks how a head turns towards a target given as an offset, within its limits, its weight and
 * its damping. The head hangs below a body, so the tests read its local rotation to see the turn
 * relative to that body.
 */
using Pallmere.Shared.Characters;

namespace Pallmere.Shared.Tests.Characters;

public sealed class LookAtTests : IDisposable
{
    private readonly SceneObject _body = new("Body");
    private readonly LimitedLookAtConstraint _head;

    public LookAtTests() => _head = new SceneObject("Head", _body).Add(new LimitedLookAtConstraint { HasTarget = true });

    public void Dispose() => _body.DestroyNow();

    /// <summary>
    /// The limit is the whole range, half to each side, and is applied before the weight: 90
    /// degrees under a limit of 90 becomes 45, and a weight of 0.5 makes that 22.5.
    /// </summary>
    [Theory]
    [InlineData(90, 1, 90, 45)]
    [InlineData(30, 1, 90, 30)]
    [InlineData(90, 0.5f, 90, 22.5f)]
    [InlineData(120, 1, 360, 120)]
    public void A_head_turns_as_far_as_its_neck_allows(float targetAngle, float weight, float limit, float turned)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(targetAngle));
        _head.TargetOffset = new Vector3(sin, 0, cos) * 5;
        _head.Weight = weight;
        _head.XAngleLimit = limit;
        _head.YAngleLimit = limit;
        _head.UpdateConstraintAtRuntime(0.1f);
        Assert.Equal(turned, _head.Transform.LocalEulerAngles.Y, 0.1f);
    }

    [Fact]
    public void Limits_turn_with_the_body()
    {
        _body.Transform.LocalRotation = Rotation.Euler(0, 90, 0);
        // The offset counts in world space. The body faces along X after its turn, so this target
        // lies straight ahead and the head must stay still.
        _head.TargetOffset = new Vector3(5, 0, 0);
        _head.UpdateConstraintAtRuntime(0.1f);
        Assert.InRange(Rotation.Angle(Quaternion.Identity, _head.Transform.LocalRotation), 0, 0.1f);
    }

    [Fact]
    public void A_damped_head_comes_nearer_each_frame_and_never_too_far()
    {
        _head.TargetOffset = new Vector3(5, 0, 5);
        _head.Damping = 0.3f;
        // Slightly below zero, so that a first frame without any turn passes too.
        var last = -0.01f;
        for (var i = 0; i < 60; i++)
        {
            // The animation sets the rotation of the head in every frame.
            _head.Transform.LocalRotation = Quaternion.Identity;
            // The rotation was just reset, so the constraint must remember its own progress
            // between frames for the angle to grow towards 45.
            _head.UpdateConstraintAtRuntime(1f / 30);
            var angle = Rotation.Angle(Quaternion.Identity, _head.Transform.LocalRotation);
            Assert.InRange(angle, last - 0.01f, 45.01f);
            last = angle;
        }

        Assert.Equal(45, last, 0.5f);
    }
}
