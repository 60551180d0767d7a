namespace Pallmere.Game.Ui;

/// <summary>Shows what the player has sown or fed, falling down.</summary>
public sealed class SeedIconOverlayView : FeedbackOverlayView
{
    [UiRef] public ZoneTypeImage Icon = null!;

    protected override void Show(IUiData? uiData)
    {
        Content?.LocalPosition = Vector3.Zero;
        Icon.ZoneType = ((DeductionOverlayView.CostViewData)uiData!).ZoneIntData.ZoneType;
    }
}
