namespace Pallmere.Game.World;

/// <summary>Gives each stage its weather.</summary>
public interface IWeatherEffectsService : IBaseService
{
    void SetTerrain(TerrainView? terrain);
    void SetSun(Light? sun);
}
