namespace Pallmere.Game.World;

/// <summary>Creates the scene objects for the entities on the player's stage.</summary>
public interface IWorldAssetService : IBaseService
{
    /// <summary>Loads all objects together. The activity ends when each of them has its view.</summary>
    void LoadStartupAssets(IReadOnlyList<EntityId> ids, IStateChartDoActivity? activity);

    /// <summary>
    /// Removes all objects, including those that are still loading. It doesn't ask the simulation, whose state may be the reason why the
    /// stage couldn't be loaded.
    /// </summary>
    void UnloadAssets();

    void LoadAsset(EntityId id, IStateChartDoActivity? activity);
    void UnloadAsset(EntityId id);
    SceneObject? GetWorldObject(EntityId id);

    /// <summary>Registers an object that was created elsewhere, such as a building that the player has placed.</summary>
    void RegisterLoadedWorldObject(SceneObject worldObject, EntityId id);

    void RegisterLoadedRenderers(EntityId id);
    void UnregisterLoadedRenderers(EntityId id);

    IReadOnlyDictionary<EntityId, WorldAssetService.RendererLookupEntry> GetAllRenderers();

    /// <summary>Remembers an object that a close-up has hidden.</summary>
    void AddCameraHiddenObject(WorldObjectComponent worldObject);

    bool IsHiddenByCamera(WorldObjectComponent worldObject);
    IReadOnlySet<WorldObjectComponent> GetCameraHiddenObjects();
    void ClearCameraHiddenObjects();

    /// <summary>Removes the object from the registry without destroying it.</summary>
    void UnregisterLoadedWorldObject(EntityId id);

    /// <summary>Creates a view for an object whose model is missing.</summary>
    SceneObject CreatePlaceholder(WorldObjectComponent worldObject, SceneObject parent);
}

public readonly record struct AssetBatchLoadingStartedEvent : IMessage;

public readonly record struct AssetBatchLoadingCompleteEvent : IMessage;

/// <summary>Published when an object that belongs to another object has been created and needs its position.</summary>
public readonly record struct ParentedWorldObjectLoadedEvent(EntityId EntityId, EntityId Parent) : IMessage;
