namespace Pallmere.Game.Shop;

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
