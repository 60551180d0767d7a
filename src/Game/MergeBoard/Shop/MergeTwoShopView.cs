namespace Pallmere.Game.MergeBoard;

/// <summary>Sells energy for diamonds, and shows what packs of diamonds are going to cost.</summary>
public sealed partial class MergeTwoShopView : GameUiView
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public TabBarView Tabs = null!;
    [UiRef] public SceneObject[] Pages = [];
    [UiRef] public UiPooledItemsHandler DiamondContentRoot = null!;
    [UiRef] public UiPooledItemsHandler MergeEnergyContentRoot = null!;
    [UiRef] public UiPooledItemsHandler ExplorationEnergyContentRoot = null!;

    public override void SetInitialData(IUiData? data)
    {
        Tabs.Select((int)((UiData)data!).TabToFocus);
        ShowOffers();
    }

    protected override void OnLoaded()
    {
        Tabs.Pages = Pages;
        Tabs.Changed.Add(_ => ShowOffers());
    }

    private void ShowOffers()
    {
        var shop = InfoService.GameDesign.MergeTwoShopConfig;
        DiamondContentRoot.Show(
            shop.DiamondShop.DiamondItems, static (MergeTwoShopDiamondSlotView slot, ZoneMergeTwoDiamondShopItemConfig pack) =>
                slot.SetData(pack));

        var offers = shop.EnergyShop.EnergyItems.Where(IsOfUse)
            .ToLookup(static offer => offer.Category == ZoneMergeTwoEnergyShopItemCategory.ExplorationEnergy);
        MergeEnergyContentRoot.Show<MergeTwoShopEnergySlotView, ZoneMergeTwoEnergyShopItemConfig>(offers[false], ShowOffer);
        ExplorationEnergyContentRoot.Show<MergeTwoShopEnergySlotView, ZoneMergeTwoEnergyShopItemConfig>(offers[true], ShowOffer);
    }

    private void ShowOffer(MergeTwoShopEnergySlotView slot, ZoneMergeTwoEnergyShopItemConfig offer) =>
        slot.SetData(offer, Headline.Of(offer.HeadlineText), onBuyComplete: ShowOffers);

    private bool IsOfUse(ZoneMergeTwoEnergyShopItemConfig offer) =>
        offer.Reward.ZoneType != ZoneTypeNames.Key.RiftEnergy
            || InfoService.Player.Unlocks.IsFeatureUnlocked(ZoneTypeNames.Key.RiftFeature);
}
