namespace Pallmere.Game.Ui;

/// <summary>Shows developers everything that is known about the error.</summary>
public sealed class ErrorScreenView : AbstractErrorScreenView
{
    [UiRef] public Label DescriptionText = null!;
    [UiRef] public Label StacktraceText = null!;
    [UiRef] public Button ContinueGameButton = null!;

    public override void SetInitialData(IUiData? data)
    {
        var error = (ErrorScreenViewData)data!;
        DescriptionText.Text =
            $"Source: {error.ErrorSource} - PlayerId: {error.PlayerId} - Server: {error.ConnectedServer}\n{error.TimeStamp} - {error.Message}\n";
        StacktraceText.Text = error.Stacktrace ?? "";
    }

    protected override void OnLoaded()
    {
        base.OnLoaded();
        ContinueGameButton.Clicked.Add(ContinueButtonPressed);
        ContinueGameButton.SceneObject.ActiveSelf = false;
    }

    private void ContinueButtonPressed()
    {
        CloseView();
        MessageHub.Publish(new ContinueButtonOnErrorScreenPressedEvent());
    }
}
