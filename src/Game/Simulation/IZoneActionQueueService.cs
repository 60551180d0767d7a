namespace Pallmere.Game.Simulation;

/// <summary>
/// Collects the actions that the player has executed and divides them into batches, which are sent to the server or, offline, cause a save.
/// </summary>
public interface IZoneActionQueueService : IBaseService
{
    /// <summary>Starts to collect actions. Earlier ones are ignored.</summary>
    void StartUpdating();

    void StopUpdating();

    bool HasQueuedZoneActionBatch();

    bool HasQueuedZoneActionsOrBatch();

    /// <summary>Returns the oldest batch without removing it.</summary>
    ZoneActionRequestBatch? Next();

    void Remove(ZoneActionRequestBatch actions);

    void ClearQueuedActions();

    /// <summary>Clears actions that can't be sent any more. They are lost unless only the server's answer is missing.</summary>
    void LoseQueuedActions();

    /// <summary>Checks the last loss against the farm that was loaded since.</summary>
    /// <param name="lastAction">When the last action was carried out that the server has received.</param>
    void RecoverLoss(DateTime lastAction);

    /// <summary>Returns whether actions were lost. Each loss is reported once.</summary>
    bool TakeLoss();

    /// <summary>
    /// Whether the oldest batch has waited too long. This is never true soon after the start, a loading screen or a return to the
    /// foreground.
    /// </summary>
    bool HasNextZoneActionBatchOfflineTimeout();

    bool HasNextZoneActionBatchValidationTimeout();

    /// <summary>Closes the current batch, if it contains any actions.</summary>
    /// <param name="notifyDelayed">Whether the batch is only announced in the next late update.</param>
    void CreateBatchFromBuffer(ZoneActionRequestBatch.Modes mode, bool notifyDelayed = false);

    void ResetZoneActionBatchSeqIdCounter();
}
