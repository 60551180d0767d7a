namespace Pallmere.Game.Farm;

/// <summary>Shows how many further levels of a building the player can afford.</summary>
public sealed class UpgradeableBuildingOverlayItemView : GameWorldOverlayItemView
{
    [UiRef] public Label UpgradeAmount = null!;
    [UiRef] public SceneObject UpgradeAmountContainer = null!;

    public override void Setup(GameWorldOverlayView.OverlayId overlayId, IUiData? uiData) =>
        UpdateBubbleContent(((UpgradeableBuildingOverlayItemViewData)uiData!).UpgradeAmount);

    public void UpdateBubbleContent(int upgradeAmount)
    {
        UpgradeAmountContainer.ActiveSelf = upgradeAmount > 1;
        UpgradeAmount.Text = $"{upgradeAmount}x";
    }

    public readonly record struct UpgradeableBuildingOverlayItemViewData(int UpgradeAmount) : IUiData;
}
