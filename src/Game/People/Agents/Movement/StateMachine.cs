namespace Pallmere.Game.People;

public delegate bool StateTransitionCondition();

/// <param name="Target">The index of a state.</param>
/// <param name="Condition">The condition of the transition. Without one, the transition is always possible.</param>
public readonly record struct StateTransition(int Target, StateTransitionCondition? Condition);

/// <summary>A simple state machine without nested states, updated once per frame. It begins with the state that was added first.</summary>
public sealed class StateMachine<T>(T data)
{
    private readonly List<State<T>> _states = [];
    private readonly List<List<StateTransition>> _transitions = [];
    private int _currentState = -1;

    public T Data => data;

    public void AddState(State<T> state)
    {
        if (_states.Contains(state))
        {
            Log.Error("state is already registered");
            return;
        }

        _states.Add(state);
        _transitions.Add([]);
        state.Data = Data;
    }

    /// <summary>Adds a transition. If several transitions of a state are possible, the one that was added first is used.</summary>
    public void AddTransition(State<T> state, State<T> target, StateTransitionCondition? condition = null)
    {
        var from = _states.IndexOf(state);
        var to = _states.IndexOf(target);
        if (from < 0)
            PallmereCoreLogger.Error("state is unknown");
        else if (to < 0)
            PallmereCoreLogger.Error("target state is unknown");
        else if (_transitions[from].Exists(transition => transition.Target == to))
            PallmereCoreLogger.Error("a transition between these states is already defined");
        else
            _transitions[from].Add(new StateTransition(to, condition));
    }

    public void Update()
    {
        if (_currentState < 0)
            Enter(0);
        if (_states[_currentState].Update() || FindNext() is var next && next == _currentState)
            return;
        _states[_currentState].Finished();
        Enter(next);
    }

    private int FindNext()
    {
        foreach (var (target, condition) in _transitions[_currentState])
        {
            if (condition == null || condition())
                return target;
        }

        return _currentState;
    }

    private void Enter(int state)
    {
        _currentState = state;
        _states[state].Start();
    }
}
