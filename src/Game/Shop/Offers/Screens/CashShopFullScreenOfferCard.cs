namespace Pallmere.Game.Shop;

public sealed class CashShopFullScreenOfferCard : CashShopCardBase
{
    [UiRef] public Animator Moves = null!;
    [UiRef] public ZoneTypeImage BackgroundImage = null!;
    [UiRef] public ZoneTypeImage ForegroundImage = null!;
    [UiRef] public LocalizedMeshText HeaderText = null!;
    [UiRef] public RewardImageWithTooltip[] RewardsInBox = [];
    [UiRef] public RewardImageWithTooltip[] RewardsInBlueBanner = [];
    [UiRef] public RewardImageWithTooltip[] RewardsInGrid = [];
    [UiRef] public RewardImageWithTooltip SingleItemLayoutReward = null!;
    [UiRef] public SceneObject BlueRewardBanner = null!;

    /// <summary>The layouts, in the order of <see cref="FullScreenOfferLayout"/>.</summary>
    [UiRef] public SceneObject[] Layouts = [];

    public override void SetData(ShopOffer offer)
    {
        base.SetData(offer);
        var look = FullScreenOfferUtils.GetOfferSettingById(offer.OfferId);
        var rewards = offer.RewardResources;
        ShowPicture(BackgroundImage, look.BackgroundImage);
        ShowPicture(ForegroundImage, look.ForegroundImage);
        foreach (var (index, layout) in Layouts.Index())
            layout.ActiveSelf = index == (int)look.Layout;
        HeaderText.Key = look is { Layout: FullScreenOfferLayout.Grid, HeaderTextLocaKey: { } header }
            ? header
            : CashShopUtils.GetOfferBannerTextLocaKey(offer);

        var tools = rewards.TrueForAll(IsRewardTool) ? [] : rewards.FindAll(IsRewardTool);
        Show(RewardsInBox, rewards.FindAll(reward => !tools.Contains(reward)));
        Show(RewardsInBlueBanner, tools);
        Show(RewardsInGrid, rewards);
        Show([SingleItemLayoutReward], rewards);
        BlueRewardBanner.ActiveSelf = tools.Count > 0;
    }

    private static bool IsRewardTool(ZoneIntData reward) => reward.ZoneType is Key.Trowel or Key.Saw or Key.Hammer;

    private static void Show(RewardImageWithTooltip[] slots, List<ZoneIntData> rewards) =>
        slots.ShowEach(rewards, static (slot, reward) => slot.Set(reward));

    private static void ShowPicture(ZoneTypeImage image, Key picture)
    {
        image.ZoneType = picture;
        image.SceneObject.ActiveSelf = picture != Key.None;
    }
}
