namespace Pallmere.Game.Server;

/// <summary>
/// Sends the requests in the queue one at a time. Each one waits until the server has received all actions that the player carried out
/// before it. If the farm may differ from the server's, it is loaded again instead.
/// </summary>
public sealed class NetworkServerRequestQueueState : GameState
{
    private const float RetrySeconds = 3;

    /// <summary>How long the server may take for an answer before the player is told that there is no connection.</summary>
    private const float SilenceSeconds = 3;

    private static readonly IStateChartEvent Answered = StateChartFactory.CreateEvent("ServerAnswered");

    [Install] public IServerRequestService ServerRequestService = null!;
    [Install] public IZoneActionQueueService ZoneActionQueueService = null!;
    [Install] public INetworkService NetworkService = null!;
    [Install] public ISystemPopupService SystemPopupService = null!;
    [Install] public IMessageHubService MessageHub = null!;

    public override void SetupStateChart(IStateChartEditor editor)
    {
        var requests = editor.State("SendingRequests");
        var reload = editor.State("ReloadingFarm");
        // After a return to the foreground, the chart begins anew.
        var start = editor.Choice("IsFarmOutdatedChoice", () => ServerRequestService.IsFarmOutdated, ifSo: reload, ifNot: requests);

        editor.Initial().Transition().Target(start);
        requests.Nest(SetupRequests);
        requests.On<FarmOutdatedEvent>().Target(reload);
        reload.Nest(SetupReload);
        reload.EventEffect<ZoneActionSendingLogicFailedEvent>(GiveUpWork);
    }

    /// <summary>
    /// Lets the player go on until the server has received all work and answers. While it is silent, the loading screen would never end.
    /// </summary>
    private void SetupReload(IStateChartEditor editor)
    {
        var deliver = editor.State("DeliverWork");
        var ask = editor.State("AskForSignOfLife");
        var silence = editor.Step("TellOfSilence", deliver, SystemPopupService.ShowOfflineIndicator);
        var load = editor.State("LoadFarm");

        editor.Initial().Transition().Target(deliver);
        deliver.Nest(SetupWaitForZoneActions);
        deliver.Transition().Target(ask);
        ask.Entry(() => NetworkService.Ping(() => editor.StateChart.TriggerWhenAtRest(Answered)));
        ask.Event(Answered).Condition(ZoneActionQueueService.HasQueuedZoneActionBatch).Target(deliver);
        ask.Event(Answered).Target(load);
        ask.TransitionDelayed(silence, SilenceSeconds);
        load.Entry(() => MessageHub.PublishDeferred(new ServerActionOutcomeUnknownEvent()));
    }

    private void SetupRequests(IStateChartEditor editor)
    {
        var waiting = editor.State("waitingForRequestState");
        var hasRequests = editor.Choice("HasRequestsChoice");
        var pending = editor.State("pendingServerRequestState");
        var waitForActions = editor.State("WaitForZoneActionQueue");
        var stillHasRequests = editor.Choice("HasRequestsAfterCleanupChoice");
        var cleanUp = editor.Step("CleanupAbortedRequests", stillHasRequests, ServerRequestService.CleanUpAbortedRequests);
        var waitToRetry = editor.State("waitToRetryState");

        editor.Initial("initial").Transition().Target(hasRequests);
        hasRequests.Transition().Condition(ServerRequestService.HasQueuedServerRequests).Target(waitForActions);
        hasRequests.Transition().ElseCondition().Target(waiting);
        waiting.On<ServerActionRequestEnqueuedEvent>().Target(waitForActions);

        waitForActions.Nest(SetupWaitForZoneActions);
        waitForActions.Transition().Target(cleanUp);
        stillHasRequests.Transition().Condition(ServerRequestService.HasQueuedServerRequests).Target(pending);
        stillHasRequests.Transition().ElseCondition().Target(waiting);

        pending.Entry(ServerRequestService.SendNextRequest);
        pending.On<ServerActionRequestSuccessEvent>().Target(hasRequests);
        pending.On<ServerActionRequestFailedEvent>().Target(hasRequests);
        pending.On<ServerActionConnectionLostEvent>().Target(waitToRetry);
        waitToRetry.TransitionDelayed(hasRequests, RetrySeconds);
    }

    private void SetupWaitForZoneActions(IStateChartEditor editor)
    {
        var hasBatches = editor.Choice("ZoneActionsQueuedChoice");
        var flush = editor.Step("ForceBatchBufferedZoneActions", hasBatches, CloseBatch);
        var wait = editor.State("WaitForZoneActionQueueToBeEmptyState");

        editor.Initial().Transition().Target(flush);
        hasBatches.Transition().Condition(ZoneActionQueueService.HasQueuedZoneActionBatch).Target(wait);
        hasBatches.Transition().ElseCondition().Target(editor.Final());
        wait.On<ZoneActionPersistedEvent>().NotCondition(ZoneActionQueueService.HasQueuedZoneActionBatch).Target(flush);
    }

    /// <summary>The server's farm has changed without the game, so work that it refuses may not fit it any more.</summary>
    private void GiveUpWork(ZoneActionSendingLogicFailedEvent refusal)
    {
        ZoneActionQueueService.LoseQueuedActions();
        MessageHub.PublishDeferred(new RestartGameAction());
    }

    private void CloseBatch() =>
        ZoneActionQueueService.CreateBatchFromBuffer(ZoneActionRequestBatch.Modes.FlushedBeforeServerRequest, notifyDelayed: true);
}
