namespace Pallmere.Game.Shop;

/// <summary>Explains everything that a pack contains.</summary>
public sealed class CashShopOfferDetailView : GameUiView
{
    [UiRef] public CashShopOfferDetailCard Card = null!;

    public override void SetInitialData(IUiData? data) => Card.SetData(((CashShopOfferDetailViewData)data!).ShopOffer);

    public sealed record CashShopOfferDetailViewData(ShopOffer ShopOffer) : IUiData;
}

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

public sealed class CashShopOfferDetailViewRewardWidget : ImageWithNumber
{
    [UiRef] public LocalizedMeshText Description = null!;

    public void SetData(ZoneIntData reward)
    {
        Set(reward);
        var description = UiLoca.LocaDescription(reward.ZoneType);
        Description.Key = Loca.HasKey(description) ? description : UiLoca.LocaName(reward.ZoneType);
    }
}

/// <summary>Lists random rewards with their probabilities.</summary>
[Spare]
public sealed class RewardDropChanceTooltipView : GameTooltipView
{
    [UiRef] public UiPooledItemsHandler ItemPoolHandler = null!;

    protected override void Fill()
    {
        var rewards = (List<ZoneWeightedReward>?)Extra ?? [];
        var sum = rewards.Sum(reward => reward.Weight);
        ItemPoolHandler.DespawnAll();
        foreach (var (index, reward) in rewards.Index())
        {
            ItemPoolHandler.Spawn<ChestEventChestContentTooltipChanceItemView>().Setup(
                reward.Value.ZoneType, reward.Value.Value, sum == 0 ? 0 : reward.Weight * 100 / sum, showBackground: index % 2 == 1,
                isDailyReward: false, isFragmentReward: false);
        }
    }
}
