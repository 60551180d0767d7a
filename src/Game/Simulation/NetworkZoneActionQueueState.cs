using System.Diagnostics;
using Com.Tarvosk.Core.Frontend.MainThreadQueue;
using static Pallmere.Game.Simulation.ZoneActionRequestBatch;

namespace Pallmere.Game.Simulation;

/// <summary>
/// Sends the batches to the server, the oldest first. Each one is repeated until the server has accepted it or it is too old.
/// </summary>
public sealed class NetworkZoneActionQueueState : GameState
{
    private static readonly TimeSpan LongestGoodbye = TimeSpan.FromSeconds(3);
    private static readonly IStateChartEvent AtOnce = StateChartFactory.CreateEvent("AtOnce");

    [Install] public IMessageHubService MessageHub = null!;
    [Install] public INetworkService NetworkService = null!;
    [Install] public IZoneActionQueueService Queue = null!;
    [Install] public INetworkConfig NetworkConfig = null!;
    [Install] public IFeatureFlagService FeatureFlagService = null!;

    private IStateChart _stateChart = null!;

    public required BackoffWaitState IncreasingErrorWaitState { get; init; }

    public override void SetupStateChart(IStateChartEditor editor)
    {
        _stateChart = editor.StateChart;
        var hasBatch = editor.Choice("HasQueuedActionsChoice");
        var isTooOld = editor.Choice("IsAnyActionToOldForValidation");
        var sending = editor.State("SendingActions");
        var answerLost = editor.Step("ActionResponseIsLost", hasBatch, LetNextBatchWait);
        var backOff = editor.State("increasingErrorWaitState");
        var waiting = editor.State("WaitingForActions");
        var tooOld = editor.State("ZoneActionValidationTimeOut");
        var refused = editor.State("ReloadGame");

        editor.Initial().Transition().Target(hasBatch);
        hasBatch.Transition().Condition(Queue.HasQueuedZoneActionBatch).Target(isTooOld);
        hasBatch.Transition().ElseCondition().Target(waiting);
        isTooOld.Transition().Condition(Queue.HasNextZoneActionBatchValidationTimeout).Target(tooOld);
        isTooOld.Transition().ElseCondition().Target(sending);

        sending.Entry(SendNextBatch);
        sending.On<ZoneActionPersistedEvent>().Target(hasBatch);
        sending.On<ZoneActionSendingConnectionFailedEvent>().Target(backOff);
        sending.On<ZoneActionSendingLogicFailedEvent>().Target(refused);
        // An unavailable server is only announced, so the batch may never get an answer of its own.
        sending.On<GameServerNotAvailableEvent>().Effect(LetNextBatchWait).Target(backOff);
        sending.TransitionDelayed(answerLost, (float)NetworkConfig.ZoneActionAbandonResponseTimeout.TotalSeconds);

        backOff.Entry(TellOfOutage);
        // A late answer may have removed the last batch meanwhile.
        backOff.Nest(IncreasingErrorWaitState.SetupStateChart);
        backOff.Transition().Target(hasBatch);
        backOff.Event(AtOnce).Target(hasBatch);

        if (FeatureFlagService.IsFeatureEnabled(GameFeatureFlags.SHOW_DEBUG_ERROR_SCREEN))
            refused.Transition().Target(waiting);
        waiting.On<ZoneActionBatchQueuedEvent>().Target(hasBatch);
        tooOld.Entry(() => MessageHub.PublishDeferred(new ZoneActionValidationTimeOutEvent()));
    }

    /// <summary>Sends the next batch now instead of after the current pause.</summary>
    public void TryAtOnce() => _stateChart.Trigger(AtOnce);

    /// <summary>
    /// Sends the remaining batches while no frames run, as before a restart or at the end of the program. It stops at the first failure.
    /// </summary>
    public void DeliverLastBatches()
    {
        Queue.CreateBatchFromBuffer(Modes.FlushedBeforeBackground);
        TryAtOnce();
        for (var waited = Stopwatch.StartNew(); Queue.Next() is { State: States.InProgress } && waited.Elapsed < LongestGoodbye;)
        {
            Thread.Sleep(2);
            MainThreadQueueService.Instance?.Update();
        }
    }

    /// <summary>The batches are kept, because the server accepts them much longer than the player should go on without it.</summary>
    private void TellOfOutage()
    {
        if (Queue.HasNextZoneActionBatchOfflineTimeout())
            MessageHub.PublishDeferred(new ZoneActionOfflineTimeOutEvent());
    }

    /// <summary>Lets the next batch be sent again. The server ignores a batch that it has received already.</summary>
    private void LetNextBatchWait() => Queue.Next()?.State = States.Waiting;

    private void SendNextBatch()
    {
        if (Queue.Next() is not { State: not States.InProgress } batch)
            return;

        if (batch.State == States.Done)
        {
            CoreLogger.Error(
                PallmereClientLoggerCategory.PallmereClient_Network,
                $"This should not happen. We are trying to send an already done action batch: {batch}");
            return;
        }

        NetworkService.SendZoneActionBatch(batch, () => OnAccepted(batch), code => OnFailed(batch, code));
        batch.State = States.InProgress;
    }

    private void OnAccepted(ZoneActionRequestBatch batch)
    {
        batch.State = States.Done;
        Queue.Remove(batch);
        MessageHub.Publish(new ZoneActionPersistedEvent());
    }

    private void OnFailed(ZoneActionRequestBatch batch, PallmereErrorCode code)
    {
        // The batch was delivered by another attempt, or removed together with its session.
        if (Queue.Next() != batch)
            return;

        batch.State = States.Waiting;
        if (code == PallmereErrorCode.ZONE_SIMULATION_ERROR)
            MessageHub.Publish(new ZoneActionSendingLogicFailedEvent());
        else
            MessageHub.Publish(new ZoneActionSendingConnectionFailedEvent());
    }
}
