namespace Pallmere.Game.Player;

/// <summary>Invites the player to a survey on the web. It is shown once.</summary>
public sealed class SurveyPopupView : GameUiView
{
    [Install] public IMainHudService MainHudService = null!;
    [Install] public UrlConfig UrlConfig = null!;

    [UiRef] public Button SurveyLinkButton = null!;

    protected override void OnLoaded() => SurveyLinkButton.Clicked.Add(OpenSurveyURL);

    // This happens before the closing animation ends, because the HUD checks again by then whether the survey should open.
    protected override void OnClosingView() => MainHudService.SetRetentionTestSurveySeen();

    private void OpenSurveyURL()
    {
        Browser.Open(UrlConfig.SurveyURL);
        CloseView();
    }
}
