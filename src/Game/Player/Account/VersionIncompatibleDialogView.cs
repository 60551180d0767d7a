namespace Pallmere.Game.Player;

/// <summary>The server wants a newer game. There is no way past this.</summary>
public sealed class VersionIncompatibleDialogView : GameUiView
{
    [UiRef] public LocalizedMeshText MessageText = null!;

    protected override void OnLoaded()
    {
        MessageText.Key = ApplicationHelper.IsWebGL() ? "ui.account.version.reload" : "ui.account.version.update";
    }
}
