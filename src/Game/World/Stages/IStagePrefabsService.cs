namespace Pallmere.Game.World;

/// <summary>Loads a stage's scenery.</summary>
public interface IStagePrefabsService : IBaseService;
