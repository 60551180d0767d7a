/*
 * Runs the special offer through a small state chart. Refresh reads the offer, prepares the
 * button, the background and the timer, and starts a new chart, in which a choice leads to
 * ActiveOffer or, when the offer is bought out or gone, to NextOfferInState. A confirmed purchase
 * or the end of the event moves the chart to WaitForAnimation, after which ReadOffer runs and the
 * choice is made again. The choice, the display and the purchase share _offerItems, which
 * ReadOffer replaces. Refresh and OnClosed both stop the running chart first.
 */
using Group = Modules.GameEnums.ZoneTypeNames.Group;

namespace Pallmere.Game.Events;

/// <summary>Shows the trader's special offer: a building that can be turned around, or a costume on the player's own figure.</summary>
public sealed class EventMerchantSpotlightOfferView : EventMerchantPanel
{
    private const float AnimationSeconds = 0.15f;

    [Install] public IAssetService AssetService = null!;
    [Install] public IPallmereTooltipService TooltipService = null!;

    [UiRef] public Label NameText = null!;
    [UiRef] public SceneObject BuildingUiRoot = null!;
    [UiRef] public ZoneType3dUI Building3dUi = null!;
    [UiRef] public TooltipSource BuildingUiTooltip = null!;
    [UiRef] public SceneObject CostumeUiRoot = null!;
    [UiRef] public PlayerVisualizationView PlayerPortrait = null!;
    [UiRef] public SceneObject BackgroundCustomizationRoot = null!;
    [UiRef] public CostButtonWidget BuyButton = null!;

    /// <summary>An animation that plays while the player can pay.</summary>
    [UiRef] public SimpleUiAnimation BuyButtonAnimation = null!;

    /// <summary>Shows the button when "CanBuy" is set, and the stamp when "IsSoldOut" is.</summary>
    [UiRef] public Animator Animator = null!;

    public int PlayerAnimationActivity = 5;

    private readonly IStateChartEvent _viewDisabledEvent = StateChartFactory.CreateEvent("ViewDisabledEvent");
    private readonly IStateChartEvent _buyOfferEvent = StateChartFactory.CreateEvent("BuyOfferEvent");
    /// <summary>
    /// Raised by OnEventEnded, not by Timer when its countdown reaches zero.
    /// </summary>
    private readonly IStateChartEvent _offerTimerFinishedEvent = StateChartFactory.CreateEvent("OfferTimerFinishedEvent");
    private IStateChart? _statemachine;
    /// <summary>
    /// The first item stands for the whole offer: its price, purchase limit and EntityId are used
    /// even when a costume has several parts.
    /// </summary>
    private List<ZoneEventMerchantOfferItemConfig> _offerItems = [];

    private IZoneEventMerchantSpotlightOfferInfo Offers => InfoService.Player.EventMerchantSpotlightOffer;

    private bool IsBuildingSpotlightOffer =>
        _offerItems.Exists(static item => ZoneKeyLookUp.IsInGroup(item.OfferReward.ZoneType, Group.Buildings));

    protected override void OnOpening()
    {
        Refresh();
        MessageHub.Subscribe<EventMerchantSpotlightOfferService.EventLoadedEvent>(_ => Refresh(), this);
        MessageHub.Subscribe<EventMerchantSpotlightOfferService.EventEndedEvent>(_ => OnEventEnded(), this);
        // The player's balance may have crossed the price, so the button's animation is decided
        // again.
        MessageHub.Subscribe<ZoneItemAddedOrRemovedEvent>(_ => SetupBuyButton(), this);
    }

    protected override void OnClosed()
    {
        StopStateChart();
        base.OnClosed();
    }

    private void Refresh()
    {
        StopStateChart();
        var config = ReadOffer();
        if (_offerItems.Count == 0)
        {
            ShowContent(false);
            return;
        }

        SetupBuyButton();
        LoadBackground(config.CustomizationType);
        StartTimer(Offers);
        _statemachine = StateChartFactory.Create(editor =>
        {
            // The outer state lets _viewDisabledEvent end the nested chart from whichever state it
            // is in.
            var active = editor.StateUntil("ViewActive", _viewDisabledEvent);
            active.Nest(SetupViewStateChart);
        });
        _statemachine.Start();
        MessageHub.Publish(new ZoneEventMerchantSpotlightOfferSeenEvent { Category = _offerItems[0].OfferCategory });
    }

