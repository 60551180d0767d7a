namespace Pallmere.Game.Farm;

public sealed class BoatSignboardBubbleView : GameWorldOverlayItemView
{
    [UiRef] public BoatSignboardProductView[] ProductViews = [];
    [UiRef] public CountdownView TimerGroup = null!;

    /// <param name="Products">The goods, and whether the player has enough of each for a crate.</param>
    /// <param name="ReturnsAt">The time of the ferry's return, or null while it is here.</param>
    public sealed record Data(IReadOnlyList<(Key Good, bool IsFillable)> Products, DateTime? ReturnsAt) : IUiData;

    public override void Setup(GameWorldOverlayView.OverlayId overlayId, IUiData? uiData)
    {
        var (products, returnsAt) = (Data)uiData!;
        ProductViews.ShowEach(products, static (view, product) => (view.ResourceIcon.ZoneType, view.Checkmark.ActiveSelf) = product);
        TimerGroup.SceneObject.ActiveSelf = returnsAt != null;
        TimerGroup.StopUpdate();
        if (returnsAt is { } end)
            TimerGroup.StartUpdate(end);
    }
}
