/*
 * Starts from DefaultCustomization, puts the hair style and the outfit on offer into it, and
 * passes the finished look to PlayerVisualizationView.
 */
using Group = Modules.GameEnums.ZoneTypeNames.Group;

namespace Pallmere.Game.Events;

/// <summary>Shows a figure that wears the hair and the outfit on offer.</summary>
public sealed class EventMerchantOfferItemCostumeView : AbstractEventMerchantOfferItemView
{
    [Install] public IInfoService InfoService = null!;

    public required PlayerVisualizationView PlayerVisualizationView { get; init; }

    public required ZonePlayerCustomizationState DefaultCustomization { get; init; }

    public override Key Category => Key.EventMerchantItemCategoryCostume;

    public override void ShowOfferItemView(IReadOnlyList<ZoneEventMerchantOfferItemConfig> offerItemConfigs)
    {
        // The with expressions below make copies, so DefaultCustomization keeps its value and each
        // call starts from it again.
        var look = DefaultCustomization;
        foreach (var item in offerItemConfigs.Select(static offer => offer.OfferReward.ZoneType))
        {
            // Later items win: of two hair styles in the list, only the second is worn. Any other
            // group throws before the figure is updated.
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
