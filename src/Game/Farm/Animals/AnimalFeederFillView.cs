/*
 * Prices feed for an empty trough and sells it, or sends the player to its source. SetInitialData
 * has to run before a button is pressed, because the handlers that OnLoaded attaches read the
 * fields it fills. Both purchases go through Buy and differ only in whether they fill one slot or
 * all of them. The view closes itself after a paid purchase or after guidance that was accepted,
 * and otherwise stays open.
 */
namespace Pallmere.Game.Farm;

/// <summary>Opens when the feed has run out. It sells feed for diamonds or leads the player to where feed is made.</summary>
public sealed class AnimalFeederFillView : GameUiView
{
    private const int PortionAmount = 1;

    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;
    [Install] public IItemDeductionService ItemDeductionService = null!;

    [UiRef] public LocalizedMeshText TroughName = null!;
    [UiRef] public Label Headline = null!;
    [UiRef] public Button GuidanceButton = null!;
    [UiRef] public ZoneTypeImage OnePortionImage = null!;
    [UiRef] public ZoneTypeImage FullFeedImage = null!;
    [UiRef] public Label OnePortionText = null!;
    [UiRef] public Label FullFeedText = null!;
    [UiRef] public PremiumButtonView BuyOnePortionButton = null!;
    [UiRef] public PremiumButtonView BuyFullFeedButton = null!;

    private FeedData _feedData;
    private Key _portionFeedType;

    public override void SetInitialData(IUiData? data)
    {
        _feedData = (FeedData)data!;
        var feeds = InfoService.Stage.AnimalFeed;
        var trough = InfoService.Stage.ZoneType.Get(_feedData.SlotId);
        _portionFeedType = feeds.GetFeedTypeFromSlotType(trough);
        var emptySlots = feeds.GetEmptyFeedingSlotsForFeed(_portionFeedType, TimeService.GetDateTimeNow()).Count;
        var price = InfoService.Player.HardCurrency.CanPayWithHardCurrency([new ZoneIntData(_feedData.FeedType, PortionAmount)])
            .NeededAmount;

        TroughName.Key = UiLoca.LocaName(trough);
        var animal = GameEnum.GetName(InfoService.Stage.Animal.GetAnimalFromFeed(_portionFeedType));
        Headline.Text = $"{Translate($"Animals.FeedingAreaName{animal}")} {Translate("Animals.NoFoodMessage")}";
        OnePortionImage.ZoneType = FullFeedImage.ZoneType = _feedData.FeedType;
        OnePortionText.Text = $"+{PortionAmount}";
        FullFeedText.Text = $"+{emptySlots}";
        BuyOnePortionButton.PremiumPrice = price;
        // At least one portion is charged for in the label, so the button doesn't show a price of
        // 0 when no slot is empty. At 3 diamonds a portion, 4 empty slots cost 12, and 0 empty
        // slots still show 3, but the next line disables the button.
        BuyFullFeedButton.PremiumPrice = price * Math.Max(emptySlots, 1);
        BuyFullFeedButton.PremiumButton.Interactable = emptySlots > 0;
    }

    protected override void OnLoaded()
    {
        GuidanceButton.Clicked.Add(ShowGuidance);
        BuyOnePortionButton.PremiumButton.Clicked.Add(() => Buy(BuyOnePortionButton, fillAllSlots: false));
        BuyFullFeedButton.PremiumButton.Clicked.Add(() => Buy(BuyFullFeedButton, fillAllSlots: true));
    }

    private void ShowGuidance()
    {
        if (GuidanceService.GuideMeTo(_feedData.FeedType, null))
            CloseView();
    }

    /// <summary>
    /// The feed action is only published in the callback of the payment, and UseHardCurrency tells
    /// the simulation how the feed is paid for. SlotId is sent even when all slots are to be
    /// filled.
    /// </summary>
    private void Buy(PremiumButtonView button, bool fillAllSlots) => ItemDeductionService.PayDiamonds(button, () =>
    {
        MessageHub.Publish(new ZoneFeedAnimalAction
        {
            Id = _feedData.SlotId, AnimalFeed = _portionFeedType, FillAllSlots = fillAllSlots, UseHardCurrency = true,
        });
        CloseView();
    });
}
