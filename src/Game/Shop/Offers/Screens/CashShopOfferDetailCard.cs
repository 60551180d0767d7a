namespace Pallmere.Game.Shop;

public sealed class CashShopOfferDetailCard : CashShopPackCard
{
    [UiRef] public Label Amount = null!;
    [UiRef] public UiPooledItemsHandler Rewards = null!;

    public override void SetData(ShopOffer offer)
    {
        base.SetData(offer);
        var diamonds = offer.RewardResources.Find(reward => reward.ZoneType == Key.HardCurrency).Value;
        Amount.Text = $"{diamonds}";
        Amount.SceneObject.Parent!.ActiveSelf = diamonds > 0;
        Rewards.Show(
            offer.RewardResources.Where(reward => reward.ZoneType != Key.HardCurrency),
            static (CashShopOfferDetailViewRewardWidget row, ZoneIntData reward) => row.SetData(reward));
    }
}
