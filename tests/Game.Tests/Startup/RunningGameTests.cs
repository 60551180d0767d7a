/*
 * Plays the real program through the robot, with scripts that run as coroutines and wait for the
 * composition root to finish its initialization. One test records in a shared list the order in
 * which threads, coroutines, deferred messages and late updates get their turn. The other runs the
 * program twice on the same folder to see that saved data is still there.
 */
using Com.Tarvosk.Core.Frontend.MainThreadQueue;
using Pallmere.Desktop;

namespace Pallmere.Game.Tests;

/// <summary>The real program, played offscreen.</summary>
public sealed class RunningGameTests
{
    /// <summary>
    /// The test framework creates a new instance for each test, so the list starts empty.
    /// </summary>
    private readonly List<string> _calls = [];

    private record struct Harvested(int Amount) : IMessage;

    [Fact]
    public void Everything_the_game_stands_on_runs_in_its_frames()
    {
        Assert.Equal(0, Robot.Play(Program.Main, Script));
        // The whole list is compared, so a missing, repeated or reordered call fails. "Exit" is
        // recorded after the script has ended, when the program shuts down.
        Assert.Equal(["thread", "promise", "message 2", "message 1", "late update", "Exit"], _calls);

        IEnumerator Script(Robot robot)
        {
            Frame.IsDrawing = false;
            var game = LoadedScenes.FindAll<CompositionRoot>().Single();
            yield return robot.Until(() => game.IsInitializationFinished);
            var (hub, ticks) = (game.MainInstaller.MessageHub, game.MainInstaller.TickProvider);

            var slowTicks = new List<int>();
            ticks.Subscribe(_ => slowTicks.Add(Time.Frame), SubscriptionOrigin.System, TriggerType.OncePer200MsGameTime);
            yield return robot.Until(() => slowTicks.Count == 2);
            // Six frames for 200 ms of game time mean about 33 ms per frame.
            Assert.Equal(6, slowTicks[1] - slowTicks[0]);

            hub.Subscribe<Harvested>(message => _calls.Add($"message {message.Amount}"));
            hub.Subscribe<ApplicationLifecycleChangedEvent>(message => _calls.Add($"{message.AppLifecycle}"));
            ticks.Subscribe(LateUpdate, SubscriptionOrigin.System, TriggerType.OncePerLateUpdate);
            // Waiting for the worker guarantees that its action is queued before the coroutine
            // below starts. Otherwise the place of "thread" in the list would depend on the thread
            // pool.
            Task.Run(() => MainThreadQueueService.QueueOnMainThread(() => _calls.Add("thread"))).Wait();
            game.MainInstaller.CoroutineService.StartCoroutineWithPromise(Promise());
            yield return null;

            void LateUpdate(float time)
            {
                _calls.Add("late update");
                // Unsubscribing within the first call keeps the entry single, however many frames
                // follow.
                ticks.Unsubscribe(LateUpdate, TriggerType.OncePerLateUpdate);
            }

            IEnumerator Promise()
            {
                yield return null;
                _calls.Add("promise");
                // Message 1 is published first, but the expected list has message 2 before it:
                // deferred messages arrive in reverse order, and before the late update.
                hub.PublishDeferred(new Harvested(1));
                hub.PublishDeferred(new Harvested(2));
            }
        }
    }

    [Fact]
    public void Values_and_files_survive_a_restart()
    {
        // Both runs get this one folder, which is all that connects them; it may be deleted only
        // after the second.
        var folder = Directory.CreateTempSubdirectory("pallmere-");
        Play(services =>
        {
            services.LocalPersistenceService.SetInt("visits", 7);
            services.FilePersistenceService.Save("diary.txt", "sunny");
        });
        Play(services =>
        {
            // The fallback is 0, so a 7 can only come from what the first run stored.
            Assert.Equal(7, services.LocalPersistenceService.GetInt("visits", 0));
            Assert.Equal("sunny", services.FilePersistenceService.Read("diary.txt"));
        });
        folder.Delete(recursive: true);

        void Play(Action<MainInstaller> play) => Robot.Play(Program.Main, robot => Script(robot, play), folder.FullName);

        static IEnumerator Script(Robot robot, Action<MainInstaller> play)
        {
            Frame.IsDrawing = false;
            var game = LoadedScenes.FindAll<CompositionRoot>().Single();
            yield return robot.Until(() => game.IsInitializationFinished);
            game.MainInstaller.LocalPersistenceService.Initialize("");
            play(game.MainInstaller);
        }
    }
}