    private void SetupViewStateChart(IStateChartEditor editor)
    {
        var choice = editor.Choice("HasActiveSpotlightOfferChoice");
        var offer = editor.State("ActiveOffer");
        var nextOffer = editor.State("NextOfferInState");
        var waiting = editor.State("WaitForAnimation");

        editor.Initial().Transition().Target(choice);
        // This is also false for an empty list, so an ended event takes the else branch, where
        // ShowOffer shows the placeholder instead of a sold-out offer.
        choice.Transition()
            .Condition(() => _offerItems is [var first, ..] && !Offers.IsOfferMaxPurchaseReached(first, out _))
            .Target(offer);
        choice.Transition().ElseCondition().Target(nextOffer);
        offer.Entry(() => ShowOffer(isSoldOut: false));
        // Leaving by either event disables the button at once, so it takes no clicks during the
        // delay.
        offer.Exit(HideBuyButton);
        offer.Event(_buyOfferEvent).Target(waiting);
        offer.Event(_offerTimerFinishedEvent).Target(waiting);
        nextOffer.Entry(() => ShowOffer(isSoldOut: true));
        nextOffer.Event(_offerTimerFinishedEvent).Target(waiting);
        // An offer with a purchase limit of two comes back to ActiveOffer after the first purchase
        // and goes to NextOfferInState after the second.
        waiting.TransitionDelayed(editor.Step("GetNewOfferState", choice, () => ReadOffer()), AnimationSeconds);
    }

    /// <summary>
    /// The list becomes empty when no offer is running, so a caller has to check _offerItems before
    /// it uses the returned config.
    /// </summary>
    private ZoneEventMerchantSpotlightOfferConfig ReadOffer()
    {
        _offerItems = Offers.TryGetRunningSpotlightOfferConfig(out var config) ? config.OfferItems : [];
        return config;
    }

    private void StopStateChart()
    {
        _statemachine?.Trigger(_viewDisabledEvent);
        _statemachine = null;
    }

    private void OnEventEnded()
    {
        Timer.StopTimerUpdate();
        MainHudService.CloseConfirmationPopUp();
        // The chart does the rest: after the delay it reads the offer again and, with none
        // running, shows the placeholder.
        _statemachine?.Trigger(_offerTimerFinishedEvent);
    }

    private void SetupBuyButton()
    {
        if (_offerItems is not [var first, ..])
            return;
        BuyButton.SetInitialData(first.OfferPrice, OnBuyButtonClicked);
        if (CanPay(first.OfferPrice))
            BuyButtonAnimation.Play(backwards: false);
        else
            BuyButtonAnimation.Stop(reset: true);
    }

    private void LoadBackground(Key customizationType) =>
        AssetService.LoadAsset<Template>(customizationType, AssetCategory.UiDecorationPrefab, background =>
    {
        // The old background is removed only once the new one is here, so a failed load leaves it
        // in place.
        if (!this.IsAlive() || background == null)
            return;
        GameUiView.RemoveChildren(BackgroundCustomizationRoot.Transform);
        background.Instantiate(BackgroundCustomizationRoot);
    });

    private void ShowOffer(bool isSoldOut)
    {
        ShowContent(_offerItems.Count > 0);
        if (_offerItems is not [{ OfferReward.ZoneType: var reward }, ..])
            return;

        NameText.Text = UiLoca.NameOf(reward);
        BuyButton.Interactable = !isSoldOut;
        Animator.SetBool("CanBuy", !isSoldOut);
        Animator.SetBool("IsSoldOut", isSoldOut);
        BuildingUiRoot.ActiveSelf = IsBuildingSpotlightOffer;
        CostumeUiRoot.ActiveSelf = !IsBuildingSpotlightOffer;
        if (IsBuildingSpotlightOffer)
        {
            Building3dUi.SetZoneTypeAndCategory(BuildingUiTooltip.ZoneTypeSource = reward, AssetCategory.WorldObjectPrefab);
            TooltipService.SetupTooltipSourceForReward(reward, BuildingUiTooltip);
            return;
        }

        var wardrobe = InfoService.Player.Customization;
        // Starts from the player's current look and applies the items one after another, so a hair
        // style and an outfit both end up on the figure. An item of no customization group leaves
        // the look unchanged.
        PlayerPortrait.OpenView(_offerItems.Aggregate(wardrobe.Customization, (look, item) =>
            wardrobe.GetCustomizationGroupForItem(item.OfferReward.ZoneType) == Group.None
                ? look
                : wardrobe.GetAlteredCustomization(look, item.OfferReward.ZoneType)));
        PlayerPortrait.TriggerActivity(PlayerAnimationActivity);
    }

    private void HideBuyButton()
    {
        BuyButton.Interactable = false;
        Animator.SetBool("CanBuy", false);
    }

    private void OnBuyButtonClicked(ZoneIntData price)
    {
        if (CanPay(price))
            Confirm(BuyButton, OnConfirmed);
        else
            OpenGuidancePopup?.Invoke();
    }

    private void OnConfirmed()
    {
        // Takes the chart out of ActiveOffer. The choice is made again only after the delay, when
        // the purchase below has been published.
        _statemachine?.Trigger(_buyOfferEvent);
        MessageHub.Publish(new ZoneEventMerchantSpotlightOfferPurchaseAction { OfferEntityId = _offerItems[0].EntityId });
    }
}
