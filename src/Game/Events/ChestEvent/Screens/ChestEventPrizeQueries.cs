namespace Pallmere.Game.Events;

public static class ChestEventPrizeQueries
{
    /// <summary>Whether the player can win the prize. The main prize of the pass is on the lane that has to be bought.</summary>
    public static bool CanWin(this IZonePlayerInfo player, MainChestEventPrizeType prize, IShopServiceWrapper shop) =>
        prize != MainChestEventPrizeType.EventPass
        || (player.ChestEvents.GetActiveEventConfig().PassEventId is var pass
            && player.EventPassEvents.Counts(pass) && shop.ShowsPassLane(player.EventPassEvents.IsPassUnlocked(pass)));
}
