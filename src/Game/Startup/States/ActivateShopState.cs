/*
 * Describes a small chart with two states that AppContextState nests in its own. The first starts
 * the CRM service and waits until its content has arrived; the second starts the shop services in
 * one go and ends the chart. Download mode is shown on entering the first and hidden on leaving
 * the second.
 */
namespace Pallmere.Game.Startup;

/// <summary>Waits for the content of campaigns and then starts the shop. It only does this online.</summary>
public sealed class ActivateShopState : GameState
{
    [Install] public ILoadingScreenService LoadingScreenService = null!;
    [Install] public ITestStore TestStore = null!;
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;
    [Install] public IShopZoneService ShopZoneService = null!;
    [Install] public IShopOfferSyncService ShopOfferSyncService = null!;
    [Install] public ICRMServiceWrapper CRMServiceWrapper = null!;
    [Install] public IShopSalePopupService ShopSalePopupService = null!;
    [Install] public IRealTimeShopOfferService RealTimeShopOfferService = null!;

    private readonly IStateChartEvent _crmContentLoaded = StateChartFactory.CreateEvent("crmContentLoaded");

    public override void SetupStateChart(IStateChartEditor editor)
    {
        var campaigns = editor.State("activateCRM");
        var shop = editor.State("activateCashShop");

        editor.Initial().Transition().Target(campaigns);

        campaigns.DoTechTracking("Crm initialization");
        campaigns.Entry(LoadingScreenService.ShowDownloadMode);
        // Subscribed before Start, so that content which arrives during the start isn't missed.
        // The exit action removes the same handler, also when a restart ends the wait early.
        campaigns.Entry(() => CRMServiceWrapper.OnContentAndPlaceholdersDataReceived += OnContentReceived);
        campaigns.Entry(CRMServiceWrapper.Start);
        campaigns.Exit(() => CRMServiceWrapper.OnContentAndPlaceholdersDataReceived -= OnContentReceived);
        campaigns.Event(_crmContentLoaded).Target(shop);

        shop.DoTechTracking("Cash Shop initialization");
        shop.Entry(StartShop);
        shop.Exit(LoadingScreenService.HideDownloadMode);
        shop.Transition().Target(editor.Final());

        void OnContentReceived() => editor.StateChart.TriggerDelayed(_crmContentLoaded);
    }

    public void StopPaymentAndCrmServices()
    {
        // A restart can come before StartShop has run, so services that aren't active are skipped.
        IBaseService[] services =
            [ShopServiceWrapper, ShopZoneService, ShopOfferSyncService, CRMServiceWrapper, ShopSalePopupService, RealTimeShopOfferService];
        foreach (var service in services.Where(service => service.IsActive))
            service.Stop();
    }

    private void StartShop()
    {
        // When this answers false, no shop service starts, but the chart still goes on to its end
        // and loading continues.
        if (!TestStore.TryStandIn())
            return;
        ShopServiceWrapper.Start();
        ShopZoneService.Start();
        ShopOfferSyncService.Start();
        ShopSalePopupService.Start();
        RealTimeShopOfferService.Start();
    }
}
