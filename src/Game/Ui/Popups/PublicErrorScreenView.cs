namespace Pallmere.Game.Ui;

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
