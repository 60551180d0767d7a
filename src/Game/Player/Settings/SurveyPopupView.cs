namespace Pallmere.Game.Player;

/// <summary>Invites the player to a survey on the web, once.</summary>
public sealed class SurveyPopupView : GameUiView
{
    [Install] public IMainHudService MainHudService = null!;
    [Install] public UrlConfig UrlConfig = null!;

    [UiRef] public Button SurveyLinkButton = null!;

    protected override void OnLoaded() => SurveyLinkButton.Clicked.Add(OpenSurveyURL);

    // Before the card has gone: by then the HUD has asked again whether it is due.
    protected override void OnClosingView() => MainHudService.SetRetentionTestSurveySeen();

    private void OpenSurveyURL()
    {
        Browser.Open(UrlConfig.SurveyURL);
        CloseView();
    }
}
