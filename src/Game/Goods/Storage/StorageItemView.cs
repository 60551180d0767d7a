/*
 * Fills one element of the storage list with an item's picture, amount, tooltip and guidance
 * reference.
 */
namespace Pallmere.Game.Goods;

public sealed class StorageItemView : Component
{
    [UiRef(Own = true)] public UiDynamicReferenceComponent UiReferenceComponent = null!;
    [UiRef(Own = true)] public TooltipSource TooltipSource = null!;
    [UiRef] public ZoneTypeImage Image = null!;
    [UiRef] public Label Text = null!;

    /// <summary>
    /// Sets everything that depends on the item, because the storage screen calls this again on
    /// spawned elements, which may then stand for a different item than before.
    /// </summary>
    public void SetData(Key zoneType, int amount, UiViewType tooltipType, Rectangle tooltipPlace)
    {
        UiReferenceComponent.Reference = new UiReferenceKey(Key.UIStorageItem, EntityReference.Invalid, zoneType);
        SceneObject.Name = GameEnum.GetName(zoneType);
        Image.ZoneType = zoneType;
        Text.Text = StringViewFormatter.IntToStringSeparator(amount);
        TooltipSource.TooltipView = tooltipType;
        TooltipSource.ZoneTypeSource = zoneType;
        TooltipSource.IsPersistent = true;
        TooltipSource.Place = tooltipPlace;
    }
}
