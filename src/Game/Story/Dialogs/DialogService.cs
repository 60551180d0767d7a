namespace Pallmere.Game.Story;

/// <summary>Knows the dialogs of the story that are waiting to be shown.</summary>
public interface IDialogService : IBaseService
{
    /// <summary>The screen that the dialogs in tutorials open.</summary>
    UiViewType DialogViewType { get; }

    /// <summary>Returns whether there is a dialog that can be shown on the current stage.</summary>
    bool HasPendingDialog();

    void RemoveDialogFromScheduled(EntityId dialog);
}

/// <inheritdoc cref="IDialogService"/>
public sealed class DialogService : BaseService, IDialogService
{
    [Install] private IInfoService _infoService = null!;
    [Install] private IMessageHubService _messageHub = null!;

    public required UiViewType DialogViewType { get; init; }

    public bool HasPendingDialog() => _infoService.Player.Dialog.TryGetDialogOn(_infoService.Player.Stage.CurrentStage, out _);

    public void RemoveDialogFromScheduled(EntityId dialog) => _messageHub.Publish(new ZoneRemoveDialogAction { Id = dialog });
}
