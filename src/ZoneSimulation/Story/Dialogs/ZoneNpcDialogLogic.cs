/*
 * Stores a read mark per dialog key, which WasShown looks up.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>The characters' dialogs that the player has read.</summary>
public sealed class ZoneNpcDialogLogic(IZoneLocator locator, IZoneCompositeListWriteAccess<ZoneNpcDialogState, Key, EntityId> data)
    : ZoneLogic(locator), IZoneNpcDialogLogic
{
    /// <summary>
    /// A missing entry counts as not shown, just like one whose Read is false.
    /// </summary>
    public bool WasShown(Key dialogKey) => data.TryGet(dialogKey) is { Read: true };

    public void MarkAsShown(Key dialogKey)
    {
        var read = new ZoneNpcDialogState { DialogKey = dialogKey, Read = true };
        // An existing entry is replaced in place; a new one is added together with the current
        // stage.
        if (data.Contains(dialogKey))
            data.Set(read);
        else
            data.Add(read, CurrentStage);
    }
}
