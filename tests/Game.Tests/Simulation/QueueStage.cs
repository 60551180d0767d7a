/*
 * Builds a network service and an action queue on the hub, clock and ticks that the base
 * constructor has already started. Derived tests feed the queue by publishing events and move its
 * time on with Pass. No login configuration is set until a test calls GoOnline.
 */
namespace Pallmere.Game.Tests;

/// <summary>The base class of tests with a queue that collects actions offline.</summary>
public abstract class QueueStage : ServiceStage
{
    protected QueueStage()
    {
        Network = new NetworkInfoService { MessageHub = Hub, TimeProvider = Clock };
        Network.Start();
        Queue = new ZoneActionQueueService
        {
            MessageHub = Hub, TimeProvider = Clock, TickProvider = Ticks,
            Config = new NetworkConfig
            {
                ZoneActionBatchAggregateSeconds = 1, OfflineTimeout = TimeSpan.FromSeconds(20), ZoneSimulationMaxAge = TimeSpan.FromSeconds(60),
            },
        };
        Queue.Start();
        Queue.StartUpdating();
    }

    protected NetworkInfoService Network { get; }

    protected ZoneActionQueueService Queue { get; }

    protected void GoOnline() => Network.LoginConfiguration = new LoginConfiguration { Host = "https://pallmere.example" };

    /// <summary>
    /// The action is stamped with the clock's current time, so two actions lie only as far apart as
    /// the frames passed between the calls.
    /// </summary>
    protected void Act() => Hub.Publish(new ExecutedZoneActionEvent(new ZoneTestAction { ExecutionTime = Clock.GetDateTimeNow() }));

    protected void Tell(AppLifecycle lifecycle) => Hub.Publish(new ApplicationLifecycleChangedEvent(lifecycle));
}
