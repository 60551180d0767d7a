/*
 * Gives callers a per-cell flatness test whose rule each derived fog component supplies.
 */
namespace Pallmere.Shared.World;

public abstract class AbstractFogView : Component
{
    public abstract bool IsFlatTerrain(int cellX, int cellY, TerrainSurface terrain, Vector3 stagePosition);
}
