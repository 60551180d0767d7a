namespace Pallmere.Game.Events;

/// <summary>The player's final places in the group, in the world and with the guild.</summary>
public sealed class EventPlacesView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IEventRankingService EventRankingService = null!;
    [Install] public INetworkService NetworkService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [UiRef] public SceneObject GroupRankingContainer = null!;
    [UiRef] public Label EndRankingText = null!;
    [UiRef] public SceneObject GlobalRankingContainer = null!;
    [UiRef] public Label EndGlobalRankingText = null!;
    [UiRef] public SceneObject TeamRankingContainer = null!;
    [UiRef] public Label EndTeamRankingText = null!;
    [UiRef] public GuildBannerImage EndTeamRankingIcon = null!;

    private IGuildInfo Guild => InfoService.Server.GuildInfo;

    /// <returns>Whether the player has any place. Otherwise it hides.</returns>
    public bool Show(Key eventType)
    {
        var source = EventRankingService.SourceOf(eventType);
        var (group, global) = (PlaceIn(EventRankingType.Normal), PlaceIn(EventRankingType.Global));
        var team = Guild.IsInGuild() && !NetworkService.PermanentlyOffline ? PlaceIn(EventRankingType.Team) : RankingTable.NotDetermined;

        ShowPlace(GroupRankingContainer, EndRankingText, Math.Max(group, RankingTable.NotDetermined));
        ShowPlace(GlobalRankingContainer, EndGlobalRankingText, global);
        ShowPlace(TeamRankingContainer, EndTeamRankingText, team);
        ShowBanner();
        return SceneObject.ActiveSelf = group >= 0 || global >= 0 || team >= 0;

        // A guild's member who scored nothing has the guild's place all the same.
        int PlaceIn(EventRankingType type) =>
            source.Has(type) && (type == EventRankingType.Team || source.IsParticipatingOnRanking(type))
                ? source.GetSettledRank(type)
                : RankingTable.NotDetermined;
    }

    protected override void OnEnabled() => MessageHub.Subscribe<GuildInfoReadyEvent>(_ => ShowBanner(), this);

    protected override void OnDisabled() => MessageHub.UnsubscribeAll(this);

    private static void ShowPlace(SceneObject container, Label text, int place)
    {
        container.ActiveSelf = place != RankingTable.NotDetermined;
        text.Text = place == RankingTable.OutsideBracket ? "-" : $"{place + 1}";
    }

    private void ShowBanner()
    {
        if (!Guild.IsInGuild())
            return;
        EndTeamRankingIcon.Show(Guild.CurrentGuildInfo.Banner);
        // An event's end may be the first thing that a start shows.
        if (!Guild.HasGuildInfo)
            Guild.GetPlayerGuildDetailsInfo(null);
    }
}
