namespace Pallmere.Game.Farm;

/// <summary>Explains the mode and offers to leave it while nothing is selected.</summary>
public sealed class MoveModeView : GameUiView
{
    [UiRef] public SceneObject Bar = null!;
    [UiRef] public Button CloseButton = null!;

    protected override void OnLoaded() => CloseButton.Clicked.Add(() => MessageHub.Publish(new ExitBuildModeEvent()));

    protected override void OnOpeningView()
    {
        Bar.ActiveSelf = true;
        MessageHub.Subscribe<MoveModeSelectionChangedEvent>(selection => Bar.ActiveSelf = !selection.HasSelection, this);
    }
}
