/*
 * Checks that MainThreadQueueService carries actions from other threads to the main thread and
 * runs them in a later frame. A scripted game supplies the frames; each action notes its name and
 * the number of frames since the script began.
 */
using Com.Tarvosk.Core.Frontend.MainThreadQueue;

namespace Pallmere.Shared.Tests.MainThread;

public sealed class MainThreadQueueServiceTests
{
    private readonly List<string> _calls = [];
    private int _firstFrame;

    [Fact]
    public void Work_of_other_threads_runs_on_the_main_thread_in_the_next_frame()
    {
        // Queued before Initialize, so it never runs and is absent from the calls expected below.
        Queue("dropped");
        Assert.False(MainThreadQueueService.IsOnEngineMainThread());

        Robot.Play(() => GameHost.Run("Queue", MainThreadQueueService.Initialize), Script);
        // What is queued in frame 0 runs in frame 1, and "again", queued during frame 1, runs in
        // frame 2. The action that throws doesn't keep "b" from running.
        Assert.Equal(["a1", "b1", "again2", "soon3", "late3"], _calls);

        IEnumerator Script(Robot robot)
        {
            _firstFrame = Time.Frame;
            Queue("soon", 0.09f);
            Queue("late", 0.09f);
            var isMain = true;
            var thread = new Thread(() =>
            {
                isMain = MainThreadQueueService.IsOnEngineMainThread();
                Queue("a");
                MainThreadQueueService.QueueOnMainThread(() => throw new InvalidOperationException());
                MainThreadQueueService.QueueOnMainThread(() =>
                {
                    Note("b");
                    Queue("again");
                });
            });
            thread.Start();
            // Holds the main thread until everything is queued, so the work surely belongs to
            // frame 0.
            thread.Join();
            Assert.False(isMain);
            yield return robot.Frames(5);
        }
    }

    private void Queue(string name, float delay = 0) => MainThreadQueueService.QueueOnMainThread(() => Note(name), delay);

    private void Note(string name)
    {
        Assert.True(MainThreadQueueService.IsOnEngineMainThread());
        _calls.Add($"{name}{Time.Frame - _firstFrame}");
    }
}
