/*
 * Updates the registered agents once per tick, in the order of their registration. Registering
 * starts an agent and unregistering stops it; both may happen during a tick, because the loop
 * keeps its position in the service's state.
 */
namespace Pallmere.Game.People;

public sealed class AiAgentUpdateServiceState : IServiceData
{
    public List<AiAgent> ActiveAgents { get; } = [];

    /// <summary>The index of the agent that is updated next. It is stored because an update can remove agents.</summary>
    public int Next { get; set; }
}

/// <inheritdoc cref="IAiAgentUpdateService"/>
public sealed class AiAgentUpdateService : BaseService<AiAgentUpdateServiceState>, IAiAgentUpdateService
{
    [Install] public ITickProvider TickProvider = null!;

    public void RegisterAiAgent(AiAgent agent)
    {
        if (State.ActiveAgents.Contains(agent))
            return;
        State.ActiveAgents.Add(agent);
        agent.Start();
    }

    public void UnregisterAiAgent(AiAgent agent)
    {
        if (!IsActive || !State.ActiveAgents.Contains(agent))
            return;
        agent.Stop();
        var index = State.ActiveAgents.IndexOf(agent);
        State.ActiveAgents.RemoveAt(index);
        // For example, while the agent at index 2 is updated, Next is 3. If index 1 is removed,
        // the agent at 3 moves to 2, so Next must become 2 or that agent would miss this tick.
        if (index < State.Next)
            State.Next--;
    }

    protected override void StartService() => TickProvider.Subscribe(ManagedUpdate, SubscriptionOrigin.Zone);

    protected override void StopService()
    {
        State.ActiveAgents.Clear();
        TickProvider.Unsubscribe(ManagedUpdate);
    }

    private void ManagedUpdate(float delta)
    {
        var state = State;
        for (state.Next = 0; state.Next < state.ActiveAgents.Count;)
            state.ActiveAgents[state.Next++].Update();
    }
}
