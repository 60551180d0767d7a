/*
 * Names the world's layers, then hands the ray cast service a separate mask for each purpose, such
 * as the ground, clickable objects or the build mode grid.
 */
namespace Pallmere.Content.World;

internal static class RayCastContent
{
    public static void AddTo(ContentBuilder content)
    {
        WorldLayers.SetNames();
        // These properties take masks, so a layer has to go through `Layers.MaskOf` first.
        content.Services.RayCastService = new RayCastService
        {
            TerrainLayer = Layers.MaskOf(WorldLayers.Ground),
            ClickableLayer = Layers.MaskOf(WorldLayers.Clickable),
            BuildModeLayer = Layers.MaskOf(WorldLayers.ClickableMoveMode),
            GridLayerLayer = Layers.MaskOf(WorldLayers.Grid),
            NpcGachaLayer = Layers.MaskOf(WorldLayers.CardTable),
        };
    }
}
