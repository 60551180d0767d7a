/*
 * Checks tweens, sequences and eases by letting frames of a known length pass and reading what was
 * left behind. Tweens write to _value through Set, and callbacks add words to _story through Tell,
 * so a test can compare both the result and the order of events. With the usual frame of 0.25
 * seconds, four frames make one second. Filled builds the sequence that several tests share.
 */
using Pallmere.Engine.Tests.Scenes;
using Pallmere.Engine.Tweens;

namespace Pallmere.Engine.Tests.Tweens;

public sealed class TweenTests : Stage
{
    private readonly List<string> _story = [];
    private float _value;

    // This frame time divides a second exactly, so the expected values are exact.
    public TweenTests() => Time.FixedDelta = 0.25f;

    [Fact]
    public void A_value_runs_to_its_end_and_then_calls()
    {
        // Two frames make 0.5 seconds, of which 0.25 is the delay, so a quarter of the way to 8 is
        // done. The fifth frame reaches the end exactly.
        var tween = Tween.Value(0f, 8, 1, Set).With(Eases.Linear).After(0.25f).Then(() => Tell("done")).Play();
        PassFrames(2);
        Assert.Equal(2, _value);
        Assert.Equal(0.25f, tween.Progress);
        PassFrames(3);
        Assert.Equal(8, _value);
        Assert.Equal(["done"], _story);
        Assert.False(tween.IsActive);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-1)]
    public void What_takes_no_time_acts_and_calls_inside_the_call(float seconds)
    {
        // The value is set before the callback runs, and both happen before Play returns. The
        // frame afterwards must not call a second time.
        Tween.Value(0f, 8, seconds, Set).Then(() => Tell($"done at {_value}")).Play();
        Assert.Equal(["done at 8"], _story);
        PassFrames(1);
        Assert.Single(_story);
    }

    [Theory]
    [InlineData(false, 4, "")]
    [InlineData(true, 8, "done")]
    public void Killing_leaves_the_value_or_completes_it(bool complete, float expected, string story)
    {
        var owner = new object();
        Tween.Value(0f, 8, 1, Set).With(Eases.Linear).For(owner).Then(() => Tell("done")).Play();
        PassFrames(2);
        // Half a second has passed, so the value stands at 4. Completing moves it to 8 and calls
        // back, while plain killing does neither.
        Tween.KillAll(owner, complete);
        PassFrames(1);
        Assert.Equal(expected, _value);
        Assert.Equal(story, string.Join(' ', _story));
    }

    [Fact]
    public void Completing_all_tweens_of_an_owner_leaves_those_that_follow_them()
    {
        var owner = new object();
        Pulse();
        Tween.KillAll(owner, complete: true);
        Assert.Equal(["pulse", "pulse"], _story);

        // Completing the first tween calls Pulse again, which starts a new tween for the same
        // owner while KillAll is still at work. That one must be left running, hence exactly two
        // words. The limit of 10 keeps a failing run from going round for ever.
        void Pulse()
        {
            Tell("pulse");
            if (_story.Count < 10)
                Tween.Value(0f, 8, 1, Set).For(owner).Then(Pulse).Play();
        }
    }

    [Fact]
    public void A_tween_may_be_played_again_from_its_own_callback()
    {
        var rounds = 0;
        // The callback refers to the variable, which has to exist before the tween does. It is
        // filled by the time the callback runs, two frames later.
        Tween tween = null!;
        tween = Tween.Value(0f, 4, 0.5f, Set).With(Eases.Linear).Then(() =>
        {
            if (++rounds < 3)
                tween.Play();
        }).Play();
        // A round takes two frames, so the third frame is halfway through the second round, at 2.
        PassFrames(3);
        Assert.Equal((2f, 1), (_value, rounds));
        PassFrames(10);
        Assert.Equal(3, rounds);
    }

    [Fact]
    public void A_destroyed_owner_ends_its_tweens_and_a_faulty_one_ends_alone()
    {
        var owner = new SceneObject();
        owner.Transform.TweenPosition(Vector3.One, 1).Then(() => Tell("moved")).Play();
        // The exception is logged once and ends this tween alone: the next one still reaches 1.
        Tween.Value(0f, 1, 1, _ => throw new InvalidOperationException("broken")).Play();
        Tween.Value(0f, 1, 1, Set).Play();
        PassFrames(1);
        owner.DestroyNow();
        PassFrames(4);
        Assert.Empty(_story);
        Assert.Equal(["broken"], Logged);
        Assert.Equal(1, _value);
    }

    [Fact]
    public void A_sequence_runs_its_steps_in_order_even_when_a_frame_is_long()
    {
        // One frame outlasts the whole sequence of 1.75 seconds, so every step has to run within
        // it, each seeing the value that the one before left.
        Time.FixedDelta = 10;
        Filled().Play();
        PassFrames(1);
        Assert.Equal(["first at 4", "second at 2", "end"], _story);
    }

    [Fact]
    public void A_later_step_starts_from_what_the_step_before_left()
    {
        Filled().Play();
        PassFrames(2);
        // The way back begins at 0.75 seconds and reads its start then, not when the sequence was
        // built and _value was still 0. At 1.25 seconds it is halfway from 4 to 0.
        Assert.Equal(4, _value);
        PassFrames(3);
        Assert.Equal(2, _value);
    }

    [Fact]
    public void An_endless_sequence_starts_over_and_can_be_put_back()
    {
        _value = 3;
        var sway = new Sequence().Append(Tween.Value(() => _value, 7, 1, Set).With(Eases.Linear));
        sway.Loop().Play();
        // Nine frames are two rounds and a quarter. Each round runs from 3 to 7 again, so the
        // value is 4; reading the start anew would have begun at 7.
        PassFrames(9);
        Assert.Equal(4, _value);
        sway.Rewind();
        sway.Kill();
        PassFrames(1);
        Assert.Equal(3, _value);
    }

    [Fact]
    public void An_emptied_sequence_forgets_its_calls_and_can_be_filled_again()
    {
        var sequence = Filled();
        sequence.Play();
        PassFrames(1);
        // Drops the steps, their calls and the final callback alike, which is why _story stays
        // empty even after the new step has ended.
        sequence.Clear();
        sequence.Append(Tween.Value(0f, 9, 0.5f, Set)).Play();
        PassFrames(2);
        Assert.Equal(9, _value);
        Assert.Empty(_story);
    }

    [Fact]
    public void A_punch_returns_to_the_scale_it_came_from()
    {
        var subject = new SceneObject { Transform = { LocalScale = new Vector3(2) } };
        subject.Transform.PunchScale(Vector3.One, 1, swingsPerSecond: 2).Play();
        PassFrames(1);
        Assert.True(subject.Transform.LocalScale.X > 2.5f);
        PassFrames(3);
        // The comparison is exact, so that repeated punches cannot slowly change the size.
        Assert.Equal(new Vector3(2), subject.Transform.LocalScale);
    }

    [Fact]
    public void Eases_begin_at_0_and_end_at_1()
    {
        Ease[] eases = [
            Eases.Linear, Eases.InSine, Eases.OutSine, Eases.InOutSine, Eases.InQuad, Eases.OutQuad, Eases.InOutQuad, Eases.InCubic,
            Eases.OutCubic, Eases.InOutCubic, Eases.InBack, Eases.OutBack, Eases.OutElastic, Eases.OutBounce];
        // Only the ends are tested, because eases such as InBack and OutElastic leave the range
        // from 0 to 1 on their way.
        Assert.All(eases, ease =>
        {
            Assert.Equal(0, ease(0), 1e-5f);
            Assert.Equal(1, ease(1), 1e-5f);
        });
    }

    /// <summary>
    /// Creates a sequence from 0 to 4 in half a second, a wait of a quarter of a second, and a movement back to 0 in a second.
    /// </summary>
    private Sequence Filled()
    {
        // The steps end at 0.5, 0.75 and 1.75 seconds. The inserted tween takes no time and sits
        // at 1.75, where it turns the 0 just reached into 2; the call added after it comes later
        // at the same moment and so tells 2.
        var sequence = new Sequence()
            .Append(Tween.Value(0f, 4, 0.5f, Set).With(Eases.Linear))
            .Call(() => Tell($"first at {_value}"))
            .Wait(0.25f)
            .Append(Tween.Value(() => _value, 0, 1, Set).With(Eases.Linear))
            .Insert(1.75f, Tween.Value(() => _value, 2, 0, Set))
            .Call(() => Tell($"second at {_value}"));
        sequence.Then(() => Tell("end"));
        return sequence;
    }

    private void Set(float value) => _value = value;

    private void Tell(string what) => _story.Add(what);

    private static void PassFrames(int count)
    {
        for (var i = 0; i < count; i++)
            PassFrame();
    }
}
