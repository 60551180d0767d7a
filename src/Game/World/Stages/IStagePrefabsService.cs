namespace Pallmere.Game.World;

/// <summary>Keeps the scenery of the player's stage: the few large things that are no entities.</summary>
public interface IStagePrefabsService : IBaseService
{
    IReadOnlyCollection<SceneObject> LoadedPrefabs { get; }
    bool AreAllStagePrefabsLoaded { get; }

    /// <summary>None for a stage whose scenery is found by its id.</summary>
    Key GetPrefabsConfigIdOfCurrentStage();

    /// <summary>What stands already and is listed again, stays.</summary>
    void LoadStagePrefabs(IStateChartDoActivity? activity);

    void DestroyStagePrefabs();

    /// <summary>Among active objects.</summary>
    T? FindObjectOfTypeInStagePrefabs<T>() where T : class;
}
