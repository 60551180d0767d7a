namespace Pallmere.Game.Farm;

public sealed partial class FinishedProductionOverlayItemView
{
    public readonly record struct FinishedProductionViewData(List<ZoneTypeNames.Key> FinishedProductions) : IUiData;
}
