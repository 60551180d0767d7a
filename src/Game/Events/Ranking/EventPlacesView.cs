namespace Pallmere.Game.Events;

/// <summary>The player's final places in the group, in the world and with the guild.</summary>
public sealed class EventPlacesView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IEventRankingService EventRankingService = null!;
    [UiRef] public SceneObject GroupRankingContainer = null!;
    [UiRef] public Label EndRankingText = null!;
    [UiRef] public SceneObject GlobalRankingContainer = null!;
    [UiRef] public Label EndGlobalRankingText = null!;
    [UiRef] public SceneObject TeamRankingContainer = null!;
    [UiRef] public Label EndTeamRankingText = null!;
    [UiRef] public GuildBannerImage EndTeamRankingIcon = null!;

    /// <returns>Whether the player has any place. Otherwise it hides.</returns>
    public bool Show(ZoneTypeNames.Key eventType)
    {
        var (source, guild) = (EventRankingService.SourceOf(eventType), InfoService.Server.GuildInfo);
        var (group, global) = (PlaceIn(EventRankingType.Normal), PlaceIn(EventRankingType.Global));
        var team = guild.IsInGuild() ? PlaceIn(EventRankingType.Team) : RankingTable.NotDetermined;

        ShowPlace(GroupRankingContainer, EndRankingText, Math.Max(group, RankingTable.NotDetermined));
        ShowPlace(GlobalRankingContainer, EndGlobalRankingText, global);
        ShowPlace(TeamRankingContainer, EndTeamRankingText, team);
        if (guild.IsInGuild())
            EndTeamRankingIcon.Show(guild.CurrentGuildInfo.Banner);
        return SceneObject.ActiveSelf = group >= 0 || global >= 0 || team >= 0;

        // A member who scored nothing shares the guild's place all the same.
        int PlaceIn(EventRankingType type) =>
            source.Has(type) && (type == EventRankingType.Team || source.IsParticipatingOnRanking(type))
                ? source.GetSettledRank(type)
                : RankingTable.NotDetermined;
    }

    private static void ShowPlace(SceneObject container, Label text, int place)
    {
        container.ActiveSelf = place != RankingTable.NotDetermined;
        text.Text = place == RankingTable.OutsideBracket ? "-" : $"{place + 1}";
    }
}
