/*
 * Keeps a table of states, each with its actions and its transitions by trigger. States and
 * transitions are added first, Finalize then enters the initial state, and ExecuteTrigger looks up
 * the transition and moves on through ChangeState. The two check methods enforce this order by
 * throwing InvalidOperationException. Dispose returns the machine to the phase of description.
 */
namespace Com.Tarvosk.Core.Frontend.FiniteStateMachine;

/// <summary>
/// A small state machine without nesting, for life cycles. Describe its transitions, seal it with its initial state, and then send it
/// triggers.
/// </summary>
public sealed class FiniteStateMachine<TState, TTrigger> : IDisposable
    where TState : notnull
    where TTrigger : notnull
{
    private readonly Dictionary<TState, StateData> _states = [];
    /// <summary>
    /// Serves only as a holder of transitions. It isn't in the table and never becomes the current
    /// state, so its default State value isn't used.
    /// </summary>
    private readonly StateData _anyState = new(default!);
    /// <summary>
    /// Null before Finalize and after Dispose.
    /// </summary>
    private StateData? _currentState;

    public event Action<TState, TTrigger>? OnStateTransitionNotPossible;

    public interface IAnyStateData
    {
        IStateData AddTransition(TState state, TTrigger trigger, Action? transitionAction = null);
    }

    public interface IStateData : IAnyStateData
    {
        TState State { get; }
        IStateData OnEntryAction(Action action);
        IStateData OnExitAction(Action action);
    }

    public bool IsFinalized { get; private set; }

    public TState CurrentState
    {
        get
        {
            CheckForNotFinalized();
            return _currentState!.State;
        }
    }

    /// <summary>Transitions that are possible in every state. They are tried before the state's own.</summary>
    public IAnyStateData AnyState
    {
        get
        {
            CheckForFinalized();
            return _anyState;
        }
    }

    public IStateData AddState(TState state)
    {
        CheckForFinalized();
        var data = new StateData(state);
        // Adding the same state twice throws an ArgumentException.
        _states.Add(state, data);
        return data;
    }

    public void Finalize(TState initialState)
    {
        CheckForFinalized();
        if (!_states.ContainsKey(initialState)) throw new ArgumentException("InitialState is not registered");
        // Set before the change, so that the entry action of the initial state can already read
        // CurrentState or send a trigger. No exit action runs, as there is no current state yet.
        IsFinalized = true;
        ChangeState(new TransitionData(initialState, null));
    }

    public void ExecuteTrigger(TTrigger trigger)
    {
        CheckForNotFinalized();
        // If both tables contain the trigger, the transition from any state wins. If neither does,
        // the state stays and the event reports the state and the trigger.
        if (_anyState.Transitions.TryGetValue(trigger, out var transition) || _currentState!.Transitions.TryGetValue(trigger, out transition))
            ChangeState(transition);
        else
            OnStateTransitionNotPossible?.Invoke(_currentState.State, trigger);
    }

    /// <summary>Removes all states, so that the machine can be described again. The transitions from any state stay.</summary>
    public void Dispose()
    {
        // The exit action of the current state isn't run. As the transitions from any state stay,
        // adding one of their triggers to AnyState again throws.
        _states.Clear();
        _currentState = null;
        IsFinalized = false;
    }

    private void ChangeState(TransitionData transition)
    {
        // The exit and transition actions still see the old state in CurrentState, the entry
        // action sees the new one. A transition from a state to itself runs all three. The target
        // must have been added with AddState, otherwise the lookup throws after the first two have
        // run.
        _currentState?.ExitAction?.Invoke();
        transition.TransitionAction?.Invoke();
        _currentState = _states[transition.TargetState];
        _currentState.EntryAction?.Invoke();
    }

    private void CheckForFinalized()
    {
        if (IsFinalized) throw new InvalidOperationException("State machine was already finalized.");
    }

    private void CheckForNotFinalized()
    {
        if (!IsFinalized) throw new InvalidOperationException("State machine is not finalized.");
    }

    private readonly record struct TransitionData(TState TargetState, Action? TransitionAction);

    private sealed class StateData(TState state) : IStateData
    {
        public TState State => state;
        public Dictionary<TTrigger, TransitionData> Transitions { get; } = [];
        public Action? EntryAction { get; private set; }
        public Action? ExitAction { get; private set; }

        public IStateData OnEntryAction(Action action)
        {
            // A second call replaces the earlier action instead of adding to it.
            EntryAction = action;
            return this;
        }

        public IStateData OnExitAction(Action action)
        {
            ExitAction = action;
            return this;
        }

        public IStateData AddTransition(TState target, TTrigger trigger, Action? transitionAction)
        {
            // A state holds one transition per trigger, and a second one for the same trigger
            // throws an ArgumentException. The target isn't checked here, so it may be added
            // later.
            Transitions.Add(trigger, new TransitionData(target, transitionAction));
            return this;
        }
    }
}
