namespace Pallmere.Game.Events;

/// <inheritdoc cref="IEventRankingService"/>
public sealed class EventRankingService : BaseService, IEventRankingService
{
    [Install] public IInfoService InfoService = null!;

    private IZonePlayerInfo Player => InfoService.Player;

    public int GetRankingBracketSize(ZoneTypeNames.Key eventType, EventRankingType rankingType) => eventType switch
    {
        ZoneTypeNames.Key.TileEvent => Player.TileEvents.GetRankingBracketSize(rankingType),
        ZoneTypeNames.Key.MazeEvent => Player.MazeEvents.GetRankingBracketSize(rankingType),
        ZoneTypeNames.Key.ChestEvent => Player.ChestEvents.GetRankingBracketSize(rankingType),
        ZoneTypeNames.Key.RiftFeature => Player.RiftInfo.GetRankingBracketSize(rankingType),
        ZoneTypeNames.Key.MultiStageEvent => Player.MultiStageEventInfo.GetRankingBracketSize(rankingType),
        ZoneTypeNames.Key.MarketChallengeEvent => Player.MarketChallengeInfo.GetRankingBracketSize(rankingType),
        _ => throw new ArgumentException($"Invalid event type {eventType}"),
    };
}
