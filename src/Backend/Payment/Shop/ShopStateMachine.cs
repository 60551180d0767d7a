using Com.Tarvosk.Core.Frontend.FiniteStateMachine;
using S = Pallmere.Backend.Payment.ShopStates;
using T = Pallmere.Backend.Payment.ShopTriggers;

namespace Pallmere.Backend.Payment;

/// <summary>Defines which requests the shop accepts in which state. If an action fires a trigger, it is executed at once.</summary>
internal sealed class ShopStateMachine
{
    private static readonly Dictionary<S, (T Trigger, S Target)[]> Transitions = new()
    {
        [S.NotInitialized] = [(T.Initialize, S.Initializing)],
        [S.Initializing] = [(T.InitializationSuccess, S.Initialized), (T.InitializationFailed, S.NotInitialized)],
        [S.Initialized] = [(T.Connect, S.Connecting)],
        [S.Connecting] =
        [
            (T.ConnectionSuccess, S.Connected), (T.ConnectionFailed, S.Initialized), (T.RequestProducts, S.RequestingProducts),
            (T.ResolvePending, S.ResolvingPending), (T.Disconnect, S.Disconnecting),
        ],
        [S.Connected] =
            [(T.Open, S.Opening), (T.Disconnect, S.Disconnecting), (T.Disconnected, S.Disconnected), (T.InstantBuy, S.StartInstantBuy)],
        [S.Disconnecting] = [(T.Disconnected, S.Disconnected)],
        [S.Disconnected] = [(T.Connect, S.Connecting)],
        [S.RequestingProducts] =
        [
            (T.OpenSuccess, S.Opened), (T.OpenFailed, S.Connected), (T.ConnectionSuccess, S.Connected),
            (T.ResolvePending, S.ResolvingPending), (T.Disconnected, S.Disconnected), (T.Disconnect, S.Disconnecting),
        ],
        [S.ResolvingPending] =
        [
            (T.OpenSuccess, S.Opened), (T.OpenFailed, S.Connected), (T.ConnectionSuccess, S.Connected), (T.Disconnect, S.Disconnecting),
            (T.Disconnected, S.Disconnected), (T.InstantBuy, S.ContinueInstantBuy),
        ],
        [S.Opening] =
        [
            (T.OpenSuccess, S.Opened), (T.OpenFailed, S.Connected), (T.ResolvePending, S.ResolvingPending),
            (T.RequestProducts, S.RequestingProducts),
        ],
        [S.Opened] =
        [
            (T.Buy, S.Buying), (T.Close, S.Connected), (T.ResolvePending, S.ResolvingPending), (T.RequestProducts, S.RequestingProducts),
            (T.Disconnect, S.Disconnecting), (T.Disconnected, S.Disconnected), (T.BuyFailedOrCancelled, S.Opened),
        ],
        [S.Buying] = [(T.BuySuccess, S.Opened), (T.BuyFailedOrCancelled, S.Opened)],
        [S.StartInstantBuy] = [(T.ResolvePending, S.ResolvingPending)],
        [S.ContinueInstantBuy] = [(T.InstantBuySuccess, S.Connected), (T.InstantBuyFailedOrCancelled, S.Connected)],
    };

    private readonly FiniteStateMachine<S, T> _machine = new();

    public ShopStateMachine(Dictionary<S, Action> entries, Action buyFinished, Action<T> refused)
    {
        _machine.OnStateTransitionNotPossible += (_, trigger) => refused(trigger);
        foreach (var (state, transitions) in Transitions)
        {
            var data = _machine.AddState(state).OnEntryAction(() => Enter(state, entries.GetValueOrDefault(state)));
            if (state is S.Buying or S.ContinueInstantBuy)
                data.OnExitAction(buyFinished);
            foreach (var (trigger, target) in transitions)
                data.AddTransition(target, trigger);
        }

        _machine.Finalize(S.NotInitialized);
    }

    public S CurrentState => _machine.CurrentState;

    /// <summary>
    /// The current step. While products or pending purchases are being requested, this is still the step that needs them.
    /// </summary>
    public S CurrentApiState { get; private set; }

    public S PreviousApiState { get; private set; }

    public bool Takes(T trigger) => Array.Exists(Transitions[CurrentState], transition => transition.Trigger == trigger);

    public void Fire(T trigger) => _machine.ExecuteTrigger(trigger);

    private void Enter(S state, Action? action)
    {
        if (state is not (S.RequestingProducts or S.ResolvingPending))
        {
            PreviousApiState = CurrentApiState;
            CurrentApiState = state;
        }

        action?.Invoke();
    }
}
