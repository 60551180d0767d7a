/*
 * Tests the timing of processes, the timers that other parts of the zone build on. Start creates a
 * process for Owner, keeps its id in _process and schedules it in seconds from the start of the
 * test. The tests then move the clock or call the process logic inside a Change, and read the
 * state or end time back. A process can be addressed by its own id or through the entity that owns
 * it, and both ways are used here.
 */
namespace Pallmere.ZoneSimulation.Tests.Farm;

public class ProcessTests : Farmstead
{
    private static readonly EntityId Owner = new(5);

    /// <summary>
    /// Set by Start, so a test has to call that before it uses this id.
    /// </summary>
    private ProcessId _process;

    private IZoneProcessLogic Processes => Zone.ProcessLogic;

    /// <summary>
    /// With a start at 10 and a length of 60, the process runs from 10 up to but not including 70.
    /// Started stays true after the end, as it only means no longer scheduled.
    /// </summary>
    [Theory]
    [InlineData(9, true, false, false)]
    [InlineData(10, false, true, false)]
    [InlineData(69, false, true, false)]
    [InlineData(70, false, false, true)]
    public void A_process_runs_from_its_start_to_just_before_its_end(int second, bool scheduled, bool running, bool finished)
    {
        Start(at: 10, seconds: 60);

        var time = At(second);
        Assert.Equal(
            (scheduled, !scheduled, running, finished),
            (Processes.IsScheduled(_process, time), Processes.IsStarted(_process, time), Processes.IsRunning(_process, time),
                Processes.IsFinished(_process, time)));
        Assert.Equal([new(_process, At(70))], World.Published<ZoneProcessScheduledEvent>());
    }

    [Fact]
    public void A_removed_process_reads_as_finished_and_its_neighbours_are_still_found()
    {
        Start(at: 0, seconds: 60);
        var other = new EntityId(6);
        var second = ProcessId.Invalid;
        Do(zone => second = zone.EntityManager.CreateProcess(other, EntityIdConstants.HomeStage));
        Assert.Equal(second, Processes.GetProcessId(other));

        Do(zone => zone.ProcessLogic.Remove(_process));

        // An unknown process id counts as finished, while asking for the process of an owner that
        // has none is refused.
        Assert.True(Processes.IsFinished(_process, Now));
        Assert.Equal(second, Processes.GetProcessId(other));
        World.Refuses(new Change(zone => zone.ProcessLogic.GetProcessId(Owner)), "Cannot find any process for: EntityId: 5");
    }

    [Fact]
    public void Skipped_time_survives_a_move_is_replaced_by_the_next_skip_and_ends_with_a_restart()
    {
        Start(at: 0, seconds: 100);
        WaitUntil(70);
        Do(zone => zone.ProcessLogic.Skip(_process));
        // The skip cuts off the 30 seconds that were left.
        Assert.Equal(At(70), Processes.GetEndTime(_process));

        Do(zone => zone.ProcessLogic.RescheduleProcess(_process, Now));
        // Moved to start at 70, it would end at 170; the 30 skipped seconds still count, which
        // gives 140.
        Assert.Equal(At(140), Processes.GetEndTime(_process));

        Do(zone => zone.ProcessLogic.Skip(_process));
        // This skip covers the 70 seconds from now to 140 and replaces the earlier 30: 70 + 100 -
        // 70 = 100. Adding both would have given 70.
        Assert.Equal(At(100), Processes.GetEndTime(_process));

        Do(zone => zone.ProcessLogic.Start(Owner, Now, TimeSpan.FromSeconds(100)));
        // Starting again clears the skipped time, so the full 100 seconds run from 70.
        Assert.Equal(At(170), Processes.GetEndTime(_process));
    }

    /// <summary>
    /// A process with a duration of 0 can be stopped at second 30 as well, and its end then moves
    /// to 30.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(100)]
    public void A_stopped_process_ends_at_once_and_only_once(int seconds)
    {
        Start(at: 0, seconds);
        WaitUntil(30);
        var stop = new Change(zone => zone.ProcessLogic.Stop(Owner, Now));

        World.Execute(stop);

        Assert.Equal(At(30), Processes.GetEndTime(_process));
        World.Refuses(stop, "Cannot stop a boost that is not running");
    }

    [Fact]
    public void A_negative_duration_is_refused()
    {
        Start(at: 0, seconds: 60);
        World.Refuses(
            new Change(zone => zone.ProcessLogic.Start(_process, Now, TimeSpan.FromSeconds(-1))),
            $"Can not schedule a process with a negative duration -00:00:01 {_process}, EntityId: 5");
    }

    private void Start(int at, int seconds) => Do(zone =>
    {
        _process = zone.EntityManager.CreateProcess(Owner, EntityIdConstants.HomeStage);
        zone.ProcessLogic.Start(_process, At(at), TimeSpan.FromSeconds(seconds));
    });
}
