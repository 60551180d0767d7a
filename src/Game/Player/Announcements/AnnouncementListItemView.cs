/*
 * Shows an announcement as a row with a one-line excerpt and a badge; a click passes the
 * announcement stored by Show to the callback from Init.
 */
namespace Pallmere.Game.Player;

public sealed class AnnouncementListItemView : AnnouncementView
{
    private const int DescriptionCharacterLimit = 80;

    [UiRef(Own = true)] public Button DetailsButton = null!;
    [UiRef] public BadgeView BadgeNew = null!;

    private Action<AnnouncementVO>? _onDetailsClicked;

    public void Init(AnnouncementVO announcementVO, Action<AnnouncementVO> onDetailsClicked, bool isNew)
    {
        _onDetailsClicked = onDetailsClicked;
        var line = (announcementVO.Body ?? "").Replace('\n', ' ');
        // A body of 80 characters stays whole, while one of 81 becomes its first 80 and three
        // dots, 83 in all.
        Show(announcementVO, line.Length > DescriptionCharacterLimit ? line[..DescriptionCharacterLimit] + "..." : line);
        SetNewState(isNew);
    }

    public void SetNewState(bool isNew) => BadgeNew.Show(isNew);

    protected override void OnCreated() => DetailsButton.Clicked.Add(() => _onDetailsClicked?.Invoke(AnnouncementVO));
}
