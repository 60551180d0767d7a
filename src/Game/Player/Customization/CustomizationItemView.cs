/*
 * Presents a list item as a figure that wears it. Initialize sets only the lock and the trader's
 * button, so ShowOn has to be called afterwards, and again when the look changes.
 */
using Group = Modules.GameEnums.ZoneTypeNames.Group;

namespace Pallmere.Game.Player;

/// <summary>Shows a hairstyle, face or outfit on the player's own figure.</summary>
public sealed class CustomizationItemView : BaseCustomizationItemView
{
    [UiRef] public PlayerVisualizationView Figure = null!;
    [UiRef] public SceneObject Lock = null!;
    [UiRef] public CustomizationItemEventMerchantGuidanceView GuidanceView = null!;

    [Install] private readonly IInfoService _infoService = null!;

    public override void Initialize(
        CustomizationItemsListView listView, CustomizationItemData itemData, CustomizationItemCallbacks callbacks)
    {
        base.Initialize(listView, itemData, callbacks);
        // A locked item with an offer shows the trader's price instead of the lock.
        Lock.ActiveSelf = itemData is { IsLocked: true, IsAvailableFromEventMerchant: false };
        GuidanceView.Initialize(itemData.IsLocked ? itemData.OfferConfig : null, () => Callbacks?.OnGuidance(this));
    }

    public void ShowOn(ZonePlayerCustomizationState look)
    {
        var wardrobe = _infoService.Player.Customization;
        // A smaller span enlarges the figure: in an element of equal height, a face (1.8 - 1.02 =
        // 0.78) appears 2.5 times as large as an outfit (1.95).
        var (bottom, top) = wardrobe.GetCustomizationGroupForItem(ItemData.Key) switch
        {
            Group.Outfit => (-0.05f, 1.9f),
            Group.Face => (1.02f, 1.8f),
            _ => (0.95f, 1.9f),
        };
        Figure.Frame(bottom, top);
        Figure.UpdatePlayerVisualization(wardrobe.GetAlteredCustomization(look, ItemData.Key), updateBoth: false);
    }
}
