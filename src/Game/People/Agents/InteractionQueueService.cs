/*
 * Hands requested interactions to the player's character or to a companion. A request waits in
 * ActionQueue until TryStartNextInteraction, called after scheduling, completion and the start of
 * the service, finds it a free agent through FindAgentForAction. It then moves to ActiveActions,
 * and its entry there is what makes the agent count as busy. Whoever executes it has to report
 * completion, or the agent gets no further work. IsActive gates all starting, so requests made
 * before StartService are kept and begin with it.
 */
namespace Pallmere.Game.People;

public readonly record struct QueuedInteraction(Action<AbstractControlLayer> Action, Action? AbortAction, bool PlayerOnly);

public readonly record struct ActiveInteraction(Action<AbstractControlLayer> Action, Action? AbortAction, AbstractControlLayer Agent);

public sealed class InteractionQueueServiceState : IServiceData
{
    /// <summary>
    /// Says who gets the next lone interaction. It isn't consulted while several are queued, while
    /// the party is empty or disabled, or for a player-only request.
    /// </summary>
    public bool IsPlayersTurn { get; set; } = true;

    /// <summary>Whether interactions in the queue are started.</summary>
    public bool IsActive { get; set; }

    public bool IsPartyDisabled { get; set; }

    public List<QueuedInteraction> ActionQueue { get; } = [];

    /// <summary>
    /// Holds at most one entry per agent, because FindAgentForAction passes over agents that
    /// already have one.
    /// </summary>
    public List<ActiveInteraction> ActiveActions { get; } = [];

    public List<AbstractControlLayer> Party { get; } = [];
}

/// <inheritdoc cref="IInteractionQueueService"/>
public sealed class InteractionQueueService : BaseService<InteractionQueueServiceState>, IInteractionQueueService
{
    [Install] public IMessageHubService MessageHub = null!;

    public AbstractControlLayer PlayerControlLayer { get; init; } = new PlayerControlLayer();

    public void ScheduleInteraction(Action<AbstractControlLayer> execute, Action? abort = null, bool playerOnly = false)
    {
        State.ActionQueue.Add(new QueuedInteraction(execute, abort, playerOnly));
        TryStartNextInteraction();
    }

    public void RemoveInteraction(Action<AbstractControlLayer> execute)
    {
        // Delegates match by target and method, so the caller has to pass the scheduled delegate
        // or an equal one. A running match ends like a completed one, which lets the next
        // interaction start.
        if (State.IsActive && State.ActiveActions.FindIndex(active => active.Action == execute) is var running and >= 0)
            NotifyInteractionComplete(State.ActiveActions[running].Agent);
        else if (State.ActionQueue.FindIndex(queued => queued.Action == execute) is var waiting and >= 0)
            State.ActionQueue.RemoveAt(waiting);
    }

    public void NotifyInteractionComplete(AbstractControlLayer agent)
    {
        if (State.ActiveActions.FindIndex(active => active.Agent == agent) is var index and >= 0)
            State.ActiveActions.RemoveAt(index);
        TryStartNextInteraction();
    }

    public void CancelCurrentActionAndClearInteractionQueue()
    {
        // The queue is emptied first. Otherwise an abort callback that reports completion could
        // start an interaction that is about to be cancelled.
        ClearInteractionQueue();
        AbortAll(State.ActiveActions, static active => active.AbortAction);
    }

    public void ClearInteractionQueue() => AbortAll(State.ActionQueue, static queued => queued.AbortAction);

    public void RegisterAdventureNpc(AbstractControlLayer npc) => State.Party.Add(npc);

    public void UnregisterAdventureNpc(AbstractControlLayer npc) => State.Party.Remove(npc);

    public void SetPlayerCharactersActive(bool active)
    {
        Switch(PlayerControlLayer, "player");
        foreach (var member in State.Party)
            Switch(member, "partymember");

        void Switch(AbstractControlLayer character, string role)
        {
            if (character.IsAbsent)
                PallmereCoreLogger.Warning($"Trying to {(active ? "activate" : "deactivate")} {role} but transform is null");
            else
                character.SetCharacterActive(active);
        }
    }

    public void SetPartyEnabled(bool isEnabled) => State.IsPartyDisabled = !isEnabled;

    public bool HasQueuedInteractions() => State.ActiveActions.Count > 0;

    public bool IsExecutingAction(AbstractControlLayer agent) => State.ActiveActions.Exists(active => active.Agent == agent);

    public void StartExecutingActions()
    {
        State.IsActive = true;
        TryStartNextInteraction();
    }

    public void StopExecutingActions() => State.IsActive = false;

    protected override void StartService()
    {
        StartExecutingActions();
        MessageHub.Subscribe<ZoneStageSwitchedEvent>(_ => State.IsPlayersTurn = true, this);
    }

    protected override void StopService()
    {
        // Has to precede the cancellation, so that abort callbacks that complete or schedule
        // something start nothing new.
        StopExecutingActions();
        CancelCurrentActionAndClearInteractionQueue();
        MessageHub.UnsubscribeAll(this);
    }

    /// <summary>Aborts the interactions from the last to the first, because the callbacks can change the list.</summary>
    private static void AbortAll<T>(List<T> interactions, Func<T, Action?> abortOf)
    {
        foreach (var interaction in Enumerable.Reverse(interactions).ToArray())
            abortOf(interaction)?.Invoke();
        interactions.Clear();
    }

    /// <summary>Starts the next possible interaction. One that waits for a busy character doesn't hold up the others.</summary>
    private void TryStartNextInteraction()
    {
        var queue = State.ActionQueue;
        for (var i = 0; State.IsActive && i < queue.Count; i++)
        {
            var next = queue[i];
            if (FindAgentForAction(next) is not { } agent)
                continue;
            // The index steps back because the next entry moves into the freed place. Both lists
            // are updated before the call, since the action may report completion at once and
            // NotifyInteractionComplete must then find the entry.
            queue.RemoveAt(i--);
            State.ActiveActions.Add(new ActiveInteraction(next.Action, next.AbortAction, agent));
            next.Action(agent);
        }
    }

    private AbstractControlLayer? FindAgentForAction(QueuedInteraction interaction)
    {
        var player = IsExecutingAction(PlayerControlLayer) ? null : PlayerControlLayer;
        if (State.Party.Count == 0 || State.IsPartyDisabled || interaction.PlayerOnly)
            return player;
        var helper = State.Party.Find(member => !IsExecutingAction(member));
        // The interaction itself is still in the queue here, so a count above 1 means that others
        // wait too. The player's character is then preferred, and a companion steps in if it is
        // busy.
        if (State.ActionQueue.Count > 1)
            return player ?? helper;

        // Single clicks are given alternately to the player's character and to a companion.
        var isPlayersTurn = State.IsPlayersTurn;
        // On the player's turn the flag changes only if the player's character is free; otherwise
        // the interaction waits for it. On a companion's turn it changes even if no companion is
        // free, so the next lone attempt goes to the player's character.
        if (!isPlayersTurn || player != null)
            State.IsPlayersTurn = !isPlayersTurn;
        return isPlayersTurn ? player : helper;
    }
}
