namespace Pallmere.Game.World;

/// <summary>Shows the icon of a type and explains the type when it is pressed.</summary>
public sealed class MapIconView : Component
{
    [UiRef(Own = true)] public ZoneTypeImage Image = null!;
    [UiRef(Own = true)] public TooltipSource TooltipSource = null!;

    public void SetData(Key zoneType, EntityId referenceId, UiViewType tooltipType)
    {
        Image.ZoneType = TooltipSource.ZoneTypeSource = zoneType;
        TooltipSource.ReferenceId = referenceId;
        TooltipSource.TooltipView = tooltipType;
    }
}
