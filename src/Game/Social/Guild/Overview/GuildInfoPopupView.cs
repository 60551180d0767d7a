/*
 * Fills the popup from a guild's details and keeps the guild's id and the two callbacks in _shown.
 * The button handlers are attached once in OnCreated and read _shown when clicked, so they act for
 * the guild that was shown last. What leaving and editing do is up to the caller of Show,
 * GuildMembersOverviewPresenter.
 */
namespace Pallmere.Game.Social;

/// <summary>Shows everything about a guild, with buttons to report it, and for members to leave and edit it.</summary>
public sealed class GuildInfoPopupView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IUiServiceWrapper UiService = null!;

    [UiRef] public GuildBannerImage Banner = null!;
    [UiRef] public Label GuildName = null!;
    [UiRef] public Label GuildDescription = null!;
    [UiRef] public Label GuildMinLevel = null!;
    [UiRef] public Label GuildMembers = null!;
    [UiRef] public Label GuildLoyaltyPoints = null!;
    [UiRef] public Button LeaveButton = null!;
    [UiRef] public Button EditButton = null!;
    [UiRef] public Button ReportButton = null!;
    [UiRef] public Button CloseButton = null!;

    private (long GuildId, Action Leave, Action Edit) _shown;

    public void Show(GuildDetailsInfo details, Action leave, Action edit)
    {
        var guild = details.Guild;
        // Editing and reporting exclude each other: a leader or co-leader gets the edit button,
        // and plain members and outsiders get the report button.
        var mayEdit = (GuildRole)details.PlayerRole is GuildRole.GUILD_LEADER or GuildRole.GUILD_COLEADER;
        // This compares the guilds rather than the role, so that plain members, who can't edit,
        // can still leave.
        LeaveButton.SceneObject.ActiveSelf = guild.GuildId == InfoService.Server.GuildInfo.GuildId;
        _shown = (guild.GuildId, leave, edit);
        SceneObject.ActiveSelf = true;
        EditButton.SceneObject.ActiveSelf = mayEdit;
        ReportButton.SceneObject.ActiveSelf = !mayEdit;
        Banner.UpdateBanner(GuildBannerIdViewData.ParseOrDefault(guild.Banner));
        GuildName.Text = guild.Name ?? "";
        GuildDescription.Text = guild.Description ?? "";
        GuildMinLevel.Text = $"{guild.MinLevel}";
        GuildLoyaltyPoints.Text = $"{guild.LoyaltyPoints}";
        GuildMembers.Text = InfoService.MembersOf(guild.MembersCount);
    }

    protected override void OnCreated()
    {
        // The click doesn't hide the popup, because leaving has to be confirmed first; the
        // presenter's callback hides it after that.
        LeaveButton.Clicked.Add(() => _shown.Leave());
        EditButton.Clicked.Add(() => _shown.Edit());
        ReportButton.Clicked.Add(() => UiService.OpenUi(AffrontView.ViewType, new AffrontGuildData(_shown.GuildId)));
        CloseButton.Clicked.Add(() => SceneObject.ActiveSelf = false);
    }
}
