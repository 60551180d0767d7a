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
        var (own, player) = (InfoService.Server.GuildInfo, InfoService.Player);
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

/// <summary>A tab of the screen. It asks the server whenever it is opened.</summary>
public abstract class GuildOverviewTab : Component
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public GuildListView List = null!;

    private int _loadings;

    protected GuildOverviewPresenter Screen { get; private set; } = null!;

    protected IGuildInfo Guild => InfoService.Server.GuildInfo;

    protected int PlayerId => InfoService.Server.PlayerInfo.PlayerId;

    public virtual void OnLoaded(GuildOverviewPresenter screen) => Screen = screen;

    public virtual void Enter()
    {
        SceneObject.ActiveSelf = true;
        Load();
    }

    public virtual void Leave()
    {
        _loadings++;
        SceneObject.ActiveSelf = false;
    }

    protected void Load()
    {
        _loadings++;
        List.InitAsLoading();
        RequestData();
    }

    protected abstract void RequestData();

    /// <summary>Wraps a callback so that its answer is ignored if the tab has been left or has sent a newer request.</summary>
    protected Action<T> WhileWanted<T>(Action<T> take)
    {
        var loading = _loadings;
        return answer =>
        {
            if (loading == _loadings && this.IsAlive())
                take(answer);
        };
    }
}
