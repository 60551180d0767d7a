namespace Pallmere.Game.Hud;

/// <summary>A screen on which flying goods can land, except while it closes.</summary>
public sealed class DropTargetUiPresenter : GameUiView
{
    [UiRef] public BrellowResourceDropTarget[] ResourceDropTargets = [];

    protected override void OnOpenedView() => Switch(true);

    protected override void OnClosingView() => Switch(false);

    private void Switch(bool isOn)
    {
        foreach (var target in ResourceDropTargets)
            target.Enabled = isOn;
    }
}
