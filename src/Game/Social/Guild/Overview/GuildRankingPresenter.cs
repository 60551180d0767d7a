namespace Pallmere.Game.Social;

/// <summary>
/// Shows the best guilds. If the player's guild isn't one of them, it is shown with the guilds next to it in the ranking.
/// </summary>
public sealed class GuildRankingPresenter : GuildOverviewTab
{
    protected override void RequestData() => Guild.GetGuildRanking(null).WhenOver(this, WhileWanted<GuildRankingInfo>(InitViewWithData));

    private void InitViewWithData(GuildRankingInfo ranking)
    {
        var top = RowsOf(ranking.TopSection);
        List.Show(
            top, whenEmpty: "ui.guild.noRanking", top.Exists(static row => row.IsOwn) ? null : RowsOf(ranking.PlayerSection),
            showsHeading: Guild.IsInGuild());
    }

    private List<GuildRow> RowsOf(IReadOnlyList<GuildRankingEntryInfo> section) =>
    [
        .. section.Select((entry, place) => new GuildRow(entry.Guild.Name)
        {
            Rank = entry.Rank,
            Place = place,
            Banner = GuildBannerIdViewData.ParseOrDefault(entry.Guild.Banner),
            Detail = Loca.GetText("ui.guild.memberCount", [InfoService.MembersOf(entry.Guild.MembersCount)]),
            Points = entry.Guild.LoyaltyPoints,
            IsOwn = entry.Guild.GuildId == Guild.GuildId,
            OnClick = row => Screen.ContextMenu.ShowForGuild(entry.Guild.GuildId, row),
        }),
    ];
}
