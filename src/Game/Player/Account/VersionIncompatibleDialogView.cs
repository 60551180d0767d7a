namespace Pallmere.Game.Player;

/// <summary>Tells the player that the server needs a newer version of the game. The dialog can't be closed.</summary>
public sealed class VersionIncompatibleDialogView : GameUiView
{
    [Install] public MobileStorePageHandler MobileStorePageHandler = null!;

    [UiRef] public LocalizedMeshText MessageText = null!;
    [UiRef] public Button RedirectToUpdateButton = null!;

    protected override void OnLoaded()
    {
        MessageText.Key = ApplicationHelper.IsWebGL() ? "ui.account.version.reload" : "ui.account.version.update";
        RedirectToUpdateButton.SceneObject.ActiveSelf = !ApplicationHelper.IsWebGL() && MobileStorePageHandler.HasStorePage;
        RedirectToUpdateButton.Clicked.Add(MobileStorePageHandler.OpenStorePage);
    }
}
