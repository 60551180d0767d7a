namespace Pallmere.Game.Goods;

/// <summary>A prize is a reward that can be put up at home. It waits there under "Rewards", where no counter tells of it.</summary>
public static class Prizes
{
    public static bool IsPrize(this IInfoService info, ZoneIntData reward) => info.Player.RewardOverview.IsPlacedInBuildMode(reward.ZoneType);

    /// <summary>Gives the prizes among what the player has just been granted a window of their own.</summary>
    public static void ShowPrizes(this IMessageHubService hub, IInfoService info, IEnumerable<ZoneIntData> granted)
    {
        List<ZoneIntData> prizes = [.. granted.Where(info.IsPrize)];
        if (prizes.Count > 0)
            hub.Publish(new OpenRewardScreenCommand(prizes, UiLoca.NameOf(prizes[0].ZoneType), RewardAlreadyApplied: true));
    }
}
