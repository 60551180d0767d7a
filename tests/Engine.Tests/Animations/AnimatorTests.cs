/*
 * Checks how an Animator chooses, fades, finishes and leaves its states while a test moves the
 * time on by hand. Animate puts the animator on a door and has its events, and those of its clips
 * through Ear, written to one shared list. The tests set parameters, advance, and compare the
 * door's height or the order of the entries in that list.
 */
using Pallmere.Engine.Animations;
using Pallmere.Engine.Tests.Scenes;
using Pallmere.Engine.Tweens;

namespace Pallmere.Engine.Tests.Animations;

public sealed class AnimatorTests : Stage
{
    private readonly SceneObject _door = new("Door");
    private readonly List<string> _story = [];

    private float Height => _door.Transform.LocalPosition.Y;

    [Fact]
    public void A_parameter_moves_the_object_into_the_state_that_wants_it_and_back()
    {
        // Shut has no condition, so it serves whenever Open's does not hold.
        var animator = Animate(
            new AnimatorState { Name = "Open", Conditions = [new("IsOpen", 1)], Fade = 1, FadeEase = Eases.Linear, Clip = Raised(2) },
            new AnimatorState { Name = "Shut", Fade = 1, FadeEase = Eases.Linear });
        animator.SetBool("IsOpen", true);
        // A quarter of the linear one-second fade towards height 2 gives 0.5.
        animator.Advance(0.25f);
        Assert.Equal(0.5f, Height, 1e-5f);

        // The object turns back from where it is, and so is halfway back after half of the fade.
        animator.SetBool("IsOpen", false);
        animator.Advance(0.5f);
        Assert.Equal(0.25f, Height, 1e-5f);
        animator.Advance(0.5f);
        Assert.Equal(0, Height, 1e-5f);
        Assert.Equal(["+Shut", "-Shut", "+Open", "-Open", "+Shut", "end Shut"], _story);
    }

    [Fact]
    public void A_trigger_plays_its_state_once_and_events_come_on_the_way()
    {
        var animator = Animate(
            new AnimatorState { Name = "Knock", Trigger = "Knock", Clip = new AnimationClip { Length = 1, Events = [new(0.5f, "knocked")] } },
            new AnimatorState { Name = "Rest" });
        // A state without a clip also reports the end of a round, hence the "end Rest" before the
        // knock.
        animator.Advance(0.1f);
        animator.SetTrigger("Knock");
        // Knock stands at 0.4 s, short of its event at 0.5. The next 0.7 s carry it to 1.1, past
        // both the event and the end of the clip.
        animator.Advance(0.4f);
        Assert.Equal("Knock", animator.Current!.Name);
        animator.Advance(0.7f);
        animator.Advance(0.7f);
        Assert.Equal(["+Rest", "end Rest", "-Rest", "+Knock", "knocked", "end Knock", "-Knock", "+Rest", "end Rest"], _story);
    }

    [Fact]
    public void A_loop_that_plays_out_lets_the_next_state_in_when_its_round_ends()
    {
        var animator = Animate(
            new AnimatorState { Name = "Work", Conditions = [new("Activity", 1)], Clip = new AnimationClip { Length = 1 } },
            new AnimatorState { Name = "Idle", PlaysOut = true, Clip = new AnimationClip { Length = 1, Loops = true } });
        animator.Advance(1.5f);
        // Work is wanted from 1.5 s on, in the middle of Idle's second round. At 1.9 s Idle still
        // holds because it plays out; at 2.1 s the round has ended and Work is in.
        animator.SetInteger("Activity", 1);
        animator.Advance(0.4f);
        Assert.Equal("Idle", animator.Current!.Name);
        animator.Advance(0.2f);
        Assert.Equal("Work", animator.Current!.Name);
        Assert.Equal(["+Idle", "end Idle", "end Idle", "-Idle", "+Work"], _story);
    }

    [Fact]
    public void Switched_off_it_forgets_its_parameters_and_stands_in_its_first_state_when_it_comes_back()
    {
        var animator = Animate(
            new AnimatorState { Name = "Open", Conditions = [new("IsOpen", 1)], Fade = 1 },
            new AnimatorState { Name = "Shut", Fade = 1, Clip = Raised(-3) });
        Assert.Equal(-3, Height);
        animator.SetBool("IsOpen", true);
        animator.Advance(1);
        // Open has no clip, so after the full fade the door is back at its own height of 0.
        Assert.Equal(0, Height);

        _door.ActiveSelf = false;
        _door.ActiveSelf = true;
        // No time has passed since the door came back, so the pose is there at once in spite of
        // the fade of one second.
        Assert.Equal(-3, Height);
        Assert.False(animator.GetBool(Animator.HashOf("IsOpen")));
    }

    /// <summary>
    /// A single key at time 0 holds the same height throughout the clip.
    /// </summary>
    private static AnimationClip Raised(float height) =>
        new() { Tracks = [new ClipTrack("", AnimatedValue.Y, KeyCurve.Linear((0, height)))] };

    private Animator Animate(params AnimatorState[] states)
    {
        // The ear and the handlers come before the animator is added, because adding it already
        // enters a state: one test reads the height of -3 before any Advance.
        _door.Add(new Ear { Story = _story });
        var animator = new Animator { States = states };
        animator.StateEntered += state => _story.Add("+" + state.Name);
        animator.StateLeft += state => _story.Add("-" + state.Name);
        animator.RoundEnded += state => _story.Add("end " + state.Name);
        return _door.Add(animator);
    }

    /// <summary>
    /// Writes clip events into the same list as the state changes, so that their order can be
    /// compared.
    /// </summary>
    private sealed class Ear : Component, IAnimationListener
    {
        public required List<string> Story { get; init; }

        public void OnAnimationEvent(AnimationEvent moment) => Story.Add(moment.Text);
    }
}
