namespace Pallmere.Game.World;

/// <summary>Spawns and removes the objects of a stage.</summary>
public interface IWorldAssetService : IBaseService;
