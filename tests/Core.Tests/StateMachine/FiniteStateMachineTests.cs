/*
 * Checks in which order FiniteStateMachine runs its callbacks, and that configuring and running
 * are separate phases. xUnit creates the class anew for each test, so the constructor supplies a
 * machine that is configured but not finalized, and an empty log. The callbacks write to this log.
 * Most tests finalize the machine, fire triggers and compare the whole log, so a missing, extra or
 * reordered callback fails.
 */
namespace Pallmere.Core.Tests.StateMachine;

public sealed class FiniteStateMachineTests
{
    private readonly FiniteStateMachine<Door, Push> _door = new();
    private readonly List<string> _log = [];

    public FiniteStateMachineTests()
    {
        _door.OnStateTransitionNotPossible += (state, trigger) => _log.Add($"{state} refuses {trigger}");
        foreach (var state in new[] { Door.Closed, Door.Open })
        {
            // The second entry action has to replace the first, as no expected log contains
            // "replaced". Open also gets transitions to itself here.
            _door.AddState(state).OnEntryAction(() => _log.Add("replaced")).OnEntryAction(() => _log.Add($"+{state}")).OnExitAction(() => _log.Add($"-{state}"))
                .AddTransition(Door.Open, Push.Soft, () => _log.Add("creaks"))
                .AddTransition(Door.Open, Push.Hard);
        }
        _door.AnyState.AddTransition(Door.Closed, Push.Hard, () => _log.Add("slams"));
    }

    private enum Door { Closed, Open, Broken }

    private enum Push { Soft, Hard, Kick }

    [Fact]
    public void A_trigger_runs_exit_transition_and_entry()
    {
        // Finalizing already enters the initial state, hence "+Closed" before any trigger. The
        // second push leads from Open to Open and still runs exit and entry.
        _door.Finalize(Door.Closed);
        _door.ExecuteTrigger(Push.Soft);
        _door.ExecuteTrigger(Push.Soft);

        Assert.Equal(["+Closed", "-Closed", "creaks", "+Open", "-Open", "creaks", "+Open"], _log);
        Assert.Equal(Door.Open, _door.CurrentState);
    }

    /// <summary>
    /// In Open, a hard push matches both the state's own transition to Open and the one from any
    /// state to Closed. Only the latter may run.
    /// </summary>
    [Fact]
    public void A_transition_from_any_state_wins()
    {
        _door.Finalize(Door.Open);
        _door.ExecuteTrigger(Push.Hard);

        Assert.Equal(["+Open", "-Open", "slams", "+Closed"], _log);
    }

    [Fact]
    public void An_impossible_trigger_is_announced()
    {
        _door.Finalize(Door.Open);
        _door.ExecuteTrigger(Push.Kick);

        Assert.Equal(["+Open", "Open refuses Kick"], _log);
    }

    [Fact]
    public void Configuring_and_running_exclude_each_other()
    {
        AssertRefused("State machine is not finalized.", () => _door.ExecuteTrigger(Push.Soft));
        AssertRefused("State machine is not finalized.", () => _ = _door.CurrentState);
        // The failed call must leave the machine open for configuration, because it is finalized
        // with Closed next.
        Assert.Equal("InitialState is not registered", Assert.Throws<ArgumentException>(() => _door.Finalize(Door.Broken)).Message);

        _door.Finalize(Door.Closed);
        AssertRefused("State machine was already finalized.", () => _door.AddState(Door.Broken));
        AssertRefused("State machine was already finalized.", () => _ = _door.AnyState);
        AssertRefused("State machine was already finalized.", () => _door.Finalize(Door.Closed));

        // Dispose ends the running phase, after which the same machine takes states and can be
        // finalized again.
        _door.Dispose();
        _door.AddState(Door.Closed);
        _door.Finalize(Door.Closed);
        Assert.Equal(Door.Closed, _door.CurrentState);
    }

    private static void AssertRefused(string message, Action action) =>
        Assert.Equal(message, Assert.Throws<InvalidOperationException>(action).Message);
}
