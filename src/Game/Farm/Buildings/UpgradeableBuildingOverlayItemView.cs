namespace Pallmere.Game.Farm;

public sealed partial class UpgradeableBuildingOverlayItemView
{
    public readonly record struct UpgradeableBuildingOverlayItemViewData(int UpgradeAmount) : IUiData;
}
