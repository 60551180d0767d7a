namespace Pallmere.Shared.Weather;

/// <summary>The objects to which a weather setting is applied. Missing ones are left out.</summary>
public struct WeatherParams
{
    public ITerrainView? Terrain;
    public Camera? Camera;
    public Light? SunLight;
    public BloomEffectComponent? Bloom;
    public CausticsEffectComponent? Caustics;
}

public interface ITerrainView
{
    TerrainSurface? GetTerrain();
    TerrainColorProjector? GetColorProjector();
}
