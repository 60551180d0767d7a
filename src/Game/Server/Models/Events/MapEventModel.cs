/*
 * Runs tile events and maze events with the same class. OfTiles and OfMaze each pair a ranking
 * kind with the request that finishes a stage and with the action that replaces the server's when
 * there is none. Rankings are left to the base class, while RequestFinishStage goes through a
 * nested handle that takes its request, invented ranking and action from what the factory method
 * passed in.
 */
namespace Pallmere.Game.Server;

public sealed record FinishTileEventStageRequest() : FarmChangeRequest("/pallmere/tileEvent/advanceStage");

public sealed record FinishMazeEventStageRequest() : FarmChangeRequest("/pallmere/mazeEvent/advanceStage");

/// <summary>
/// Requests the rankings of an event with its own map, and moves the player to its next stage, for which the server calculates the points.
/// </summary>
public sealed class MapEventModel : EventModel
{
    private readonly FinishStageHandle _finishStageHandle;

    private MapEventModel(
        ServerModelContext context, IEventRankingService rankings, RankedEventKind kind, IServerRequest finish,
        Func<IMultiplayerAction> action)
        : base(context, rankings, kind) =>
        _finishStageHandle = new FinishStageHandle(context, finish, Invented.Group, action);

    public static MapEventModel OfTiles(ServerModelContext context, IEventRankingService rankings) =>
        new(context, rankings, RankedEventKind.Tile, new FinishTileEventStageRequest(), () => new ZoneFinishTileEventStageAction());

    public static MapEventModel OfMaze(ServerModelContext context, IEventRankingService rankings) =>
        new(context, rankings, RankedEventKind.Maze, new FinishMazeEventStageRequest(), () => new ZoneFinishMazeEventStageAction());

    public void RequestFinishStage(Action? onSuccess, Action<PallmereErrorCode>? onFail) =>
        _finishStageHandle.RequestIfNeeded(onSuccess, onFail);

    public bool IsFinishStageRequestInProgress() => _finishStageHandle.IsInProgress;

    public override void ResetRequestHandles()
    {
        base.ResetRequestHandles();
        // The base class can't reach this private handle, so it has to be reset here as well.
        _finishStageHandle.Reset();
    }

    private sealed class FinishStageHandle(
        ServerModelContext context, IServerRequest request, Func<EventRankingInfo> invent, Func<IMultiplayerAction> action)
        : ServerStateHandle<EventRankingInfo>(context)
    {
        /// <summary>
        /// The same request object is returned on each call, whereas the delegate below builds a
        /// new action each time.
        /// </summary>
        protected override IServerRequest CreateServerRequest() => request;

        protected override EventRankingInfo CreateDummyData() => invent();

        protected override IMultiplayerAction CreateDummyResponseAction(EventRankingInfo answer) => action();
    }
}
