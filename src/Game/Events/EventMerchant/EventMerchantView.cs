/*
 * Switches the stall between its active and inactive objects and fills its places with running
 * offers. SetActive clears the places and then, if the stall is active, groups the offers by
 * category and hands each place the group of its own category. Offers are read only during
 * SetActive, so the stall shows a change in them only after another call.
 */
namespace Pallmere.Game.Events;

/// <summary>The stall of the event's trader, on which some of his goods are displayed.</summary>
public sealed class EventMerchantView : Component
{
    [Install] public IInfoService InfoService = null!;

    public required SceneObject EventMerchantActive { get; init; }

    public required SceneObject EventMerchantInactive { get; init; }

    public required IReadOnlyList<AbstractEventMerchantOfferItemView> OfferItemViews { get; init; }

    public void SetActive(bool isActive)
    {
        EventMerchantActive.ActiveSelf = isActive;
        EventMerchantInactive.ActiveSelf = !isActive;
        // The refill below touches only places whose category has an offer, so without this step
        // an expired offer would stay visible in the others.
        foreach (var view in OfferItemViews)
            view.HideOfferItemView();
        if (isActive)
            ShowHighlightedOffers();
    }

    private void ShowHighlightedOffers()
    {
        var offers = GetHighlightedOffersByCategory();
        foreach (var view in OfferItemViews.Where(view => offers.Contains(view.Category)))
        {
            try
            {
                view.ShowOfferItemView([.. offers[view.Category]]);
            }
            catch (ArgumentException badOffer)
            {
                // A bad offer empties just its own place, and the loop goes on with the next one.
                // Exceptions of other types end the loop.
                view.HideOfferItemView();
                PallmereCoreLogger.Warning(badOffer.Message, this);
            }
        }
    }

    private ILookup<Key, ZoneEventMerchantOfferItemConfig> GetHighlightedOffersByCategory()
    {
        List<(Key Category, ZoneEventMerchantOfferItemConfig Offer)> shown = [];
        // At most one spotlight item is kept, and it is filed under the spotlight key, not under
        // its own OfferCategory as the items below are.
        if (InfoService.Player.EventMerchantSpotlightOffer.TryGetRunningSpotlightOfferConfig(out var spotlight))
            shown.AddRange(spotlight.OfferItems.Take(1).Select(static offer => (Key.EventMerchantItemCategorySpotlight, offer)));
        if (InfoService.Player.EventMerchantCategoryOffer.TryGetRunningCategoryOfferConfig(out var categories))
        {
            shown.AddRange(
                categories.OfferItems.Where(static offer => offer.IsShownInEventArea).Select(static offer => (offer.OfferCategory, offer)));
        }

        return shown.ToLookup(static entry => entry.Category, static entry => entry.Offer);
    }
}
