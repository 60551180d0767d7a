namespace Pallmere.Game.Social;

/// <summary>Shows a guild in three tabs: its members, the ranking of all guilds, and the members' contributions to events.</summary>
public sealed class GuildOverviewPresenter : GameUiView
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public Toggle GuildMembersButton = null!;
    [UiRef] public Toggle RankingButton = null!;
    [UiRef] public Toggle EventRankingContributionButton = null!;
    [UiRef] public GuildMembersOverviewPresenter MembersOverview = null!;
    [UiRef] public GuildRankingPresenter Ranking = null!;
    [UiRef] public GuildRankingContributionPresenter EventRankingContribution = null!;

    // These popups are in front of all tabs.
    [UiRef] public ContextMenuView ContextMenu = null!;
    [UiRef] public GuildInfoPopupView InfoPopup = null!;
    [UiRef] public LeaveGuildPopupView LeaveGuildPopup = null!;
    [UiRef] public KickPlayerPopupHintView KickPlayerPopupHint = null!;

    private GuildOverviewTab? _tab;

    public long GuildId { get; private set; }

    public List<Key> ActiveTeamRankingEvents { get; private set; } = [];

    public override void SetInitialData(IUiData? data)
    {
        var own = InfoService.Server.GuildInfo;
        var player = InfoService.Player;
        GuildId = (data as GuildMemberData)?.GuildId ?? own.GuildId;
        ActiveTeamRankingEvents = [.. player.Events.GetActiveEventTypes().Where(player.EventRanking.DoesSupportTeamRanking)];
        EventRankingContributionButton.SceneObject.ActiveSelf = own.CurrentGuildInfo.GuildId == GuildId
            && ActiveTeamRankingEvents.Count > 0;
        GuildMembersButton.SetSilently(true);
        ShowTab(MembersOverview);
    }

    protected override void OnLoaded()
    {
        Connect(GuildMembersButton, MembersOverview);
        Connect(RankingButton, Ranking);
        Connect(EventRankingContributionButton, EventRankingContribution);

        void Connect(Toggle toggle, GuildOverviewTab tab)
        {
            tab.OnLoaded(this);
            toggle.Changed.Add(isOn =>
            {
                if (isOn)
                    ShowTab(tab);
            });
        }
    }

    protected override void OnOpeningView() => MessageHub.Subscribe<GuildUpdatedEvent>(OnGuildUpdated, this);

    protected override void OnClosingView() => MessageHub.UnsubscribeAll(this);

    protected override void OnClosed() => ShowTab(null);

    private void ShowTab(GuildOverviewTab? tab)
    {
        foreach (var popup in new Component[] { ContextMenu, InfoPopup, LeaveGuildPopup, KickPlayerPopupHint })
            popup.SceneObject.ActiveSelf = false;
        _tab?.Leave();
        (_tab = tab)?.Enter();
    }

    private void OnGuildUpdated(GuildUpdatedEvent updated)
    {
        if (!updated.GuildInfo.IsValidGuild())
            CloseView();
        else if (_tab == MembersOverview)
            MembersOverview.OnGuildUpdated(updated.GuildInfo);
    }

    /// <summary>Selects the guild to show. Without it, the screen shows the player's own guild.</summary>
    public sealed record GuildMemberData(long GuildId) : IUiData;
}
