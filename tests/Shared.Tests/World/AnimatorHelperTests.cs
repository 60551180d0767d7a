/*
 * Plays a small animator for one frame to check that SetAnimatorActivity picks the state and
 * AnimationEventTrigger hands its events on.
 */
using Pallmere.Shared.World;
using Shared.Utils;

namespace Pallmere.Shared.Tests.World;

public class AnimatorHelperTests
{
    [Fact]
    public void An_activity_is_set_from_the_start_and_its_events_are_passed_on()
    {
        var subject = new SceneObject("Sheep");
        var heard = new List<string>();
        var clip = new AnimationClip { Length = 1, Events = [new AnimationEvent(0, "chew")] };
        var animator = subject.Add(new Animator
        {
            States = [new AnimatorState { Name = "Graze", Conditions = [new("Activity", 3)], Clip = clip }, new AnimatorState { Name = "Stand" }],
        });
        subject.Add(new SetAnimatorActivity { Animator = animator, ActivityNumber = 3 });
        subject.Add<AnimationEventTrigger>().Trigger += heard.Add;
        // This single step has to set the activity number, enter Graze through its condition and
        // fire the event at time 0, so the listener must be attached before it.
        Frame.Step();
        Assert.Equal("Graze", animator.Current?.Name);
        Assert.Equal(["chew"], heard);
        subject.DestroyNow();
        Time.FixedDelta = null;
    }
}
