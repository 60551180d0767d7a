namespace Pallmere.Game.Simulation;

/// <summary>Collects the player's executed actions and cuts them into batches: for the server, or offline for the save.</summary>
public interface IZoneActionQueueService : IBaseService
{
    /// <summary>Only from now on are actions collected.</summary>
    void StartUpdating();

    void StopUpdating();

    bool HasQueuedZoneActionBatch();

    bool HasQueuedZoneActionsOrBatch();

    /// <summary>The oldest batch. It stays in the queue.</summary>
    ZoneActionRequestBatch? Next();

    void Remove(ZoneActionRequestBatch actions);

    void ClearQueuedActions();

    /// <summary>Never soon after the start, a loading screen or a return to the foreground.</summary>
    bool HasNextZoneActionBatchOfflineTimeout();

    bool HasNextZoneActionBatchValidationTimeout();

    /// <summary>Does nothing without actions.</summary>
    /// <param name="notifyDelayed">Tells of the batch in the next late update.</param>
    void CreateBatchFromBuffer(ZoneActionRequestBatch.Modes mode, bool notifyDelayed = false);

    void ResetZoneActionBatchSeqIdCounter();
}
