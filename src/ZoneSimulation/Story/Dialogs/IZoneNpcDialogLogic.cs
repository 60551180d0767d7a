/*
 * Separates asking whether a character's dialog was shown from marking it.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneNpcDialogDataProvider
{
    bool WasShown(Key dialogKey);
}

public interface IZoneNpcDialogLogic : IZoneNpcDialogDataProvider
{
    void MarkAsShown(Key dialogKey);
}
