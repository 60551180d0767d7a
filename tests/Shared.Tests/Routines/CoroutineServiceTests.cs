/*
 * Runs the coroutine service inside a real game host, with a robot script advancing the frames.
 * Start is the host's start-up action: it starts the service and hands it a provider living on a
 * scene object. The scripts then use the service over several frames, and results gathered in
 * lists are checked once the host has ended.
 */
namespace Pallmere.Shared.Tests.Routines;

using Modules.Services.CoroutineProvider;

public sealed class CoroutineServiceTests
{
    private readonly CoroutineService _service = new();

    [Fact]
    public void Deferred_actions_run_in_the_next_frame_until_the_service_stops()
    {
        var frames = new List<int>();
        Play(Script);
        Assert.Equal([1], frames);

        IEnumerator Script(Robot robot)
        {
            var now = Time.Frame;
            // Records the distance in frames, so the expected 1 means neither at once nor two
            // frames later.
            _service.DeferAction(() => frames.Add(Time.Frame - now));
            yield return robot.Frames(2);

            // This action is still waiting when the service stops; had it run in the two frames
            // that follow, 100 would be in the list.
            _service.DeferAction(() => frames.Add(100));
            var routine = _service.StartCoroutine(robot.Frames(1));
            _service.Stop();
            // Stopping a routine after the service has stopped must not throw.
            _service.StopCoroutine(routine);
            yield return robot.Frames(2);
        }
    }

    [Fact]
    public void A_failed_promise_is_logged_beside_the_callers_own_callback()
    {
        using var log = new LogRecorder();
        var failures = new List<string>();
        Play(Script);
        Assert.Equal(["rotten"], failures);
        Assert.Equal([(PallmereClientLoggerCategory.PallmereClient_Unspecified, "rotten", null)], log.Lines);

        IEnumerator Script(Robot robot)
        {
            var promise = _service.StartCoroutineWithPromise(Broken());
            promise.OnFailure(failure => failures.Add(failure.Error));
            yield return robot.Until(promise.IsMarkedAsFinished);
        }
    }

    /// <summary>
    /// Waits a frame before failing, so the caller has time to attach its callback to a promise
    /// still pending.
    /// </summary>
    private static IEnumerator Broken()
    {
        yield return null;
        yield return new PromiseFailureYieldInstruction("rotten");
    }

    private void Play(Func<Robot, IEnumerator> script) => Robot.Play(() => GameHost.Run("Routines", Start), script);

    private void Start()
    {
        _service.Start();
        _service.SetCoroutineProvider(new SceneObject().Add<Com.Tarvosk.Core.Frontend.CoroutineProvider.CoroutineService>());
    }
}
