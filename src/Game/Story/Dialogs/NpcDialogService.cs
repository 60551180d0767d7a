/*
 * Reads from the player's state whether a dialog was shown, and records one by publishing an
 * action. The service keeps no list of its own, so WasShown changes only when the player's state
 * does.
 */
namespace Pallmere.Game.Story;

/// <summary>Remembers the dialogs that characters only speak once.</summary>
public interface INpcDialogService
{
    bool WasShown(Key dialogKey);

    void MarkAsShown(Key dialogKey);
}

/// <inheritdoc cref="INpcDialogService"/>
public sealed class NpcDialogService : BaseService, INpcDialogService
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;

    public bool WasShown(Key dialogKey) => InfoService.Player.NpcDialog.WasShown(dialogKey);

    public void MarkAsShown(Key dialogKey) =>
        MessageHub.Publish(new ZoneMarkNpcDialogAsShownAction { DialogKey = dialogKey });
}
