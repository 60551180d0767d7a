/*
 * Compares one step of an IStateChart with one of the Stateless library, each switching a lamp
 * between off and on. The constructor sets both machines up alike: a step checks HasPower, counts
 * the exit, changes state and counts the entry. Each call ends in the other state, from which the
 * same event leads back, so the benchmarks can repeat without a reset.
 */
using BenchmarkDotNet.Attributes;
using Com.Tarvosk.Core.Frontend.StateChart;
using Stateless;

namespace Pallmere.Benchmarks;

/// <summary>What does one event cost that passes a guard, leaves a state and enters another?</summary>
[MemoryDiagnoser]
public class StateChartSteps
{
    private readonly IStateChartEvent _switch = StateChartFactory.CreateEvent("switch");
    private readonly IStateChart _chart;
    private readonly StateMachine<Lamp, Trigger> _machine = new(Lamp.Off);
    private readonly bool _hasPower = true;
    private int _calls;

    public StateChartSteps()
    {
        // Field initialisers have run by now, so _switch exists when SetupStateChart uses it.
        _chart = StateChartFactory.Create(SetupStateChart);
        _chart.Start();
        Configure(Lamp.Off, Lamp.On);
        Configure(Lamp.On, Lamp.Off);
    }

    private enum Lamp { Off, On }

    private enum Trigger { Switch }

    [Benchmark]
    public void StateChart() => _chart.Trigger(_switch);

    [Benchmark(Baseline = true)]
    public void Stateless() => _machine.Fire(Trigger.Switch);

    private void SetupStateChart(IStateChartEditor editor)
    {
        var off = editor.State("Off");
        var on = editor.State("On");
        editor.Initial().Transition().Target(off);
        Connect(off, on);
        Connect(on, off);
    }

    private void Connect(IStateChartStateEditor state, IStateChartStateEditor next)
    {
        state.Entry(Count);
        state.Event(_switch).Condition(HasPower).Target(next);
        state.Exit(Count);
    }

    private void Configure(Lamp state, Lamp next) =>
        _machine.Configure(state).OnEntry(Count).PermitIf(Trigger.Switch, next, HasPower).OnExit(Count);

    private bool HasPower() => _hasPower;

    private void Count() => _calls++;
}
