namespace Pallmere.Game.World;

/// <summary>Shows grass and flowers if the quality level allows them, and lets them grow where the fog was removed.</summary>
public interface IMicroVegetationService : IBaseService
{
    void SetMicroVegetationVisible(bool visible);
}
