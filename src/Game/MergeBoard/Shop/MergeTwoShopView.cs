/*
 * Shows the energy offers in two lists, one for exploration energy and one for everything else.
 * Each slot gets ShowOffers as its callback, so a purchase redraws both lists and reads all prices
 * again.
 */
namespace Pallmere.Game.MergeBoard;

/// <summary>Sells energy for diamonds.</summary>
public sealed class MergeTwoShopView : GameUiView
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public UiPooledItemsHandler MergeEnergyContentRoot = null!;
    [UiRef] public UiPooledItemsHandler ExplorationEnergyContentRoot = null!;

    public override void SetInitialData(IUiData? data) => ShowOffers();

    private void ShowOffers()
    {
        // A category without offers gives an empty sequence, so its list is still shown, just
        // without slots.
        var offers = InfoService.GameDesign.MergeTwoShopConfig.EnergyShop.EnergyItems.Where(IsOfUse)
            .ToLookup(static offer => offer.Category == ZoneMergeTwoEnergyShopItemCategory.ExplorationEnergy);
        MergeEnergyContentRoot.Show<MergeTwoShopEnergySlotView, ZoneMergeTwoEnergyShopItemConfig>(offers[false], ShowOffer);
        ExplorationEnergyContentRoot.Show<MergeTwoShopEnergySlotView, ZoneMergeTwoEnergyShopItemConfig>(offers[true], ShowOffer);
    }

    private void ShowOffer(MergeTwoShopEnergySlotView slot, ZoneMergeTwoEnergyShopItemConfig offer) =>
        slot.SetData(offer, Headline.Of(offer.HeadlineText), onBuyComplete: ShowOffers);

    /// <summary>
    /// Only rift energy depends on an unlock; other offers pass without a check.
    /// </summary>
    private bool IsOfUse(ZoneMergeTwoEnergyShopItemConfig offer) =>
        offer.Reward.ZoneType != Key.RiftEnergy
            || InfoService.Player.Unlocks.IsFeatureUnlocked(Key.RiftFeature);
}
