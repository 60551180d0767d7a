namespace Pallmere.Game.Farm;

/// <summary>Shows what a producer that works by itself has run out of.</summary>
public sealed class FuelBubbleView : GameWorldOverlayItemView
{
    [UiRef] public ItemWarningIconView Sign = null!;

    public sealed record Data(Key Fuel) : IUiData;

    public override void Setup(GameWorldOverlayView.OverlayId overlayId, IUiData? uiData) => Sign.InitZoneType(((Data)uiData!).Fuel);
}
