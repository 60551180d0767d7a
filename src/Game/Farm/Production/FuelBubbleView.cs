namespace Pallmere.Game.Farm;

/// <summary>Shows the fuel that an automatic producer needs.</summary>
public sealed class FuelBubbleView : GameWorldOverlayItemView
{
    [UiRef] public ItemWarningIconView Sign = null!;

    public sealed record Data(Key Fuel) : IUiData;

    public override void Setup(GameWorldOverlayView.OverlayId overlayId, IUiData? uiData) => Sign.InitZoneType(((Data)uiData!).Fuel);
}
