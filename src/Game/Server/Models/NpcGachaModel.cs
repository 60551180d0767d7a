namespace Pallmere.Game.Server;

public sealed record CollectNpcGachaPackRequest(Key PackType, bool UseHardCurrency)
    : FarmChangeRequest("/pallmere/npcGacha/collectPack");

public readonly record struct CollectNpcGachaPackResponse(Key PackType, ulong Seed, bool UseHardCurrency);

/// <summary>Opens card packs, whose cards the server determines.</summary>
public sealed class NpcGachaModel(ServerModelContext context)
{
    private readonly CollectNpcGachaPackHandle _handle = new(context);

    /// <summary>Opens a pack. It fails at once while another pack is being opened.</summary>
    public void RequestCollectPack(
        Key packType, bool useHardCurrency, Action? onSuccess, Action<PallmereErrorCode>? onFail) =>
        _handle.RequestAlone(new CollectNpcGachaPackRequest(packType, useHardCurrency), onSuccess, onFail);

    public void ResetRequestHandles() => _handle.Reset();

    private sealed class CollectNpcGachaPackHandle(ServerModelContext context)
        : ServerOperationHandle<CollectNpcGachaPackRequest, CollectNpcGachaPackResponse>(context)
    {
        protected override CollectNpcGachaPackResponse CreateDummyData() =>
            new(Request.PackType, (uint)Context.Now.Ticks, Request.UseHardCurrency);

        protected override IMultiplayerAction CreateDummyResponseAction(CollectNpcGachaPackResponse answer) =>
            new ZoneOpenNpcGachaPackAction { PackType = answer.PackType, Seed = answer.Seed, UseHardCurrency = answer.UseHardCurrency };
    }
}
