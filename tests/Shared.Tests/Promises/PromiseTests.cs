/*
 * Checks when coroutines started through a promise go on, and where their errors go. Play runs a
 * scripted game in which a test starts its promise and returns a routine that waits for the
 * outcome. The helper routines note their steps with the number of frames since the start, so an
 * expected text such as "begin0 after1 end1" fixes both order and timing.
 */
namespace Pallmere.Shared.Tests.Promises;

public sealed class PromiseTests
{
    private readonly List<string> _calls = [];
    private int _firstFrame;

    /// <summary>The events of each frame, counted from the one in which the promise starts.</summary>
    public static readonly TheoryData<string, Func<PromiseTests, IEnumerator>, string> Routines = new()
    {
        { "three frames", test => test.Wait("a", 3), "a0 a3 end3" },
        { "a nested routine that ends at once", test => test.Around(test.Wait("a", 0)), "begin0 a0 a0 after1 end1" },
        { "a nested routine that waited a frame", test => test.Around(test.Wait("a", 1)), "begin0 a0 a1 after1 end1" },
        { "seconds", test => test.Around(new WaitForSeconds(0.09f)), "begin0 after3 end3" },
        { "a condition that holds", test => test.Around(new WaitWhile(() => false)), "begin0 after0 end0" },
        { "the frame's end", test => test.Around(new WaitForEndOfFrame()), "begin0 after1 end1" },
        { "an instruction", test => test.Around(new Delivery(Time.Frame + 2)), "begin0 after2 end2" },
    };

    /// <summary>
    /// A nested routine that ends at once still holds its parent until frame 1, while one that ends
    /// in frame 1 lets it go on in that same frame. A condition that is already met costs no frame.
    /// </summary>
    [Theory, MemberData(nameof(Routines), DisableDiscoveryEnumeration = true)]
    public void A_routine_goes_on_when_what_it_waits_for_is_over(string what, Func<PromiseTests, IEnumerator> routine, string calls)
    {
        Play(runner => Track(runner.StartCoroutineWithPromise(routine(this))));
        Assert.True(calls == string.Join(' ', _calls), $"{what}: {string.Join(' ', _calls)}");
    }

    [Fact]
    public void A_direct_chain_waits_after_so_many_parents()
    {
        // With a limit of 2, two empty nested routines are passed within frame 0. The third makes
        // the chain wait for frame 1, in which the remaining three links follow.
        Play(runner => Track(runner.StartCoroutineWithDirectChainPromise(Chain(), 2)));
        Assert.Equal("link0 link0 link1 link1 link1 end1", string.Join(' ', _calls));

        IEnumerator Chain()
        {
            for (var i = 0; i < 5; i++)
            {
                yield return Nothing();
                Note("link");
            }
        }
    }

    [Fact]
    public void A_parent_goes_on_after_a_nested_promise_has_failed()
    {
        Play(runner =>
        {
            var nested = runner.StartCoroutineWithPromise(Broken());
            // This callback takes the error, so nobody else has to; the parent is then free to
            // note "after" in the frame of the failure.
            nested.OnFailure(failure => Note(failure.Error));
            return Track(runner.StartCoroutineWithPromise(Around(nested)));
        });
        Assert.Equal("begin0 rotten1 after1 end1", string.Join(' ', _calls));
    }

    [Fact]
    public void A_failure_reaches_the_callbacks_also_the_late_ones()
    {
        PromiseFailureYieldInstruction? first = null, second = null;
        Play(runner =>
        {
            var promise = runner.StartCoroutineWithPromise(Broken());
            promise.OnFailure(failure => first = failure);
            // The second callback is added when the promise has already failed, and must be given
            // the same failure object as the first.
            return Until(() => promise.IsMarkedAsFinished(), () => promise.OnFailure(failure => second = failure));
        });
        Assert.Equal("rotten", first!.Error);
        Assert.IsType<InvalidOperationException>(first.OriginalException);
        Assert.Same(first, second);
    }

    [Fact]
    public void An_error_that_nobody_listens_for_goes_to_the_scheduler()
    {
        var log = new List<Exception?>();
        var written = Log.Written;
        // Log.Written is static, so it is put back in the finally block even if the play fails.
        Log.Written = (_, _, exception) => log.Add(exception);
        try
        {
            Play(runner =>
            {
                var promise = runner.StartCoroutineWithPromise(Broken());
                // Waits for the log, because a promise whose error nobody takes isn't marked as
                // finished; Track would go on waiting here.
                return Until(() => log.Count > 0, () => Assert.False(promise.IsMarkedAsFinished()));
            });
        }
        finally
        {
            Log.Written = written;
        }
        Assert.Equal("rotten", Assert.Single(log)?.Message);
    }

    private static IEnumerator Nothing()
    {
        // Makes the method an iterator that ends on its first step, without waiting a frame.
        yield break;
    }

    private static IEnumerator Broken()
    {
        // Puts the error off until the next frame, so that the tests can add their callbacks
        // before it is thrown.
        yield return null;
        throw new InvalidOperationException("rotten");
    }

    private static IEnumerator Until(Func<bool> condition, Action then)
    {
        while (!condition())
            yield return null;
        then();
    }

    private void Play(Func<CoroutineService, IEnumerator> start) =>
        Robot.Play(() => GameHost.Run("Promises", () => { }), robot => Script(robot, start));

    private IEnumerator Script(Robot robot, Func<CoroutineService, IEnumerator> start)
    {
        // Must come before start is called, since routines may note their first step at once and
        // count from this frame.
        _firstFrame = Time.Frame;
        yield return start(new SceneObject().Add<CoroutineService>());
        // Lets the game run on a little, so that a step taken too late or twice would still be
        // noted.
        yield return robot.Frames(2);
    }

    /// <summary>
    /// Looks once a frame, so "end" bears the frame in which the promise is first seen to be
    /// finished.
    /// </summary>
    private IEnumerator Track(PromiseEnumerator promise) => Until(promise.IsMarkedAsFinished, () => Note("end"));

    private IEnumerator Wait(string name, int frames)
    {
        Note(name);
        for (var i = 0; i < frames; i++)
            yield return null;
        Note(name);
    }

    /// <summary>
    /// The parent in most cases: "after" tells the frame in which it goes on once inner is over.
    /// </summary>
    private IEnumerator Around(object inner)
    {
        Note("begin");
        yield return inner;
        Note("after");
    }

    private void Note(string call) => _calls.Add($"{call}{Time.Frame - _firstFrame}");

    /// <summary>
    /// Holds an absolute frame. The table stores functions, so Time.Frame + 2 is worked out when
    /// the promise is started and not when the table is built.
    /// </summary>
    private sealed class Delivery(int frame) : PromiseCustomYieldInstruction
    {
        public override bool IsDone => Time.Frame >= frame;
    }
}
