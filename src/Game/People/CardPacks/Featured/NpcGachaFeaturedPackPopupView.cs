/*
 * Fills the offer from the featured pack's data and handles its purchase. SetData stores the pack,
 * its first character and the end time, and the button handlers read these fields when clicked. A
 * purchase first goes through the deduction service, whose callback then publishes the buy action.
 * Disabling the popup stops its timer and closes the detail screen that it may have opened.
 */
namespace Pallmere.Game.People;

/// <summary>Offers a featured pack. It shows the characters in it, the abilities of the first one, and the price.</summary>
public sealed class NpcGachaFeaturedPackPopupView : CharacterWidget
{
    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public IItemDeductionService ItemDeductionService = null!;

    [UiRef] public Button[] CloseButtons = [];
    [UiRef] public TimerWithColor OfferTimer = null!;
    [UiRef] public LocalizedMeshText GachaPackNameText = null!;
    [UiRef] public RiftThemedImageContainer NpcElement = null!;
    [UiRef] public LocalizedMeshText NpcNameText = null!;
    [UiRef] public LocalizedMeshText NpcRarityText = null!;
    [UiRef] public NpcFigureView[] FeaturedNpcs = [];
    [UiRef] public BoostIconWithText[] Boosts = [];
    [UiRef] public Button FriendshipOverviewButton = null!;
    [UiRef] public Button PackDetailsButton = null!;
    [UiRef] public PremiumButtonView Buy1Button = null!;
    [UiRef] public PremiumButtonView BuyMoreButton = null!;

    public UiViewType FriendshipOverviewScreenViewType = null!;
    public UiViewType PackDetailScreenViewType = null!;
    public Sprite? SpeedBoostIcon;
    public Sprite? AmountBoostIcon;
    public Sprite? RefundBoostIcon;
    public int BuyMoreAmount = 10;

    private Key _offeredGachaPack;
    private Key _mainFeaturedNpc;
    private DateTime _offerEndTime;

    /// <summary>
    /// Can be called again for another pack, as the click handlers are added once in OnCreated and
    /// keep no pack of their own.
    /// </summary>
    public void SetData(Key featuredGachaPack)
    {
        var featured = Player.FeaturedGachaPackInfo.GetFeaturedNpcs(featuredGachaPack);
        var price = InfoService.GameDesign.ZoneFeaturedGachaPacksConfig.PremiumPrice;
        _offeredGachaPack = featuredGachaPack;
        _mainFeaturedNpc = featured[0];
        _offerEndTime = Player.FeaturedGachaPackInfo.GetOfferEndTime(Now);
        Buy1Button.PremiumPrice = price;
        // With a pack price of 50 and an amount of 10, this button shows and later deducts 500.
        BuyMoreButton.PremiumPrice = price * BuyMoreAmount;
        GachaPackNameText.Key = UiLoca.LocaName(featuredGachaPack);
        OfferTimer.StopTimerUpdate();
        OfferTimer.StartTimerUpdate(() => _offerEndTime - Now);

        // A character without a theme hides the whole element, so what is applied to it next can't
        // be seen.
        NpcElement.SceneObject.ActiveSelf = Player.NpcGachaNpcInfo.TryGetNpcTheme(_mainFeaturedNpc, out var theme);
        NpcElement.ApplyThemedImages(theme);
        NpcNameText.Key = UiLoca.LocaName(_mainFeaturedNpc);
        NpcRarityText.Key = UiLoca.LocaName(Player.NpcGachaInfo.GetNpcRarity(_mainFeaturedNpc));

        // Asks for the boosts at level 1, whatever level the player's own character has.
        Player.NpcGachaBoost.TryGetAllBoostConfigTypesForNpcLevel(_mainFeaturedNpc, 1, out var boosts);
        Boosts.ShowEach(boosts, (line, boost) =>
        {
            line.BoostIcon.Sprite = GetBoostIcon(boost);
            line.BoostTargetText.Key = UiLoca.LocaName(boost.Target);
        });
        FeaturedNpcs.ShowEach(featured, static (figure, npc) => figure.Show(npc));
    }

    protected override void OnCreated()
    {
        PackDetailsButton.Clicked.Add(() =>
            UiService.OpenUi(
                PackDetailScreenViewType, new NpcGachaPackDetailView.NpcGachaPackDetailViewUiData(_offeredGachaPack, null, _offerEndTime)));
        FriendshipOverviewButton.Clicked.Add(() =>
            MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(
                FriendshipOverviewScreenViewType, new NpcGachaOverviewScreen.ViewData(_mainFeaturedNpc))));
        Buy1Button.PremiumButton.Clicked.Add(() => Buy(1, Buy1Button));
        BuyMoreButton.PremiumButton.Clicked.Add(() => Buy(BuyMoreAmount, BuyMoreButton));
    }

    protected override void OnDisabled()
    {
        OfferTimer.StopTimerUpdate();
        // The service may have been shut down before this popup is disabled, and then it isn't
        // called.
        if (UiService is not IBaseService { IsActive: false })
            UiService.CloseUi(PackDetailScreenViewType);
    }

    /// <summary>
    /// A boost of another kind gets no icon, but its target text is still shown.
    /// </summary>
    private Sprite? GetBoostIcon(IZoneBoostConfig boostConfig) => boostConfig switch
    {
        ZoneProcessSpeedBoostConfig => SpeedBoostIcon,
        ZoneProductionAmountBoostConfig => AmountBoostIcon,
        ZoneProductionAdditionalResourceBoostsConfig => RefundBoostIcon,
        _ => null,
    };

    /// <summary>
    /// Takes the cost from the button, so the player pays the price that was displayed. The offer's
    /// end is also the time limit for the deduction.
    /// </summary>
    private void Buy(int amount, PremiumButtonView button) => ItemDeductionService.Deduct(new()
    {
        Costs = [new ZoneIntData(Key.HardCurrency, button.PremiumPrice)],
        PremiumButton = button,
        TimeOut = _offerEndTime,
        OnPlayerExecuteDeductionAction = _ => PurchasePacks(amount),
    });

    private void PurchasePacks(int amount)
    {
        // Checks the time again, because the player can take until after the end of the offer to
        // confirm.
        if (Now < _offerEndTime)
            MessageHub.Publish(new ZoneBuyFeaturedGachaPackAction { PackType = _offeredGachaPack, Amount = amount });
    }
}
