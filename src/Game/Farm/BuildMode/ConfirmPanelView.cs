/*
 * Shows the buttons and the price for the selected object and turns clicks into messages.
 * SetInitialData works everything out from its data and the services, so the panel keeps its state
 * until it is given new data. OnLoaded connects the buttons to the MessageHub; the panel itself
 * places, rotates and removes nothing.
 */
namespace Pallmere.Game.Farm;

/// <param name="Id">The id of the object, which is invalid while something new is being placed.</param>
/// <param name="ItemType">The type of the object, or None while nothing is selected.</param>
/// <param name="ShowText">Whether to show the price, or how many the player has for free.</param>
public readonly record struct ConfirmPanelInitialData(
    EntityId Id, Key ItemType, ZoneFootprintConfig FootprintConfig, bool ValidPosition, bool ShowText, bool AllowRemove,
    bool PlaceAsReward) : IUiData;

/// <summary>The buttons for the selected object. The mode opens the panel again after every change.</summary>
public sealed class ConfirmPanelView : GameUiView
{
    [Install] public IInfoService ZoneInfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public ConfirmPanelTickButton TickButton = null!;
    [UiRef] public ConfirmPanelTickButton PremiumTickButton = null!;
    [UiRef] public PremiumButtonView PremiumTickButtonView = null!;
    [UiRef] public Button RotateButton = null!;
    [UiRef] public Button RemoveButton = null!;
    [UiRef] public Button XButton = null!;
    [UiRef] public SceneObject TextPanel = null!;
    [UiRef] public ZoneTypeImage CostIcon = null!;
    [UiRef] public Label CostText = null!;
    [UiRef] public SceneObject PlacePanel = null!;
    [UiRef] public Label PlaceAmountText = null!;

    /// <summary>
    /// The data must be a ConfirmPanelInitialData; null makes the cast throw.
    /// </summary>
    public override void SetInitialData(IUiData? data)
    {
        var item = (ConfirmPanelInitialData)data!;
        var isEmpty = item.ItemType == Key.None;
        // Domestic animals and an empty selection get neither a rotate nor a remove button.
        var isOnGrid = !isEmpty && !ZoneKeyLookUp.IsInGroup(item.ItemType, ZoneTypeNames.Group.DomesticAnimals);
        ShowPrice(item);
        RotateButton.SceneObject.ActiveSelf = isOnGrid && item.FootprintConfig.RotationType != RotationConfiguration.Fixed;
        // The remove button is hidden while the object is collectable. The time is read only here,
        // so the button doesn't change by itself when that moment comes.
        RemoveButton.SceneObject.ActiveSelf = isOnGrid && item is { AllowRemove: true, FootprintConfig.CanBeRemoved: true }
            && !ZoneInfoService.Stage.Collect.IsCollectable(item.Id, TimeService.GetDateTimeNow(), ignoreUnsupportedTypes: true);
        // With nothing selected, both ticks are enabled whatever ValidPosition says.
        TickButton.Button.Interactable = PremiumTickButton.Button.Interactable = isEmpty || item.ValidPosition;
    }

    protected override void OnLoaded()
    {
        // This signal is raised even while the button is disabled, so the message doesn't prove
        // that the position is valid.
        TickButton.OnClickIgnoreInteractable.Add(() => MessageHub.Publish(new BuildConfirmPanelTickEvent()));
        PremiumTickButton.OnClickIgnoreInteractable.Add(() => MessageHub.Publish(new BuildConfirmPanelTickEvent(PremiumTickButtonView)));
        RotateButton.Clicked.Add(() => MessageHub.Publish(new BuildConfirmPanelRotateEvent()));
        RemoveButton.Clicked.Add(() => MessageHub.Publish(new BuildConfirmPanelRemoveEvent()));
        XButton.Clicked.Add(() => MessageHub.Publish(new BuildConfirmPanelCancelEvent()));
    }

    private void ShowPrice(ConfirmPanelInitialData item)
    {
        // Free copies take the place of the price: 3 free show the amount, 0 free show the cost.
        // Without ShowText, free is 0 and hasPrice is false, so both panels are hidden.
        var free = item.ShowText ? FreeAmountOf(item) : 0;
        var hasPrice = item.ShowText && free == 0;
        // Costs[0] needs at least one cost. Only this first one is shown, and its currency decides
        // which tick appears.
        var price = hasPrice ? ZoneInfoService.Stage.Pricing.GetPrice(item.ItemType).Costs[0] : default;
        var isPremium = price.ZoneType == Key.HardCurrency;

        TextPanel.ActiveSelf = hasPrice;
        PlacePanel.ActiveSelf = free > 0;
        TickButton.SceneObject.ActiveSelf = !isPremium;
        PremiumTickButton.SceneObject.ActiveSelf = isPremium;
        PlaceAmountText.Text = StringViewFormatter.IntToStringSeparator(free);
        if (hasPrice)
        {
            CostIcon.ZoneType = price.ZoneType;
            CostText.Text = StringViewFormatter.IntToStringSeparator(price.Value);
        }

        if (isPremium)
            PremiumTickButtonView.PremiumPrice = price.Value;
    }

    /// <summary>
    /// The two amounts come from different services, so PlaceAsReward must match the way the object
    /// is being placed.
    /// </summary>
    private int FreeAmountOf(ConfirmPanelInitialData item) => item.PlaceAsReward
        ? ZoneInfoService.Player.RewardOverview.GetAmount(item.ItemType)
        : ZoneInfoService.Stage.BuildMode.GetFreeAmount(item.ItemType);
}
