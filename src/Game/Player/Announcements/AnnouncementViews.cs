/*
 * Contains the shared display of an announcement and its two forms, a list row and a detail view.
 * Both pass their announcement to Show in Init, which fills the labels and stores it; their button
 * handlers, added in OnCreated, read the stored announcement and callback only when clicked. A
 * view can therefore be given another announcement without new handlers.
 */
namespace Pallmere.Game.Player;

/// <summary>
/// Contains what a piece of news shows both in the list and in full. The texts come from outside the game, so its labels ignore tags.
/// </summary>
public abstract class AnnouncementView : Component
{
    [Install] public IAnnouncementIconService IconService = null!;

    [UiRef] public Image IconImage = null!;
    [UiRef] public Label HeaderText = null!;
    [UiRef] public Label DescriptionText = null!;
    [UiRef] public Label MessageDateText = null!;

    /// <summary>
    /// Null until the first Show, so the link button's handler relies on Init having run.
    /// </summary>
    public AnnouncementVO AnnouncementVO { get; private set; } = null!;

    protected void Show(AnnouncementVO announcement, string description)
    {
        AnnouncementVO = announcement;
        HeaderText.Text = announcement.Header;
        DescriptionText.Text = description;
        MessageDateText.Text = StringViewFormatter.DateToString(announcement.CreationDate.ToLocalTime());
        IconService.AssignSpriteOrFallback(announcement.AssetId, IconImage);
    }
}

public sealed class AnnouncementListItemView : AnnouncementView
{
    private const int DescriptionCharacterLimit = 80;

    [UiRef(Own = true)] public Button DetailsButton = null!;
    [UiRef] public BadgeView BadgeNew = null!;

    private Action<AnnouncementVO>? _onDetailsClicked;

    public void Init(AnnouncementVO announcementVO, Action<AnnouncementVO> onDetailsClicked, bool isNew)
    {
        _onDetailsClicked = onDetailsClicked;
        // Line breaks become spaces and a null body an empty line, so the length check below works
        // on text that is never null.
        var line = (announcementVO.Body ?? "").Replace('\n', ' ');
        // Only a longer text is cut: 100 characters become the first 80 plus three dots, and 80
        // remain unchanged.
        Show(announcementVO, line.Length > DescriptionCharacterLimit ? line[..DescriptionCharacterLimit] + "..." : line);
        SetNewState(isNew);
    }

    public void SetNewState(bool isNew) => BadgeNew.Show(isNew);

    protected override void OnCreated() => DetailsButton.Clicked.Add(() => _onDetailsClicked?.Invoke(AnnouncementVO));
}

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
        Scroll.Offset = Vector2.Zero;
        Show(announcementVO, announcementVO.Body);
        // Without a link the button is hidden, so the player can't click it to open an empty
        // address.
        UrlButton.SceneObject.ActiveSelf = !string.IsNullOrEmpty(announcementVO.ButtonLink);
        UrlButtonText.Text = announcementVO.ButtonText is { Length: > 0 } text ? text : Loca.GetText("ui.news.readMore");
    }

    protected override void OnCreated()
    {
        BackButton.Clicked.Add(() => _onCloseClicked?.Invoke());
        UrlButton.Clicked.Add(() => Browser.Open(AnnouncementVO.ButtonLink));
    }
}
