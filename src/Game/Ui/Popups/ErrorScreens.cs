namespace Pallmere.Game.Ui;

/// <summary>Shows an error after which the game can't continue. The player can only restart it.</summary>
public abstract class AbstractErrorScreenView : GameUiView
{
    [Install] public ISystemPopupService SystemPopupService = null!;

    [UiRef] public Button ReloadGameButton = null!;

    protected override void OnLoaded() => ReloadGameButton.Clicked.Add(RestartApp);

    private void RestartApp()
    {
        CloseView();
        SystemPopupService.RestartAfterError();
    }
}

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

/// <summary>Shows players a single sentence about the error.</summary>
public sealed class PublicErrorScreenView : AbstractErrorScreenView
{
    public const string UsualLocaKey = "ui.GenericNotifications.errorMesage";

    [Install] public INetworkService NetworkService = null!;

    [UiRef] public Button SupportButton = null!;
    [UiRef] public LocalizedMeshText ErrorText = null!;

    public override void SetInitialData(IUiData? data)
    {
        ErrorText.Key = data is PublicErrorScreenViewData { LocaKey: { Length: > 0 } key } ? key : UsualLocaKey;
        SupportButton.SceneObject.ActiveSelf = NetworkService is { IsActive: true, PermanentlyOffline: false };
    }

    protected override void OnLoaded()
    {
        base.OnLoaded();
        SupportButton.Clicked.Add(SystemPopupService.OpenSupportPage);
    }
}

/// <summary>Lets a tester choose one of several game states.</summary>
[Spare]
public sealed class ActiveZoneSelectionView : GameUiView
{
    [UiRef] public Dropdown Dropdown = null!;
    [UiRef] public Button OkButton = null!;

    public override void SetInitialData(IUiData? data) =>
        Dropdown.SetOptions(((ActiveZoneSelectionViewData)data!).ActiveZones.Select(static zone => zone.Id));

    protected override void OnLoaded() => OkButton.Clicked.Add(PublishZoneSelectionAndClose);

    private void PublishZoneSelectionAndClose()
    {
        CloseView();
        if (Dropdown.Options.ElementAtOrDefault(Dropdown.Value) is { } zone)
            MessageHub.Publish(new ZoneIdSelectedEvent(zone));
    }
}
