namespace Pallmere.Game.Events;

public static class EventPassQueries
{
    /// <summary>
    /// Whether to show the lane that has to be bought. Players shouldn't have to look at rewards that they can never get.
    /// </summary>
    public static bool ShowsPassLane(this IShopServiceWrapper shop, bool isUnlocked) => isUnlocked || shop.IsActive;

    /// <summary>Whether the event has a pass that is running. An event without one has an invalid id here.</summary>
    public static bool Counts(this IZoneEventPassEventInfo passes, EntityId passId) => passId.IsValid && passes.IsEventPassActive(passId);

    public static bool HasUnclaimedEventPassRewards(this IZoneEventPassEventInfo passes, EntityId passId) =>
        passes.Counts(passId) && passes.HasUnclaimedRewards(passId);
}
