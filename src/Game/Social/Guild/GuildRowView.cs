namespace Pallmere.Game.Social;

/// <summary>What a row says of a guild or of a member. What is left out isn't shown.</summary>
public sealed record GuildRow(string? Name)
{
    public long? Rank { get; init; }

    /// <summary>The row's place in its section, from 0: the first have colours of their own.</summary>
    public int Place { get; init; }

    public GuildBannerIdViewData? Banner { get; init; }

    public string Detail { get; init; } = "";

    public GuildRole Role { get; init; }

    public long? Points { get; init; }

    /// <summary>Without it the points are loyalty.</summary>
    public Key PointsType { get; init; }

    /// <summary>The player, or the player's guild. Such a row takes no click.</summary>
    public bool IsOwn { get; init; }

    public Action<Rectangle>? OnClick { get; init; }

    public Action? OnView { get; init; }
}

public sealed class GuildRankingConfig : ConfiguredAsset
{
    /// <summary>One for each place from the top.</summary>
    public required Color[] RankingColors { get; init; }
}

/// <summary>A line of any of the guild screens' lists.</summary>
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
        if (PointsIcon.SceneObject.ActiveSelf = row.PointsType != Key.None)
            PointsIcon.ZoneType = row.PointsType;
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
