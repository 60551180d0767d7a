namespace Pallmere.Game.Social;

/// <summary>The data of a row about a guild or a member. Values that aren't set are hidden.</summary>
public sealed record GuildRow(string? Name)
{
    public long? Rank { get; init; }

    /// <summary>The position of the row in its section, beginning with 0. The first rows have their own colours.</summary>
    public int Place { get; init; }

    public GuildBannerIdViewData? Banner { get; init; }

    public string Detail { get; init; } = "";

    public GuildRole Role { get; init; }

    public long? Points { get; init; }

    /// <summary>The type of the points. Without it, the points are loyalty points.</summary>
    public Key PointsType { get; init; }

    /// <summary>Whether the row is about the player or the player's guild. Such a row can't be clicked.</summary>
    public bool IsOwn { get; init; }

    public Action<Rectangle>? OnClick { get; init; }

    public Action? OnView { get; init; }
}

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
        Data = row;
        OwnHighlight.ActiveSelf = row.IsOwn;
        RankingBanner.SceneObject.ActiveSelf = row.Rank != null;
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
        ViewGuildButton.Clicked.Add(() => Data.OnView?.Invoke());
        Button.Clicked.Add(() =>
        {
            if (!Data.IsOwn)
                Data.OnClick?.Invoke((Rectangle)Transform);
        });
    }
}
