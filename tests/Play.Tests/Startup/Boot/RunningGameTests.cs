/*
 * Checks in which order the game's services do their work within a frame. The script subscribes to
 * ticks and messages, queues work from another thread and starts a coroutine; each adds its name
 * to _calls, which is compared with the expected order after the program has closed.
 */
using Com.Tarvosk.Core.Frontend.MainThreadQueue;

namespace Pallmere.Play.Tests;

/// <summary>Tests the real program without showing its window.</summary>
public sealed class RunningGameTests
{
    private readonly List<string> _calls = [];

    private record struct Harvested(int Amount) : IMessage;

    [Fact]
    public void Everything_the_game_stands_on_runs_in_its_frames()
    {
        Player.Play(Script);
        // The last two entries come from the lifecycle messages sent while the program closes.
        Assert.Equal(["thread", "promise", "message 2", "message 1", "late update", "ToBackground", "Exit"], _calls);

        IEnumerator Script(Player player)
        {
            var hub = player.Services.MessageHub;
            var ticks = player.Services.TickProvider;

            var slowTicks = new List<int>();
            ticks.Subscribe(_ => slowTicks.Add(Time.Frame), SubscriptionOrigin.System, TriggerType.OncePer200MsGameTime);
            yield return player.Until(() => slowTicks.Count == 2);
            // Six frames to 200 ms of game time fits a step of a thirtieth of a second.
            Assert.Equal(6, slowTicks[1] - slowTicks[0]);

            hub.Subscribe<Harvested>(message => _calls.Add($"message {message.Amount}"));
            hub.Subscribe<ApplicationLifecycleChangedEvent>(message => _calls.Add($"{message.AppLifecycle}"));
            ticks.Subscribe(LateUpdate, SubscriptionOrigin.System, TriggerType.OncePerLateUpdate);
            // Waiting for the task ensures the callback is queued before the next frame begins.
            Task.Run(() => MainThreadQueueService.QueueOnMainThread(() => _calls.Add("thread"))).Wait();
            player.Services.CoroutineService.StartCoroutineWithPromise(Promise());
            yield return null;

            void LateUpdate(float time)
            {
                _calls.Add("late update");
                ticks.Unsubscribe(LateUpdate, TriggerType.OncePerLateUpdate);
            }

            IEnumerator Promise()
            {
                yield return null;
                _calls.Add("promise");
                // Published as 1, then 2, but expected as 2, then 1: deferred messages are
                // delivered last first.
                hub.PublishDeferred(new Harvested(1));
                hub.PublishDeferred(new Harvested(2));
            }
        }
    }
}
