namespace Pallmere.Game.Player;

/// <summary>The server wants a newer game. There is no way past this.</summary>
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
