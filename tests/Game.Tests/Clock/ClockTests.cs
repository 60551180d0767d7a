/*
 * Checks the game clock and the timed tasks. Tests move time on with Pass and then compare the
 * clock's answers, or the names that the tasks made by Note have added to _ran, whose order shows
 * the order of running.
 */
namespace Pallmere.Game.Tests;

public sealed class ClockTests : ServiceStage
{
    private static readonly DateTime ServerTime = new(2001, 2, 3, 4, 5, 6, DateTimeKind.Utc);

    private readonly List<string> _ran = [];

    [Fact]
    public void A_synchronised_clock_counts_on_from_the_servers_time_while_the_time_stamp_stays_with_the_device()
    {
        Assert.Equal(Time.UtcNow, Clock.GetDateTimeNow());
        Clock.AddTimeInSeconds(3600);
        // The server's time arrives as local time and must come back as UTC. The 3600 seconds
        // added before still count, and with the 2 that pass they make 3602. The Unix time stamp
        // takes over only the added seconds and otherwise follows the device.
        Clock.InitializeWithServerZoneTime(ServerTime.ToLocalTime());
        Pass(2);

        Assert.Equal(ServerTime.AddSeconds(3602), Clock.GetDateTimeNow());
        Assert.Equal(DateTimeKind.Utc, Clock.GetDateTimeNow().Kind);
        Assert.Equal(new DateTimeOffset(Time.UtcNow).ToUnixTimeSeconds() + 3600, Clock.GetUnixTimeStampNow());
    }

    /// <summary>
    /// Rounding down would turn -1.9 into -2.
    /// </summary>
    [Theory]
    [InlineData(1.9, 1)]
    [InlineData(-1.9, -1)]
    public void Unix_seconds_are_cut_towards_zero(double seconds, long expected) =>
        Assert.Equal(expected, Clock.GetUnixTimeFromDateTime(DateTime.UnixEpoch.AddSeconds(seconds)));

    [Fact]
    public void Due_tasks_run_once_in_the_order_of_adding_and_accurate_ones_first()
    {
        Tasks.AddTask(0.15f, Note("late"));
        // This task is due before "late" but was added after it: ordinary tasks found due together
        // run in the order of adding, not by due time.
        Tasks.AddTask(0f, Note("early"));
        Tasks.AddAccurateTask(0.15f, Note("accurate"));
        Tasks.AddTask(5f, Note("not yet"));
        Assert.Empty(_ran);

        Pass(1);
        Assert.Equal(["accurate", "late", "early"], _ran);
    }

    [Fact]
    public void A_removed_task_never_runs_and_a_handle_is_spent_by_its_removal()
    {
        var removed = Tasks.AddTask(1f, Note("removed"));
        var finished = Tasks.AddTask(1f, Note("finished"));
        Assert.True(Tasks.RemoveTask(ref removed));
        Assert.False(Tasks.RemoveTask(ref removed));
        Pass(2);

        Assert.Equal(["finished"], _ran);
        // Running a task does not clear its handle. RemoveTask clears it even though it finds
        // nothing left to remove and returns false.
        Assert.True(finished.IsValid);
        Assert.False(Tasks.RemoveTask(ref finished));
        Assert.False(finished.IsValid);
    }

    [Fact]
    public void A_task_that_throws_is_over_and_costs_no_other_its_one_run()
    {
        Tasks.AddTask(0f, Note("before"));
        // The exception must neither keep "after" from running nor bring any of the three back for
        // a second run.
        Tasks.AddTask(0f, task =>
        {
            _ran.Add("faulty");
            throw new InvalidOperationException();
        });
        Tasks.AddTask(0f, Note("after"));
        Pass(1);
        Assert.Equal(["before", "faulty", "after"], _ran);
    }

    private Action<TimedTask> Note(string name) => _ => _ran.Add(name);
}
