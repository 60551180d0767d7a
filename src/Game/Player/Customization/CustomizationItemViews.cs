namespace Pallmere.Game.Player;

/// <param name="Key">A hairstyle, face, outfit or colour.</param>
/// <param name="IsLocked">Whether the player can only try the item on, but not keep it.</param>
/// <param name="OfferConfig">The current offer of an event's trader, if there is one.</param>
public readonly record struct CustomizationItemData(Key Key, bool IsLocked, ZoneEventMerchantOfferItemConfig? OfferConfig = null)
{
    public bool IsAvailableFromEventMerchant => OfferConfig != null;
}

public sealed record CustomizationItemCallbacks(
    Action<BaseCustomizationItemView> OnHold, Action<BaseCustomizationItemView> OnRelease, Action<BaseCustomizationItemView> OnClick,
    Action<BaseCustomizationItemView> OnGuidance);
