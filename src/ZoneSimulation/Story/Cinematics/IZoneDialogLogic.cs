/*
 * Queries for waiting dialogs, extended by an interface that adds them and removes them by id.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneDialogInfo
{
    bool HasPendingDialog();
    /// <summary>
    /// Check HasPendingDialog first; ZoneDialogLogic throws when none is waiting.
    /// </summary>
    ZoneEntityDialogState GetPendingDialog();
}

public interface IZoneDialogLogic : IZoneDialogInfo
{
    void ScheduleDialog(EntityId id, ZoneDialogChapter dialog);
    void RemoveDialogFromScheduled(EntityId id);
}
