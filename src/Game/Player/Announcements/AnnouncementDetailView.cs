/*
 * Shows one announcement in full with a back button and an optional link. The button handlers read
 * the current callback and announcement when clicked, so Init can be called again for another
 * announcement.
 */
namespace Pallmere.Game.Player;

public sealed class AnnouncementDetailView : AnnouncementView
{
    [UiRef] public Button BackButton = null!;
    [UiRef] public Button UrlButton = null!;
    [UiRef] public Label UrlButtonText = null!;
    [UiRef] public ScrollView Scroll = null!;

    private Action? _onCloseClicked;

    public void Init(AnnouncementVO announcementVO, Action onCloseClicked)
    {
        _onCloseClicked = onCloseClicked;
        // A previous announcement may have left the text scrolled down.
        Scroll.Offset = Vector2.Zero;
        Show(announcementVO, announcementVO.Body);
        UrlButton.SceneObject.ActiveSelf = !string.IsNullOrEmpty(announcementVO.ButtonLink);
        UrlButtonText.Text = announcementVO.ButtonText is { Length: > 0 } text ? text : Loca.GetText("ui.news.readMore");
    }

    protected override void OnCreated()
    {
        BackButton.Clicked.Add(() => _onCloseClicked?.Invoke());
        UrlButton.Clicked.Add(() => Browser.Open(AnnouncementVO.ButtonLink));
    }
}
