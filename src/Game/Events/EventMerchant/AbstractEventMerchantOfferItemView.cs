namespace Pallmere.Game.Events;

/// <summary>A place at the stall for the goods of one category.</summary>
public abstract class AbstractEventMerchantOfferItemView : Component
{
    public abstract Key Category { get; }

    /// <exception cref="ArgumentException">These goods can't be shown here.</exception>
    public abstract void ShowOfferItemView(IReadOnlyList<ZoneEventMerchantOfferItemConfig> offerItemConfigs);

    public void HideOfferItemView() => SceneObject.ActiveSelf = false;
}
