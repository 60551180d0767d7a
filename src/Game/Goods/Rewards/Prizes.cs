namespace Pallmere.Game.Goods;

/// <summary>
/// Prizes are rewards that the player can place on the farm. They wait under "Rewards", and no counter on the HUD tells of them.
/// </summary>
public static class Prizes
{
    public static bool IsPrize(this IInfoService info, ZoneIntData reward) =>
        info.Player.RewardOverview.IsPlacedInBuildMode(reward.ZoneType);

    /// <summary>Shows the prizes among the granted rewards on a screen of their own.</summary>
    public static void ShowPrizes(this IMessageHubService hub, IInfoService info, IEnumerable<ZoneIntData> granted)
    {
        List<ZoneIntData> prizes = [.. granted.Where(info.IsPrize)];
        if (prizes.Count > 0)
            hub.Publish(new OpenRewardScreenCommand(prizes, UiLoca.NameOf(prizes[0].ZoneType), RewardAlreadyApplied: true));
    }
}
