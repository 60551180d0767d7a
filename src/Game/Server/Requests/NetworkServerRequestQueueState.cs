namespace Pallmere.Game.Server;

/// <summary>
/// Sends the requests in the queue one at a time. Each one waits until the server has received all actions that the player carried out
/// before it.
/// </summary>
public sealed class NetworkServerRequestQueueState : GameState
{
    private const float RetrySeconds = 3;

    [Install] public IServerRequestService ServerRequestService = null!;
    [Install] public IZoneActionQueueService ZoneActionQueueService = null!;

    public override void SetupStateChart(IStateChartEditor editor)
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

    private void CloseBatch() =>
        ZoneActionQueueService.CreateBatchFromBuffer(ZoneActionRequestBatch.Modes.FlushedBeforeServerRequest, notifyDelayed: true);
}
