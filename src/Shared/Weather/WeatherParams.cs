namespace Pallmere.Shared.Weather;

/// <summary>What a weather setting is applied to. Whatever is missing stays as it is.</summary>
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
