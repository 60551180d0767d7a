/*
 * Checks how an Animator moves a body with one leg, from the calls to state behaviours to blends,
 * replaced clips and layers. Most clips come from Lift, which holds the leg at a fixed height, so
 * the height read after Advance tells which clips took part and with what weight. The body, its
 * leg and the story list are new for each test case, and Animate adds the animator to that body.
 */
using Pallmere.Engine.Animations;
using Pallmere.Engine.Tests.Scenes;

namespace Pallmere.Engine.Tests.Animations;

public class BodyAnimationTests : Stage
{
    private readonly List<string> _story = [];
    private readonly SceneObject _body = new();
    private readonly Transform _leg;

    /// <summary>
    /// The leg is made here because a field initializer cannot refer to _body. Its name matters:
    /// the clips address it as "Leg".
    /// </summary>
    public BodyAnimationTests() => _leg = new SceneObject("Leg", _body).Transform;

    [Theory]
    [InlineData(true, "in out in out in out")]
    [InlineData(false, "in out out")]
    public void Every_round_ends_with_an_exit_call_and_so_does_leaving(bool loops, string story)
    {
        // Activity has not been set yet and counts as 0, so Work holds from the start.
        var animator = Animate(
            new()
            {
                Name = "Work", Conditions = [new("Activity", 0)], Clip = new() { Length = 1, Loops = loops },
                Behaviours = [new Teller(_story)],
            },
            new() { Name = "Rest" });

        // The steps add up to 2.5 s. A loop ends rounds at 1 and 2 s, each giving "out in", and
        // leaving adds the last "out". Without a loop there is one end at 1 s and then the "out"
        // of leaving.
        for (var i = 0; i < 5; i++)
            animator.Advance(0.5f);
        animator.SetInteger("Activity", 1);
        // An advance of zero lets the change of state happen without playing any further.
        animator.Advance(0);

        Assert.Equal(story, string.Join(' ', _story));
    }

    [Theory]
    [InlineData("Nothing", "Work", 0)]
    [InlineData("ForceInstantChange", "Rest", 3)]
    [InlineData("forceInstantChange", "Rest", 3)]
    public void A_step_plays_out_unless_the_change_is_forced_which_also_skips_the_fade(string trigger, string state, float height)
    {
        // Work has played only 0.1 s of its 1 s clip when it is checked, so it stays unless
        // forced. A forced change shows the full height of 3, not the fraction that a fade of 1 s
        // would have reached.
        var animator = Animate(
            new() { Name = "Work", Conditions = [new("Activity", 0)], Clip = Lift(0), PlaysOut = true },
            new() { Name = "Rest", Clip = Lift(3), Fade = 1 });

        animator.SetInteger("Activity", 1);
        animator.SetTrigger(trigger);
        animator.Advance(0.1f);

        Assert.Equal((state, height), (animator.Current!.Name, _leg.LocalPosition.Y));
    }

    /// <summary>
    /// 0.1 lies halfway between the stops 0 and 0.2, giving 1; 0.6 lies halfway between 0.2 and 1,
    /// giving (2 + 6) / 2 = 4. A value beyond the last stop keeps the last clip's 6.
    /// </summary>
    [Theory]
    [InlineData(0.1f, 1)]
    [InlineData(0.6f, 4)]
    [InlineData(2, 6)]
    public void A_blend_mixes_the_two_clips_beside_its_value(float forward, float height)
    {
        var animator = Animate(new AnimatorState
        {
            Name = "Go", Clip = Lift(0), Blends = [new("Forward", (0, Lift(0)), (0.2f, Lift(2)), (1, Lift(6)))],
        });

        animator.SetFloat("Forward", forward);
        animator.Advance(5);

        Assert.Equal(height, _leg.LocalPosition.Y, 0.001);
        Assert.True(animator.HasParameter(Animator.HashOf("Forward")));
    }

    [Fact]
    public void A_paced_clip_goes_round_as_fast_as_the_body_moves()
    {
        // The leg's height equals the time within the round, so the test can read the clip's
        // position from it.
        var walk = new AnimationClip { Length = 1, Loops = true, Movement = (pose, time) => pose.Move("Leg", 0, time, 0) };
        var animator = Animate(new AnimatorState
        {
            Name = "Go", Clip = Lift(0), Blends = [new("Forward", (0, Lift(0)), (0.2f, walk)) { IsPaced = true }],
        });

        // 0.3 is past the last stop, so the walk plays alone, at 0.3 / 0.2 = 1.5 times its speed.
        // In 1.5 s that makes 2.25 rounds, which leaves the leg at 0.25.
        animator.SetFloat("Forward", 0.3f);
        animator.Advance(1.5f);

        Assert.Equal(0.25, _leg.LocalPosition.Y, 0.001);
    }

    [Fact]
    public void A_replaced_clip_fades_in_once_outlasts_changes_of_speed_and_lies_under_the_layers()
    {
        var animator = _body.Add(new Animator
        {
            States = [new() { Name = "Go", Clip = Lift(0) },
                new() { Name = "Custom", Clip = new() { Name = "slot" }, FadeEase = share => share }],
            Layers = [new() { Clip = Lift(8) }],
        });
        animator.ReplaceClip("slot", Lift(4));
        animator.CrossFade("Custom", 0.5f);
        animator.SetFloat("Forward", 1);

        // Select is lazy, so the animator advances while the assertion reads the heights. The
        // first 0.25 s are half of the fade to 4, giving 2; a second fade would show as a later
        // dip below 4.
        Assert.Equal([2, 4, 4, 4, 4], Enumerable.Range(0, 5).Select(_ => HeightAfter(0.25f)));
        // Index 1 reaches the only entry of Layers. At half weight it pulls the leg from 4 halfway
        // to 8.
        animator.SetLayerWeight(1, 0.5f);
        Assert.Equal(6, HeightAfter(0.25f));

        float HeightAfter(float seconds)
        {
            animator.Advance(seconds);
            return _leg.LocalPosition.Y;
        }
    }

    /// <summary>
    /// The body has no part called "Tail", so these clips also have to get by with a missing part.
    /// </summary>
    private static AnimationClip Lift(float height) =>
        new() { Length = 1, Loops = true, Movement = (pose, _) => pose.Move("Leg", 0, height, 0).Turn("Tail", 10) };

    private Animator Animate(params AnimatorState[] states) => _body.Add(new Animator { States = states });

    private sealed class Teller(List<string> story) : StateBehaviour
    {
        public override void OnStateEnter(Animator animator) => story.Add("in");

        public override void OnStateExit(Animator animator) => story.Add("out");
    }
}
