namespace Pallmere.Game.Server;

public sealed record CollectRandomTreasureRequest(EntityId EntityId, bool UseHardCurrency)
    : FarmChangeRequest("/pallmere/randomTreasure/collect");

public readonly record struct CollectTreasureResponse(EntityId EntityId, ulong Seed, bool UseHardCurrency);

/// <summary>Opens treasures whose contents the server determines.</summary>
public sealed class RandomTreasureModel(ServerModelContext context)
{
    private readonly CollectRandomTreasureHandle _handle = new(context);

    /// <summary>Opens a treasure. It fails at once while another treasure is being opened.</summary>
    public void RequestOpenTreasure(EntityId entityId, bool useHardCurrency, Action? onSuccess, Action<PallmereErrorCode>? onFail) =>
        _handle.RequestAlone(new CollectRandomTreasureRequest(entityId, useHardCurrency), onSuccess, onFail);

    public void ResetRequestHandles() => _handle.Reset();

    private sealed class CollectRandomTreasureHandle(ServerModelContext context)
        : ServerOperationHandle<CollectRandomTreasureRequest, CollectTreasureResponse>(context)
    {
        private const ulong OfflineSeed = 887962342;

        protected override CollectTreasureResponse CreateDummyData() => new(Request.EntityId, OfflineSeed, Request.UseHardCurrency);

        protected override IMultiplayerAction CreateDummyResponseAction(CollectTreasureResponse answer) =>
            new ZoneCollectRandomTreasureAction
            {
                EntityId = answer.EntityId,
                Seed = answer.Seed,
                UseHardCurrency = answer.UseHardCurrency,
            };
    }
}
