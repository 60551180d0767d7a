/*
 * Requests a guild's details, shows them as a heading and a row for each member, and sends the
 * player's changes to the server. UpdateView stores the details in _guildRequestData, which the
 * info popup, the context menu and leaving read later. Kicking, changing a role and leaving first
 * call ShowWaiting and then send their request. New details after a kick or a role change go to
 * UpdateView, while a refusal ends in OnRefused, which loads the guild again.
 */
namespace Pallmere.Game.Social;

/// <summary>Lists the members of a guild. The player can join or leave it here, and manage members with a lower role.</summary>
public sealed class GuildMembersOverviewPresenter : GuildOverviewTab
{
    private const float RetrySeconds = 3;

    /// <summary>The difference between two roles. A higher role has a smaller number.</summary>
    private const int GuildRoleStepSize = 10;

    [Install] public ISystemPopupService SystemPopupService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IServerRequestService ServerRequestService = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;

    [UiRef] public GuildBannerImage GuildBanner = null!;
    [UiRef] public Label GuildName = null!;
    [UiRef] public Label MemberCount = null!;
    [UiRef] public Button InfoButton = null!;
    [UiRef] public RequestButtonWidget JoinButton = null!;
    [UiRef] public Button BackButton = null!;

    /// <summary>
    /// The details received last. They are kept while newer ones are loading, so InfoButton is
    /// disabled during that time and ShowContextMenu checks whether the list is loading.
    /// </summary>
    private GuildDetailsInfo _guildRequestData;

    public override void OnLoaded(GuildOverviewPresenter screen)
    {
        base.OnLoaded(screen);
        JoinButton.OnButtonClickedEvent += JoinGuild;
        InfoButton.Clicked.Add(() => Screen.InfoPopup.Show(_guildRequestData, LeaveGuild, EditGuild));
        BackButton.Clicked.Add(() => MessageHub.Publish(GuildScreens.Join()));
    }

    /// <summary>Updates the tab. A change that the tab has requested itself is already visible.</summary>
    public void OnGuildUpdated(GuildInfo guild)
    {
        if (guild != _guildRequestData.Guild)
            Load();
    }

    protected override void RequestData()
    {
        InitAsLoading(isJoin: Screen.GuildId != Guild.GuildId);
        var details = Guild.GetGuildDetailsInfo(Screen.GuildId, null);
        var retry = WhileWanted<TimedTask>(_ => Load());
        details.Completed += WhileWanted<GuildDetailsInfo>(UpdateView);
        // A failure isn't shown to the player; the guild is loaded again after the delay.
        details.Failed += _ => TimedTaskService.AddTask(RetrySeconds, retry);
    }

    private void InitAsLoading(bool isJoin)
    {
        InfoButton.Interactable = false;
        JoinButton.SceneObject.ActiveSelf = isJoin;
        JoinButton.ActivateButton(false);
        GuildBanner.InitAsLoading();
        MemberCount.Text = "";
        GuildName.Text = "";
        // Only players without a guild get this button, since it leads to the screen for joining
        // one.
        BackButton.SceneObject.ActiveSelf = !Guild.IsInGuild();
    }

    private void UpdateView(GuildDetailsInfo details)
    {
        _guildRequestData = details;
        var guild = details.Guild;
        // Both buttons get the same value, so a guild that isn't valid can neither be joined nor
        // opened in the popup.
        JoinButton.ActivateButton(InfoButton.Interactable = guild.IsValidGuild());
        GuildBanner.UpdateBanner(GuildBannerIdViewData.ParseOrDefault(guild.Banner));
        // The number is counted from the listed members instead of being read from MembersCount,
        // so it agrees with the rows below.
        MemberCount.Text = Loca.GetText("ui.guild.memberCount", [InfoService.MembersOf(details.Members.Count)]);
        GuildName.Text = guild.Name ?? "";
        List.Show(details.Members.Select(RowOf), whenEmpty: "ui.guild.gone");
    }

    /// <summary>
    /// Nothing is sorted here: the rank follows the order of the members in the details, so the
    /// first has place 0 and rank 1.
    /// </summary>
    private GuildRow RowOf(GuildMemberInfo member, int place) => new(member.Player.Name)
    {
        Rank = place + 1,
        Place = place,
        Role = (GuildRole)member.PlayerRole,
        Points = member.Player.LoyaltyPoints,
        IsOwn = member.Player.PlayerId == PlayerId,
        OnClick = row => ShowContextMenu(member, row),
    };

