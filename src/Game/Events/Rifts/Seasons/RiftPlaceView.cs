namespace Pallmere.Game.Events;

/// <summary>Shows a place in one of the season's rankings on the badge for its range of rewards.</summary>
public sealed class RiftPlaceView : CharacterWidget
{
    [UiRef] public Label RankingLabel = null!;
    [UiRef] public Image BadgeImage = null!;

    public EventRankingType RankingType;

    /// <summary>The badges of the first places. The last of them is used for the rest of the first range.</summary>
    public Sprite[] WinnerBadges = [];

    public Sprite SecondTierBadge = null!;
    public Sprite ThirdTierBadge = null!;
    public Sprite LastBadge = null!;

    /// <param name="place">The place, counted from 1, or a smaller number for none.</param>
    public void Show(int place)
    {
        RankingLabel.Text = place > 0 ? $"{place}" : "--";
        BadgeImage.Sprite = GetBadgeForRanking(place);
    }

    private Sprite GetBadgeForRanking(int place)
    {
        var first = SizeOf(0);
        var second = SizeOf(1);
        var third = SizeOf(2);
        return place < 1 || place > first + second + third ? LastBadge
            : place > first + second ? ThirdTierBadge
            : place > first ? SecondTierBadge
            : WinnerBadges[Math.Min(place, WinnerBadges.Length) - 1];

        int SizeOf(int range) => Player.RiftInfo.GetRankingSectionInfo(range, RankingType, Now).PlayerAmount;
    }
}
