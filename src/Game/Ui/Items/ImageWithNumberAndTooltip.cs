/*
 * Keeps the tooltip on the same item as the picture by extending SetZoneType, which the inherited
 * Set methods call.
 */
namespace Pallmere.Game.Ui;

/// <summary>Also has a tooltip about the item.</summary>
public sealed class ImageWithNumberAndTooltip : ImageWithNumber
{
    [UiRef(Own = true)] public TooltipSource TooltipSource = null!;

    public override void SetZoneType(Key zoneType)
    {
        base.SetZoneType(zoneType);
        SetTooltip(zoneType);
    }

    /// <summary>
    /// Changes only the tooltip; the picture keeps its item until SetZoneType is called.
    /// </summary>
    public void SetTooltip(Key zoneType) => TooltipSource.ZoneTypeSource = zoneType;

    public void SetZoneTypeAndAmount(Key zoneType, int amount) => Set(zoneType, amount);

    public void SetTooltipViewType(UiViewType viewType) => TooltipSource.TooltipView = viewType;
}