    private void ShowContextMenu(GuildMemberInfo member, Rectangle row)
    {
        // While a change is under way the old rows stay visible and keep their callbacks, so
        // clicks have to be ignored here.
        if (List.IsLoading)
            return;
        var player = member.Player;
        var role = (GuildRole)member.PlayerRole;
        // A smaller number is a higher role, so a player with 20 can manage a member with 30, but
        // not one with 20 or 10. The 0 needs its own check, because it would otherwise pass for a
        // higher role than the member's.
        if (_guildRequestData.PlayerRole == 0 || _guildRequestData.PlayerRole >= member.PlayerRole)
        {
            Screen.ContextMenu.ShowForPlayer(player.PlayerId, row);
            return;
        }

        var show = WhileWanted<GuildDetailsInfo>(UpdateView);
        // Promoting subtracts a step and demoting adds one, for example from 30 to 20 or from 20
        // to 30. A co-leader gets no callback for promoting, and a plain member none for demoting.
        Screen.ContextMenu.ShowForMember(
            player.PlayerId, row,
            kick: () => Screen.KickPlayerPopupHint.Confirm(player.Name, Kick),
            promote: role == GuildRole.GUILD_COLEADER ? null : () => ChangeRole(role - GuildRoleStepSize),
            demote: role == GuildRole.GUILD_MEMBER ? null : () => ChangeRole(role + GuildRoleStepSize));

        void Kick()
        {
            // The waiting state begins here and not when the popup opens, so a player who doesn't
            // confirm can go on using the list.
            ShowWaiting();
            ServerRequestService.RequestKickPlayerFromGuild(new(player.PlayerId), show, OnRefused);
        }

        void ChangeRole(GuildRole target)
        {
            ShowWaiting();
            Guild.RequestChangePlayerRole(player.PlayerId, target, show, OnRefused);
        }
    }

    /// <summary>
    /// With fewer than two members the player is the last one, so the popup warns that the guild
    /// will be disbanded.
    /// </summary>
    private void LeaveGuild() => Screen.LeaveGuildPopup.Show(showGuildDisbandWarning: _guildRequestData.Members.Count < 2, () =>
    {
        Screen.InfoPopup.SceneObject.ActiveSelf = false;
        ShowWaiting();
        ServerRequestService.RequestLeaveGuild(new LeaveGuildRequest(), null, OnRefused);
    });

    /// <summary>Shows that the server is working on a change. Until it answers, no other change can be asked for.</summary>
    private void ShowWaiting()
    {
        // InfoButton leads to leaving and editing, and the loading list makes ShowContextMenu
        // return, so both ways to a change are blocked. UpdateView ends this state.
        InfoButton.Interactable = false;
        List.InitAsLoading(keepsRows: true);
    }

    private void EditGuild() =>
        MessageHub.Publish(GuildScreens.Settings(new GuildMainPanelViewData(Guild.CurrentGuildInfo, EnterEditMode: true)));

    /// <summary>
    /// The screen closes only when the player presses the button of the success message.
    /// </summary>
    private void JoinGuild() => ServerRequestService.RequestJoinGuild(
        new JoinGuildRequest(Screen.GuildId), _ => SystemPopupService.Tell(LocaKeys.Guild.joinedGuildMessage, CloseScreen), OnJoinFailed);

    private void OnJoinFailed(PallmereErrorCode error)
    {
        // The answer can arrive after the tab has been destroyed, when its button must no longer
        // be touched.
        if (!this.IsAlive())
            return;

        // This stops the spinner, and the button stays disabled.
        JoinButton.ActivateButton(true);
        JoinButton.ActivateButton(false);
        if (error == PallmereErrorCode.GUILD_MIN_LEVEL_RESTRICTED)
            SystemPopupService.Tell(LocaKeys.Guild.levelRequirementNotMet, parameter: _guildRequestData.Guild.MinLevel);
        else if (error == PallmereErrorCode.GUILD_ALREADY_FULL)
            SystemPopupService.Tell(LocaKeys.Guild.maxMemberCountReached);
        else
            OnRefused(error);
    }

    /// <summary>The guild may have changed since it was listed, so it is loaded again.</summary>
    private void OnRefused(PallmereErrorCode error) => SystemPopupService.Tell(GuildScreens.NothingChanged, () =>
    {
        // This runs when the player presses the message's button, by which time the tab may have
        // been destroyed or hidden. The message itself appears in any case.
        if (this.IsAlive() && SceneObject.ActiveSelf)
            Load();
    });

    private void CloseScreen()
    {
        // The player may have closed the screen before confirming the message.
        if (this.IsAlive() && Screen.IsOpen)
            Screen.CloseView();
    }
}
