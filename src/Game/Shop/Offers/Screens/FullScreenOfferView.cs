namespace Pallmere.Game.Shop;

/// <summary>Shows the limited offers, with a tab for each sale, beginning with the newest, and arrows to move within a sale.</summary>
public sealed class FullScreenOfferView : Component
{
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;

    [UiRef] public SceneObject Content = null!;
    [UiRef] public CashShopFullScreenOfferCard FullScreenOfferCard = null!;

    /// <summary>The card of the previous offer while it moves away.</summary>
    [UiRef] public CashShopFullScreenOfferCard LeavingCard = null!;

    [UiRef] public CashShopFullScreenOfferToggleButton[] FullScreenOfferToggleButtons = [];
    [UiRef] public CarouselDotsView MultiOfferDots = null!;
    [UiRef] public Button FullscreenOfferLeftButton = null!;
    [UiRef] public Button FullscreenOfferRightButton = null!;
    [UiRef] public SceneObject[] PartyParticles = [];

    private int _sale;
    private int _offer;
    private bool _showsTabs;

    public void Show(ShopOffer? focus, bool showsTabs)
    {
        var sales = FindSales();
        _showsTabs = showsTabs;
        LeavingCard.SceneObject.ActiveSelf = false;
        _sale = Math.Max(0, sales.FindIndex(sale => sale.Exists(IsFocus)));
        _offer = sales.Count > 0 ? Math.Max(0, sales[_sale].FindIndex(IsFocus)) : 0;

        bool IsFocus(ShopOffer offer) => offer.ProductId == focus?.ProductId;
    }

    /// <returns>How many sales there are.</returns>
    public int UpdateView()
    {
        var sales = FindSales();
        if (sales.Count == 0)
            return 0;

        _sale = _sale < sales.Count ? _sale : 0;
        var offers = sales[_sale];
        _offer = Math.Clamp(_offer, 0, offers.Count - 1);
        Content.ActiveSelf = true;
        FullScreenOfferToggleButtons.ShowEach(_showsTabs ? sales : [], (tab, sale) => tab.UpdateButton(sale[0], sale == offers));
        FullScreenOfferCard.SetData(offers[_offer]);
        FullscreenOfferLeftButton.SceneObject.ActiveSelf = _offer > 0;
        FullscreenOfferRightButton.SceneObject.ActiveSelf = _offer < offers.Count - 1;
        MultiOfferDots.InitCarousel(offers.Count > 1 ? offers.Count : 0, _offer);
        foreach (var particles in PartyParticles)
            particles.ActiveSelf = FullScreenOfferUtils.GetOfferSettingById(offers[_offer].OfferId).ShowPartyParticles;
        return sales.Count;
    }

    protected override void OnCreated()
    {
        FullscreenOfferLeftButton.Clicked.Add(() => Swipe(-1));
        FullscreenOfferRightButton.Clicked.Add(() => Swipe(1));
        foreach (var (index, tab) in FullScreenOfferToggleButtons.Index())
            tab.Button.Clicked.Add(() => FullScreenOfferTogglePressed(index));
    }

    private List<List<ShopOffer>> FindSales() =>
    [
        .. ShopModel.GroupOffersBySale(ShopServiceWrapper.ShopModel.GetAvailableShopOffersByPage(OfferType.FullScreenOffers))
            .OrderByDescending(sale => sale[0].CreatedAt),
    ];

    private void FullScreenOfferTogglePressed(int index)
    {
        _sale = index;
        _offer = 0;
        UpdateView();
        FullScreenOfferCard.Moves.SetTrigger("Appear");
    }

    private void Swipe(int direction)
    {
        LeavingCard.SceneObject.ActiveSelf = true;
        LeavingCard.Moves.SetBool("IsLeaving", true);
        LeavingCard.SetData(FullScreenOfferCard.ShopOffer!);
        _offer += direction;
        UpdateView();
        LeavingCard.Moves.SetTrigger(direction > 0 ? "ToLeft" : "ToRight");
        FullScreenOfferCard.Moves.SetTrigger(direction > 0 ? "FromRight" : "FromLeft");
    }
}

public sealed class CashShopFullScreenOfferToggleButton : Component
{
    [UiRef(Own = true)] public Button Button = null!;
    [UiRef] public ZoneTypeImage Image = null!;
    [UiRef] public CountdownView OfferTimer = null!;
    [UiRef] public SceneObject SelectedMark = null!;

    public void UpdateButton(ShopOffer offer, bool isActiveTab)
    {
        Image.ZoneType = CashShopUtils.GetOfferHudButtonImageType(offer);
        SelectedMark.ActiveSelf = isActiveTab;
        OfferTimer.CountDownTo(offer.ExpireAt);
    }

    protected override void OnDisabled() => OfferTimer.StopUpdate();
}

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
        var (look, rewards) = (FullScreenOfferUtils.GetOfferSettingById(offer.OfferId), offer.RewardResources);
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
