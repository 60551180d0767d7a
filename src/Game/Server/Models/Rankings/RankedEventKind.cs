using static Modules.ZoneSimulation.Config.EventRankingType;

namespace Pallmere.Game.Server;

/// <summary>Defines which rankings a kind of event has.</summary>
/// <param name="ReportInterval">How long the answer to a report about the end of a day or event is reused.</param>
public sealed record RankedEventKind(Key EventType, TimeSpan ReportInterval, params EventRankingType[] Rankings)
{
    public static readonly TimeSpan RefreshInterval = TimeSpan.FromSeconds(5);

    public static readonly RankedEventKind Chest = new(Key.ChestEvent, RefreshInterval, Normal, Global, Daily, Team);
    public static readonly RankedEventKind Maze = new(Key.MazeEvent, TimeSpan.Zero, Normal, Global, Daily, Team);
    public static readonly RankedEventKind Tile = new(Key.TileEvent, RefreshInterval, Normal, Global, Daily, Team);
    public static readonly RankedEventKind MultiStage = new(Key.MultiStageEvent, RefreshInterval, Normal, Global);
    public static readonly RankedEventKind Rifts = new(Key.RiftFeature, TimeSpan.Zero, Normal, Global, Team);
    public static readonly RankedEventKind MarketChallenge = new(Key.MarketChallengeEvent, RefreshInterval, Normal);

    /// <summary>The name of the event on the server.</summary>
    public string Name => EventType.ToString();
}
