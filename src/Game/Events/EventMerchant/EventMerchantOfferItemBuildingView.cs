/*
 * Checks that it was given exactly one offer of its own category, then loads that building's
 * prefab and places it under this view once it arrives.
 */
using Group = Modules.GameEnums.ZoneTypeNames.Group;

namespace Pallmere.Game.Events;

public sealed class EventMerchantOfferItemBuildingView : AbstractEventMerchantOfferItemView
{
    [Install] public IAssetService AssetService = null!;

    public required Key OfferCategory { get; init; }

    public override Key Category => OfferCategory;

    public override void ShowOfferItemView(IReadOnlyList<ZoneEventMerchantOfferItemConfig> offerItemConfigs)
    {
        // The pattern matches only a list of length one, so an empty list and a list of two both
        // throw.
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
            // The asset may arrive after the view has been destroyed, when there is nothing left
            // to attach it to.
            if (!this.IsAlive())
                return;
            // An earlier request may have finished meanwhile and added its model.
            GameUiView.RemoveChildren(Transform);
            // A missing model leaves the view active but empty.
            model?.Instantiate(SceneObject);
        });
    }
}
