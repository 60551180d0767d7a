namespace Pallmere.Game.Events;

public enum MapEventStep
{
    Join,
    JoinAndEnter,
    EndShopCycle,
    SkipShopCycle,
    SeeShop,
    SeeRanking,
}

/// <summary>The information that screens shared by the tile event and the maze event need about either of them.</summary>
public abstract class MapEventSource(IInfoService infoService, IMessageHubService hub)
{
    public abstract IZoneMapEventInfo Info { get; }
    public abstract EntityId PassId { get; }
    public abstract MilestoneTrack StarMeter { get; }

    /// <summary>The numbers of the milestones that can be claimed, the oldest first.</summary>
    public abstract List<int> UnclaimedMilestones { get; }

    /// <summary>The stars on the current stage.</summary>
    public abstract int StarRating { get; }

    public abstract IReadOnlyList<ZoneIntData> ThreeStarRewards { get; }

    /// <summary>The main prizes in the order in which they are shown.</summary>
    public abstract IEnumerable<MainPrizeType> MainPrizes { get; }

    /// <summary>The milestones of the star meter that count as main prizes.</summary>
    public virtual IReadOnlyList<ZoneMilestoneEntryConfig> SpecialMilestones => [];

    public bool HasPassRewards => Player.EventPassEvents.HasUnclaimedEventPassRewards(PassId);

    protected IInfoService InfoService => infoService;
    protected IZonePlayerInfo Player => infoService.Player;
    protected IMessageHubService Hub => hub;

    public static MapEventSource Of(Key eventType, IInfoService infoService, IMessageHubService hub) => eventType switch
    {
        Key.TileEvent => new TileEventSource(infoService, hub),
        Key.MazeEvent => new MazeEventSource(infoService, hub),
        _ => throw new ArgumentException($"{eventType} is neither the tile event nor the maze event."),
    };

    public abstract void Ask(MapEventStep step);

    /// <param name="offerIndex">The index of the offer. Those of the cycle come first, and then the daily one.</param>
    public abstract void Purchase(int offerIndex);

    public abstract void ClaimMilestone(EntityId milestoneId);

    /// <summary>Leads the player to where the prize can be won.</summary>
    /// <param name="leave">Closes the screen that asks, before the guidance begins.</param>
    public abstract void GuideTo(MainPrizeType prize, IDeepLinkGuidanceService guidance, Action leave);

    protected void Open(string view, IUiData data) => Hub.Publish(new UiHudStateEvents.OpenUiCommand(UiViewTypes.Get(view), data));
}
