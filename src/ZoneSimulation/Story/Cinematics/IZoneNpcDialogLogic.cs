/*
 * Remembers which character dialogs were shown, with reading kept apart from marking.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneNpcDialogDataProvider
{
    bool WasShown(ZoneTypeNames.Key dialogKey);
}

public interface IZoneNpcDialogLogic : IZoneNpcDialogDataProvider
{
    void MarkAsShown(ZoneTypeNames.Key dialogKey);
}
