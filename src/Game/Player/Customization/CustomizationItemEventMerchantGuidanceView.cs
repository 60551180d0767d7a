namespace Pallmere.Game.Player;

/// <summary>Shows the trader's price for a locked item on a button that leads to the trader.</summary>
public sealed class CustomizationItemEventMerchantGuidanceView : Component
{
    [UiRef] public Label AmountText = null!;
    [UiRef] public ZoneTypeImage Currency = null!;
    [UiRef] public Button GuidanceButton = null!;

    private Action? _onGuidanceCallback;

    /// <param name="offer">The offer. Null hides the view.</param>
    /// <param name="onGuidance">Called when the button is clicked.</param>
    public void Initialize(ZoneEventMerchantOfferItemConfig? offer, Action onGuidance)
    {
        _onGuidanceCallback = onGuidance;
        SceneObject.ActiveSelf = offer != null;
        if (offer is { OfferPrice: var price })
        {
            AmountText.Text = $"{price.Value}";
            Currency.ZoneType = price.ZoneType;
        }
    }

    protected override void OnCreated() => GuidanceButton.Clicked.Add(() => _onGuidanceCallback?.Invoke());
}
