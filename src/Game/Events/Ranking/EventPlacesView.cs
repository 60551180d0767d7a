namespace Pallmere.Game.Events;

/// <summary>Shows the player's final places in the group, in the world and with the guild.</summary>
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

    /// <returns>Whether the player has any place. If not, the view is hidden.</returns>
    public bool Show(Key eventType)
    {
        var source = EventRankingService.SourceOf(eventType);
        var group = PlaceIn(EventRankingType.Normal);
        var global = PlaceIn(EventRankingType.Global);
        var team = Guild.IsInGuild() && !NetworkService.PermanentlyOffline ? PlaceIn(EventRankingType.Team) : RankingTable.NotDetermined;

        ShowPlace(GroupRankingContainer, EndRankingText, Math.Max(group, RankingTable.NotDetermined));
        ShowPlace(GlobalRankingContainer, EndGlobalRankingText, global);
        ShowPlace(TeamRankingContainer, EndTeamRankingText, team);
        ShowBanner();
        return SceneObject.ActiveSelf = group >= 0 || global >= 0 || team >= 0;

        // A member of a guild has the guild's place even without any points.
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
        // The end of an event may be the first thing that the player sees after the start of the game, when the guild isn't known yet.
        if (!Guild.HasGuildInfo)
            Guild.GetPlayerGuildDetailsInfo(null);
    }
}
