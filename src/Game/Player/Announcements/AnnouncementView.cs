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
