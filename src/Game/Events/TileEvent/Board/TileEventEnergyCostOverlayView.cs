/*
 * Registers and removes the energy price bubbles of the board's tiles through the overlay service,
 * which holds the only record of what is shown. Showing runs over a rectangle of coordinates and
 * leaves it to ShowEnergyCostBubble to judge the single tile; hiding goes through the registered
 * overlays instead.
 */
namespace Pallmere.Game.Events;

/// <summary>Decides which tiles show how much energy they cost.</summary>
internal sealed class TileEventEnergyCostOverlayView(TileEventSceneView scene, ITileEventOverlayService overlays, IInfoService infoService)
{
    private const int EnergyCostBubblePerimeter = 1;

    private static readonly Vector3 Offset = new(0, 0.5f, 0);

    private IZoneTileEventInfo Board => infoService.Player.TileEvents;

    public void ShowAllEnergyCostBubbles()
    {
        var (width, height) = Board.GetStageDimensions();
        ShowEnergyCostBubbles((0, 0), (width - 1, height - 1));
    }

    /// <summary>
    /// Shows the prices of the tiles beside this one, and hides all others. The price of this tile doesn't change until it is shown again.
    /// </summary>
    public void ShowEnergyCostBubbleOnAdjacentTiles(ZoneTileEventTileInfo tile)
    {
        HideEnergyCostBubbles(except: tile.GridPositionFlatIndex);
        var (x, y) = Board.GetTileCoordinatesFromFlatIndex(tile.GridPositionFlatIndex);
        // For a tile at (2, 3) the square runs from (1, 2) to (3, 4). It includes the corners and
        // the tile itself, which is registered again only if it still meets the conditions below.
        const int Reach = EnergyCostBubblePerimeter;
        ShowEnergyCostBubbles((x - Reach, y - Reach), (x + Reach, y + Reach));
    }

    public void HideEnergyCostBubble(int flatIndex) =>
        overlays.UnregisterOverlay(new TileOverlayId(flatIndex, TileEventOverlayType.EnergyCost));

    public void HideAllEnergyCostBubbles() => HideEnergyCostBubbles(except: null);

    private void HideEnergyCostBubbles(int? except)
    {
        if (!overlays.IsActive)
            return;
        // Works on a copy of the ids, because unregistering changes the collection they come from.
        foreach (var id in overlays.GetOverlayEntities().Select(static entity => entity.Id).ToArray())
        {
            // If the exception is null, the comparison holds for any cell, so no price is spared.
            if (id.OverlayType == TileEventOverlayType.EnergyCost && id.CellId != except)
                overlays.UnregisterOverlay(id);
        }
    }

    private void ShowEnergyCostBubbles((int X, int Y) first, (int X, int Y) last)
    {
        for (var y = first.Y; y <= last.Y; y++)
        {
            for (var x = first.X; x <= last.X; x++)
            {
                // The square may reach over the edge, for example to column -1, so the board
                // decides whether there is a tile.
                if (Board.TryGetTileInfo(x, y, out var tile))
                    ShowEnergyCostBubble(tile);
            }
        }
    }

    private void ShowEnergyCostBubble(ZoneTileEventTileInfo tile)
    {
        var index = tile.GridPositionFlatIndex;
        // A price needs a tile that is lit, still covered and open to the energy tool.
        if (tile is { IsVisible: true, IsEmpty: false } && scene.IsValidToolForTile(Key.Energy, index))
        {
            overlays.RegisterOverlay(index, scene.GetTileEventCellView(index).Transform, TileEventOverlayType.EnergyCost, Offset,
                new TileEventOverlayItemView.ViewData(tile, index));
        }
    }
}
