using Com.Tarvosk.Core.Frontend.ObfuscateData;
using Pallmere.Backend.NativeClasses;

namespace Pallmere.Game.Shop;

public interface ITestStore
{
    /// <summary>Replaces the store of the phone with this one.</summary>
    /// <returns>False without a payment backend, because there is nothing to sell then.</returns>
    bool TryStandIn();
}

/// <summary>The only store in this game. It takes no money; a card asks how each purchase should end.</summary>
public sealed class TestStore : ConfiguredAsset, ITestStore
{
    [Install] public IUiServiceWrapper UiService = null!;

    /// <summary>The base address of the payment backend.</summary>
    public required string STAGING_URL { get; init; }

    public required UiViewType CardViewType { get; init; }

    public MockProviderSimulations Simulations { get; } = new();

    public bool TryStandIn()
    {
        if (!Browser.IsWebAddress(STAGING_URL, out _))
            return false;
        NativeBridge.Register(ProviderWrapperAndroid.NativeClass, CreateStore);
        return true;
    }

    private DesktopStore CreateStore()
    {
        var popup = new PaymentSimulationPopup(Simulations);
        popup.Show = product => UiService.OpenUi(CardViewType, new TestStoreView.Data(product, popup.Answer));
        var backend = new MockPaymentSessionApi(STAGING_URL.TrimEnd('/'));
        return new DesktopStore(new ProviderWrapperMock(backend, new MockPurchaseCache(new ObfuscateDataService()), Simulations, popup));
    }
}
