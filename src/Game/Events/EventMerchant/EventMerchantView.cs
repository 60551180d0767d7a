using Group = Modules.GameEnums.ZoneTypeNames.Group;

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
                view.HideOfferItemView();
                PallmereCoreLogger.Warning(badOffer.Message, this);
            }
        }
    }

    private ILookup<Key, ZoneEventMerchantOfferItemConfig> GetHighlightedOffersByCategory()
    {
        List<(Key Category, ZoneEventMerchantOfferItemConfig Offer)> shown = [];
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

/// <summary>A place at the stall for the goods of one category.</summary>
public abstract class AbstractEventMerchantOfferItemView : Component
{
    public abstract Key Category { get; }

    /// <exception cref="ArgumentException">These goods can't be shown here.</exception>
    public abstract void ShowOfferItemView(IReadOnlyList<ZoneEventMerchantOfferItemConfig> offerItemConfigs);

    public void HideOfferItemView() => SceneObject.ActiveSelf = false;
}

public sealed class EventMerchantOfferItemBuildingView : AbstractEventMerchantOfferItemView
{
    [Install] public IAssetService AssetService = null!;

    public required Key OfferCategory { get; init; }

    public override Key Category => OfferCategory;

    public override void ShowOfferItemView(IReadOnlyList<ZoneEventMerchantOfferItemConfig> offerItemConfigs)
    {
        if (offerItemConfigs is not [var offer])
            throw new ArgumentException($"Expected exactly one offer item config for building view, but got {offerItemConfigs.Count}.");
        if (offer.OfferCategory != OfferCategory)
        {
            throw new ArgumentException(
                $"Offer category for item ({offer.OfferCategory}) does not match category of view ({OfferCategory}).");
        }

        // A costume in the special offer has no model of its own.
        if (!ZoneKeyLookUp.IsInGroup(offer.OfferReward.ZoneType, Group.Buildings))
            return;
        SceneObject.ActiveSelf = true;
        GameUiView.RemoveChildren(Transform);
        AssetService.LoadAsset<Template>(offer.OfferReward.ZoneType, AssetCategory.WorldObjectPrefab, model =>
        {
            if (!this.IsAlive())
                return;
            // An earlier request may have finished meanwhile and added its model.
            GameUiView.RemoveChildren(Transform);
            model?.Instantiate(SceneObject);
        });
    }
}

/// <summary>Shows a figure that wears the hair and the outfit on offer.</summary>
public sealed class EventMerchantOfferItemCostumeView : AbstractEventMerchantOfferItemView
{
    [Install] public IInfoService InfoService = null!;

    public required PlayerVisualizationView PlayerVisualizationView { get; init; }

    public required ZonePlayerCustomizationState DefaultCustomization { get; init; }

    public override Key Category => Key.EventMerchantItemCategoryCostume;

    public override void ShowOfferItemView(IReadOnlyList<ZoneEventMerchantOfferItemConfig> offerItemConfigs)
    {
        var look = DefaultCustomization;
        foreach (var item in offerItemConfigs.Select(static offer => offer.OfferReward.ZoneType))
        {
            look = InfoService.Player.Customization.GetCustomizationGroupForItem(item) switch
            {
                Group.HairStyle => look with { HairStyle = item },
                Group.Outfit => look with { Outfit = item },
                var group => throw new ArgumentException($"Unknown customization group {group} for item {item}"),
            };
        }

        SceneObject.ActiveSelf = true;
        PlayerVisualizationView.UpdatePlayerVisualization(look, updateBoth: true);
    }
}
