/*
 * Gives the layers of the world fixed numbers and, in SetNames, registers a name for each of them.
 * Objects take their layer from the constants, so two layers with the same number could not be
 * told apart.
 */
namespace Pallmere.Content.World;

/// <summary>The layers of the 3D world.</summary>
public static class WorldLayers
{
    public const int Water = 4;
    public const int Ground = 8;
    public const int Clickable = 9;
    public const int ClickableMoveMode = 10;
    public const int BuildingHighlight = 11;
    public const int Grid = 12;
    public const int WorldSprite = 13;
    public const int CardTable = 20;
    public const int ChestEvent = 16;
    public const int TileEvent = 15;

    public static void SetNames()
    {
        Layers.SetName(Water, "Water");
        Layers.SetName(Ground, "Ground");
        // This name is the constant of the ray cast service, so a change there reaches the layer
        // too.
        Layers.SetName(Clickable, RayCastService.ClickableLayerName);
        Layers.SetName(ClickableMoveMode, RayCastService.ClickableMoveModeLayerName);
        Layers.SetName(BuildingHighlight, "BuildingHighlight");
        Layers.SetName(Grid, "Grid");
        Layers.SetName(WorldSprite, "WorldSprite");
        Layers.SetName(CardTable, NpcGachaPackOpeningPackInput.NpcGachaTableLayerName);
        Layers.SetName(ChestEvent, "ChestEvent");
        Layers.SetName(TileEvent, "TileEvent");
    }
}
