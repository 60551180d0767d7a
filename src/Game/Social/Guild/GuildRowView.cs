/*
 * Fills a pooled row from a GuildRow and passes clicks on to the callbacks in that record.
 * GuildListView spawns the views and calls Init on each. The click handlers are attached once in
 * OnCreated and read Data at the time of the click, so a reused view acts for its current record.
 */
namespace Pallmere.Game.Social;

/// <summary>Shows a row in any list of the guild screens.</summary>
public sealed class GuildRowView : Component
{
    [Install] public GuildRankingConfig GuildRankingConfig = null!;

    [UiRef(Own = true)] public Button Button = null!;
    [UiRef] public SceneObject OwnHighlight = null!;
    [UiRef] public Image RankingBanner = null!;
    [UiRef] public Label Rank = null!;
    [UiRef] public GuildBannerImage GuildBanner = null!;
    [UiRef] public Label NameText = null!;
    [UiRef] public Label DetailText = null!;
    [UiRef] public SceneObject LeadershipContainer = null!;
    [UiRef] public SceneObject CoLeadershipContainer = null!;
    [UiRef] public SceneObject LoyaltyIcon = null!;
    [UiRef] public ZoneTypeImage PointsIcon = null!;
    [UiRef] public Label Points = null!;
    [UiRef] public Button ViewGuildButton = null!;

    public Color DefaultRankColor;

    public GuildRow Data { get; private set; } = null!;

    public void Init(GuildRow row)
    {
        // A reused view still shows its former record, so each part is set or hidden below, even
        // where the new record has no value for it.
        Data = row;
        OwnHighlight.ActiveSelf = row.IsOwn;
        RankingBanner.SceneObject.ActiveSelf = row.Rank != null;
        // The colour depends on Place, not on Rank: with three colours, places 0 to 2 take them
        // and place 3 gets the default.
        RankingBanner.Color = row.Place < GuildRankingConfig.RankingColors.Length
            ? GuildRankingConfig.RankingColors[row.Place]
            : DefaultRankColor;
        Rank.Text = $"{row.Rank}";
        if (row.Banner is { } banner)
            GuildBanner.UpdateBanner(banner);
        else
            GuildBanner.InitAsLoading();
        NameText.Text = row.Name ?? "";
        DetailText.Text = row.Detail;
        DetailText.SceneObject.ActiveSelf = row.Detail != "";
        LeadershipContainer.ActiveSelf = row.Role == GuildRole.GUILD_LEADER;
        CoLeadershipContainer.ActiveSelf = row.Role == GuildRole.GUILD_COLEADER;
        Points.Text = $"{row.Points}";
        Points.SceneObject.ActiveSelf = row.Points != null;
        LoyaltyIcon.ActiveSelf = row is { Points: not null, PointsType: Key.None };
        PointsIcon.ShowOrHide(row.PointsType);
        ViewGuildButton.SceneObject.ActiveSelf = row.OnView != null;
    }

    protected override void OnCreated()
    {
        // This works for the player's own row too, as IsOwn is only checked for the button of the
        // row itself.
        ViewGuildButton.Clicked.Add(() => Data.OnView?.Invoke());
        Button.Clicked.Add(() =>
        {
            if (!Data.IsOwn)
                Data.OnClick?.Invoke((Rectangle)Transform);
        });
    }
}
