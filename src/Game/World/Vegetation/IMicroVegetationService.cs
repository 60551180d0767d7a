namespace Pallmere.Game.World;

/// <summary>Shows the grass and the flowers where the quality level allows them, and lets them grow where the fog has gone.</summary>
public interface IMicroVegetationService : IBaseService
{
    void SetMicroVegetationVisible(bool visible);
}
