/*
 * Checks how the action queue closes its buffer into batches, judges their age, remembers lost
 * work and describes a batch. The tests publish actions through the hub, step frames of a tenth of
 * a second and then question the queue. None of them goes online; where a batch leaves the queue,
 * the test itself takes it out.
 */
using Modes = Pallmere.Game.Simulation.ZoneActionRequestBatch.Modes;

namespace Pallmere.Game.Tests;

public sealed class ZoneActionQueueTests : QueueStage
{
    [Fact]
    public void Actions_form_one_batch_until_a_quiet_second_or_the_background_closes_it()
    {
        Act();
        Pass(0.8);
        Act();
        Pass(0.8);
        Assert.Null(Queue.Next());
        // The second action is now 1.4 seconds old, past the quiet second, so the normal batch is
        // closed before the background event. That event finds an empty buffer and must add no
        // batch.
        Pass(0.6);
        Tell(AppLifecycle.ToBackground);
        Act();
        Tell(AppLifecycle.ToBackground);

        Assert.Equal((2, 0, Modes.NormalBatch, 0), Take());
        // The first batch is already removed here, yet the size is 1: it tells how many batches
        // were waiting when this one was made.
        Assert.Equal((1, 1, Modes.FlushedBeforeBackground, 1), Take());
        Assert.False(Queue.HasQueuedZoneActionsOrBatch());

        (int, int, Modes, int) Take()
        {
            var batch = Queue.Next()!;
            Queue.Remove(batch);
            return (batch.Actions.Count, batch.SeqId, batch.Mode, batch.BatchQueueSize);
        }
    }

    [Fact]
    public void A_player_who_never_pauses_gets_a_batch_every_ten_seconds()
    {
        var queued = Heard<ZoneActionBatchQueuedEvent>();
        // The pauses of half a second never reach the quiet second, so only the ten-second limit
        // closes batches: 50 rounds last 25 seconds, which gives two.
        for (var i = 0; i < 50; i++)
        {
            Act();
            Pass(0.5);
        }

        Assert.Equal(2, queued.Count);
    }

    [Fact]
    public void An_old_batch_is_offline_too_long_only_outside_the_grace_periods_and_too_old_for_the_server_in_any_case()
    {
        Act();
        Pass(58);
        Assert.Equal((false, false), TimeOuts());

        // Closing the loading screen starts a grace period: no offline time-out after 9 seconds,
        // but one after 11. The batch passes the server's limit of 60 seconds meanwhile, and no
        // grace period hides that.
        Hub.Publish(new LoadingScreenClosedEvent());
        Pass(9);
        Assert.Equal((false, true), TimeOuts());
        Pass(2);
        Assert.Equal((true, true), TimeOuts());

        // Returning to the foreground grants a longer grace period, which still holds after 19
        // seconds and is over after 21.
        Tell(AppLifecycle.ToForeground);
        Pass(19);
        Assert.Equal((false, true), TimeOuts());
        Pass(2);
        Assert.Equal((true, true), TimeOuts());
        Hub.Publish(new LoadingScreenOpenedEvent(LoadingCategory.ReloadZone));
        Assert.Equal((false, true), TimeOuts());

        (bool, bool) TimeOuts() => (Queue.HasNextZoneActionBatchOfflineTimeout(), Queue.HasNextZoneActionBatchValidationTimeout());
    }

    [Theory]
    [InlineData(0, false, false)]
    [InlineData(-1, false, true)]
    [InlineData(5, false, true)]
    [InlineData(0, true, true)]
    public void Work_is_lost_unless_the_servers_last_action_is_its_last(int secondsLater, bool isLostBefore, bool isLost)
    {
        if (isLostBefore)
        {
            // This earlier loss is never recovered, so a matching time for the later actions must
            // not clear it.
            Act();
            Queue.LoseQueuedActions();
        }

        Act();
        Pass(3);
        // Three seconds put the previous action into a batch, while this one is still in the
        // buffer when the queue is lost. The time to compare with is that of the buffered action.
        Act();
        var last = Clock.GetDateTimeNow();
        Queue.LoseQueuedActions();
        // A session that ends in two steps clears the queue twice.
        Queue.LoseQueuedActions();
        Queue.RecoverLoss(last.AddSeconds(secondsLater));
        // The first call reports the loss and resets it, so the second is false in every case.
        Assert.Equal((isLost, false), (Queue.TakeLoss(), Queue.TakeLoss()));
    }

    [Theory]
    [InlineData(1, "1000ms")]
    [InlineData(60, "60s")]
    [InlineData(120, "2m")]
    [InlineData(86400, "24h")]
    [InlineData(172800, "2d")]
    public void A_batch_tells_its_age_in_the_largest_unit_that_it_exceeds(int seconds, string age)
    {
        Act();
        Queue.CreateBatchFromBuffer(Modes.FlushedBeforeVideoAds);
        var batch = Queue.Next()!;
        // Setting the sent time by hand fixes the age without passing frames. A unit must be
        // exceeded, not just reached: 60 seconds stay "60s", while 120 become "2m".
        batch.SentTime = batch.CreatedTime.AddSeconds(seconds);
        Assert.Equal($"Mode=FlushedBeforeVideoAds Actions=1 SendingAttempt=0 BatchQueueSize=0 Age={age}", batch.GetContextString());
    }
}
