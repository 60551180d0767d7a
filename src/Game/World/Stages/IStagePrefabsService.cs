namespace Pallmere.Game.World;

/// <summary>Manages the scenery of the player's stage: the few large objects that aren't entities.</summary>
public interface IStagePrefabsService : IBaseService
{
    IReadOnlyCollection<SceneObject> LoadedPrefabs { get; }
    bool AreAllStagePrefabsLoaded { get; }

    /// <summary>Returns the id of the scenery's configuration, or none for a stage whose scenery is found by the stage's own id.</summary>
    Key GetPrefabsConfigIdOfCurrentStage();

    /// <summary>Loads the scenery. Objects that already exist and are still part of it are kept.</summary>
    void LoadStagePrefabs(IStateChartDoActivity? activity);

    void DestroyStagePrefabs();

    /// <summary>Returns the first object of the type in the active scenery.</summary>
    T? FindObjectOfTypeInStagePrefabs<T>() where T : class;
}
