namespace Pallmere.Game.Farm;

public sealed partial class VisualProgressionBubbleView
{
    public readonly record struct VisualProgressionBuildingOverlayItemViewData(ZoneTypeNames.Key Type, Transform Transform) : IUiData;
}
