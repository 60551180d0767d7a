/*
 * Shows one item of an offer, and highlights it if its type is the given special one.
 */
namespace Pallmere.Game.Events;

public sealed class MazeEventOfferSlotItemView : Component
{
    [UiRef] public RewardImageWithTooltip Offer = null!;
    [UiRef] public SceneObject Highlight = null!;

    public void Set(ZoneIntData item, Key specialType)
    {
        Offer.Set(item, "x");
        Highlight.ActiveSelf = item.ZoneType == specialType;
    }
}
