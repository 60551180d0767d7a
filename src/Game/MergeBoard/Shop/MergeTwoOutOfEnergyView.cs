/*
 * Fills the popup for one kind of energy. SetInitialData settles which energy it is, finds an
 * offer for it, writes its name and refill time into the texts, and hands the offer to OfferView.
 * A completed purchase closes the popup through the callback given to that slot.
 */
namespace Pallmere.Game.MergeBoard;

/// <summary>Tells the player how fast an energy regenerates, and offers more of it.</summary>
public sealed partial class MergeTwoOutOfEnergyView : GameUiView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IMergeTwoEnergyViewService MergeEnergyViewService = null!;
    [Install] public IEnergyViewService ExplorationEnergyViewService = null!;

    [UiRef] public Label HeaderText = null!;
    [UiRef] public Label DescriptionText = null!;
    [UiRef] public Label EnergyProductionText = null!;
    [UiRef] public MergeTwoShopEnergySlotView OfferView = null!;

    /// <summary>The energy that is shown when a tutorial opens the popup without data.</summary>
    public Key TutorialEnergyZoneType;

    /// <summary>Returns the first offer that contains this energy.</summary>
    public static ZoneMergeTwoEnergyShopItemConfig? FindOffer(ZoneMergeTwoShopConfig shop, Key energy) =>
        shop.EnergyShop.EnergyItems?.FindAll(offer => offer.Reward.ZoneType == energy) is [var first, ..] ? first : null;

    public override void SetInitialData(IUiData? data)
    {
        // Null and data of another type both lead to the tutorial's energy.
        var energy = (data as UiData?)?.ZoneType ?? TutorialEnergyZoneType;
        // Runs before any text is set, so an energy without an offer stops here instead of showing
        // a half-filled popup.
        var offer = FindOffer(InfoService.GameDesign.MergeTwoShopConfig, energy)
            ?? throw new InvalidOperationException($"The merge shop has no offer of {energy}.");
        var name = UiLoca.NameOf(energy);
        // Every energy other than MergeTwoEnergy takes its refill time from the exploration
        // service.
        var source = energy == Key.MergeTwoEnergy ? MergeEnergyViewService : ExplorationEnergyViewService;
        var refillTime = StringViewFormatter.TimeToString(source.GetEnergyFillDuration(TimeService.GetDateTimeNow()));

        HeaderText.Text = Loca.GetText("ui.merge.outOfEnergy.title", name);
        DescriptionText.Text = Loca.GetText("ui.merge.outOfEnergy.description", name);
        EnergyProductionText.Text = Loca.GetText("ui.merge.outOfEnergy.refill", 1, name, refillTime);
        OfferView.SetData(offer, name, onBuyComplete: CloseView);
        // Has to follow SetData, which sets the price that this message reports.
        MessageHub.Publish(new LowEnergyOfferPopupOpenedEvent(energy, OfferView.BuyButton.PremiumPrice));
    }
}
