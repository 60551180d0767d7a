using Game.Utils;

namespace Pallmere.Game.Events;

/// <summary>A row with a player or a guild.</summary>
public sealed class PlayerRankingItemView : Component, IDespawnPoolEntity
{
    [UiRef] public Label RankValueText = null!;
    [UiRef] public Image RankImage = null!;
    [UiRef] public ZoneTypeImage ZoneTypeRankImage = null!;
    [UiRef] public ZoneTypeImage ZoneTypeRankIcon = null!;
    [UiRef] public SceneObject OwnRankingHighlight = null!;
    [UiRef] public GuildBannerImage TeamLogo = null!;
    [UiRef] public Label NameText = null!;
    [UiRef] public Label RankingPointsText = null!;
    [UiRef(Own = true)] public Button Button = null!;

    /// <summary>Called when the row is clicked. Without it, the row doesn't react.</summary>
    public Action? OnClick
    {
        get;
        set
        {
            field = value;
            Button.Enabled = value != null;
        }
    }

    /// <param name="rank">The rank, counted from 1, or a smaller number for none.</param>
    public void UpdateView(int rank, string? playerName, int points, bool isOwnRanking, Key progressKey)
    {
        RankValueText.Text = rank < 1 ? "" : $"{rank}";
        NameText.Text = playerName ?? "";
        RankingPointsText.Text = StringViewFormatter.IntToStringSeparator(points);
        OwnRankingHighlight.ActiveSelf = isOwnRanking;
        ZoneTypeRankIcon.ZoneType = progressKey;
        RankImage.SceneObject.ActiveSelf = ZoneTypeRankImage.SceneObject.ActiveSelf = TeamLogo.SceneObject.ActiveSelf = false;
    }

    /// <summary>Shows the image of the section. Sections after the last image use that one.</summary>
    public void UpdateRankImage(int rankingSection, IReadOnlyList<string> rankImages)
    {
        RankImage.SceneObject.ActiveSelf = rankImages.Count > 0;
        if (rankImages.Count > 0)
            RankImage.Sprite = Icons.Find(rankImages[Math.Min(rankingSection, rankImages.Count - 1)]);
    }

    public void UpdateRewardAsRankImage(Key rewardType)
    {
        ZoneTypeRankImage.SceneObject.ActiveSelf = true;
        ZoneTypeRankImage.ZoneType = rewardType;
    }

    public void ShowGuildBanner(string? banner)
    {
        TeamLogo.SceneObject.ActiveSelf = true;
        TeamLogo.Show(banner);
    }

    public void OnDespawn()
    {
        OnClick = null;
        SceneObject.ActiveSelf = false;
    }

    protected override void OnCreated()
    {
        Button.Clicked.Add(() => OnClick?.Invoke());
        OnClick = null;
    }
}
