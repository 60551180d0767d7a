/*
 * Adds the opening of chests to the shared event model. RequestOpenChest sends the chest type, and
 * the answer brings a seed, which goes into a multiplayer action together with the type.
 */
namespace Pallmere.Game.Server;

public sealed record ChestEventCollectChestRequest(ChestEventChestType ChestType) : FarmChangeRequest("/pallmere/chestEvent/collectChest");

public readonly record struct ChestEventCollectChestResponse(ChestEventChestType ChestType, ulong Seed);

/// <summary>Requests the rankings of the chest event, and opens its chests, whose contents the server determines.</summary>
public sealed class ChestEventModel(ServerModelContext context, IEventRankingService rankings)
    : EventModel(context, rankings, RankedEventKind.Chest)
{
    /// <summary>
    /// One handle serves all chest types, so IsRequestInProgress doesn't tell which type is being
    /// opened.
    /// </summary>
    private readonly ChestEventCollectChestHandle _collectChestHandle = new(context);

    public void RequestOpenChest(ChestEventChestType chestType, Action? onSuccess, Action<PallmereErrorCode>? onFail) =>
        _collectChestHandle.With(new(chestType)).RequestIfNeeded(onSuccess, onFail);

    public bool IsRequestInProgress() => _collectChestHandle.IsInProgress;

    /// <summary>
    /// The base class doesn't know the chest handle, so it is reset here in addition to the base's
    /// own.
    /// </summary>
    public override void ResetRequestHandles()
    {
        _collectChestHandle.Reset();
        base.ResetRequestHandles();
    }

    private sealed class ChestEventCollectChestHandle(ServerModelContext context)
        : ServerOperationHandle<ChestEventCollectChestRequest, ChestEventCollectChestResponse>(context)
    {
        /// <summary>
        /// Without a server answer, the clock supplies the seed, so it varies between openings.
        /// </summary>
        protected override ChestEventCollectChestResponse CreateDummyData() => new(Request.ChestType, (ulong)Context.Now.Ticks);

        protected override IMultiplayerAction CreateDummyResponseAction(ChestEventCollectChestResponse answer) =>
            new ZoneCollectChestEventChestAction { ChestType = answer.ChestType, Seed = answer.Seed };
    }
}
