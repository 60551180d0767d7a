namespace Pallmere.Game.Farm;

/// <summary>Says what to do, and offers the way out, while nothing is in hand.</summary>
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
