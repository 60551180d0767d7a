/*
 * Gives every kind of bubble one base, so that TileEventOverlayView can pool and fill them alike.
 */
namespace Pallmere.Game.Events;

public abstract class TileEventOverlayItemView : Component
{
    public readonly record struct ViewData(ZoneTileEventTileInfo TileInfo, int FlatIndex) : IUiData;

    public readonly record struct CostOverlayItemClickedEvent(int FlatIndex) : IMessage;

    public abstract void Setup(IUiData uiData);
}
