namespace Pallmere.Game.World;

/// <summary>Grows the grass and the flowers between the objects.</summary>
public interface IMicroVegetationService : IBaseService
{
    void SetMicroVegetationVisible(bool visible);
}
