namespace Pallmere.Game.World;

/// <summary>Makes scene objects of the entities on the player's stage.</summary>
public interface IWorldAssetService : IBaseService
{
    /// <summary>All at once. The activity ends when each has its view.</summary>
    void LoadStartupAssets(IReadOnlyList<EntityId> ids, IStateChartDoActivity? activity);

    /// <summary>All, also those that are still on their way. The state isn't asked: it may be what kept the stage from loading.</summary>
    void UnloadAssets();

    void LoadAsset(EntityId id, IStateChartDoActivity? activity);
    void UnloadAsset(EntityId id);
    SceneObject? GetWorldObject(EntityId id);

    /// <summary>For what was made elsewhere: a building that the player has placed.</summary>
    void RegisterLoadedWorldObject(SceneObject worldObject, EntityId id);

    void RegisterLoadedRenderers(EntityId id);
    void UnregisterLoadedRenderers(EntityId id);

    IReadOnlyDictionary<EntityId, WorldAssetService.RendererLookupEntry> GetAllRenderers();

    /// <summary>Remembers what a close-up has put out of its way.</summary>
    void AddCameraHiddenObject(WorldObjectComponent worldObject);

    bool IsHiddenByCamera(WorldObjectComponent worldObject);
    IReadOnlySet<WorldObjectComponent> GetCameraHiddenObjects();
    void ClearCameraHiddenObjects();

    /// <summary>Forgets the object without destroying it.</summary>
    void UnregisterLoadedWorldObject(EntityId id);

    /// <summary>A view for an object whose model is missing.</summary>
    SceneObject CreatePlaceholder(WorldObjectComponent worldObject, SceneObject parent);
}

public readonly record struct AssetBatchLoadingStartedEvent : IMessage;

public readonly record struct AssetBatchLoadingCompleteEvent : IMessage;

/// <summary>An object that belongs to another has been made, and waits to be given its place.</summary>
public readonly record struct ParentedWorldObjectLoadedEvent(EntityId EntityId, EntityId Parent) : IMessage;
