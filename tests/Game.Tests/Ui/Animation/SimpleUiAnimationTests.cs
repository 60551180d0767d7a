/*
 * Checks the timing, order and visibility effects of SimpleUiAnimationBase through Probe, a
 * subclass that records what the base class tells it. Probes run on the stage's Ticks, so time
 * moves only when a test ticks. Starts and ends of the probes made by New go into the shared
 * _story, while Share holds the latest position.
 */
namespace Pallmere.Game.Tests;

public sealed class SimpleUiAnimationTests : UiStage
{
    private readonly List<string> _story = [];

    [Fact]
    public void A_tree_plays_forwards_in_its_order_and_backwards_in_the_mirror()
    {
        var leaf = New("leaf", duration: 1, delay: 1);
        var tree = New("tree", duration: 2, delay: 0);
        tree.SlaveAnimations = [leaf];
        tree.Play(backwards: false);
        // The tree takes two seconds, so each tick adds a quarter. The leaf waits one second and
        // then covers its own second in two ticks. Backwards, the leaf moves first and the wait
        // comes last.
        Assert.Equal([(0, 0), (0.25f, 0), (0.5f, 0), (0.75f, 0.5f), (1, 1)], Follow());
        // Sorted, because the order in which entries of the same tick arrive is not under test.
        // The tree has no delay and so logs no start.
        Assert.Equal(["leaf ends", "leaf starts", "tree ends"], _story.Order());
        tree.Play(backwards: true);
        Assert.Equal([(1, 1), (0.75f, 0.5f), (0.5f, 0), (0.25f, 0), (0, 0)], Follow());

        // A lazy iterator: the clock advances only while the assertion enumerates it. The first
        // pair is read before any tick.
        IEnumerable<(float, float)> Follow()
        {
            yield return (tree.Share, leaf.Share);
            for (var i = 0; i < 4; i++)
            {
                Ticks.Tick(0.5f);
                yield return (tree.Share, leaf.Share);
            }
        }
    }

    [Fact]
    public void A_hidden_target_goes_at_the_end_and_comes_back_with_show()
    {
        var animation = New("door", duration: 1, delay: 0);
        // Hiding keeps the object active while it plays and switches it off at the end of its
        // second. Show must switch it on again without waiting for a tick.
        animation.Hide();
        Ticks.Tick(0.5f);
        Assert.True(animation.SceneObject.ActiveSelf);
        Ticks.Tick(0.5f);
        Assert.False(animation.SceneObject.ActiveSelf);
        animation.Show();
        Assert.True(animation.SceneObject.ActiveSelf && animation.Playing);
    }

    private Probe New(string name, float duration, float delay)
    {
        var probe = new Probe { TickProvider = Ticks, Duration = duration, Delay = delay, Story = _story };
        probe.OnAnimationFinished = () => _story.Add(name + " ends");
        new SceneObject(name, Root, new Rectangle()).Add(probe);
        return probe;
    }

    private sealed class Probe : SimpleUiAnimationBase
    {
        public required List<string> Story { get; init; }

        public float Share { get; private set; }

        /// <summary>
        /// Keeps only the last value, so a test has to read it between ticks.
        /// </summary>
        protected override void OnAnimate(float normalizedTime) => Share = normalizedTime;

        protected override void OnStartAnimate()
        {
            if (Delay > 0)
                Story.Add(SceneObject.Name + " starts");
        }
    }
}
