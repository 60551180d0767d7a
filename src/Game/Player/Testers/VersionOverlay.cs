namespace Pallmere.Game.Player;

/// <summary>Shows the version in a corner, so that it is visible in testers' screenshots.</summary>
public sealed class VersionOverlay : GameUiView
{
    [UiRef] public Label VersionText = null!;

    protected override void OnLoaded() => VersionText.Text = ApplicationHelper.Version;
}
