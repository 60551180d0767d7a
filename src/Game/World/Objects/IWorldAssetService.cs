namespace Pallmere.Game.World;

/// <summary>Spawns and removes the objects of a stage.</summary>
public interface IWorldAssetService : IBaseService
{
    /// <summary>Looks for the object's renderers again, after its model has got new ones.</summary>
    void RegisterLoadedRenderers(EntityId entityId);
}
