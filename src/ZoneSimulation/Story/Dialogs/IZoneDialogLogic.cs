namespace Modules.ZoneSimulation.Logic;

public interface IZoneDialogInfo
{
    bool HasPendingDialog();
    ZoneEntityDialogState GetPendingDialog();

    /// <summary>
    /// Finds the next dialog that can be shown on the stage. One that begins a quest of the farm waits until the player is at home, and one
    /// that begins a quest of a new level until the player has confirmed the level.
    /// </summary>
    bool TryGetDialogOn(EntityId stage, out ZoneEntityDialogState dialog);
}

public interface IZoneDialogLogic : IZoneDialogInfo
{
    void ScheduleDialog(EntityId id, ZoneDialogChapter dialog);
    void RemoveDialogFromScheduled(EntityId id);
}
