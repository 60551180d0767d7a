using System.Diagnostics.CodeAnalysis;

namespace Pallmere.Game.World;

/// <summary>The registry of the 3D world: its objects by entity and by type, and the views that many depend on.</summary>
public interface IGameWorldReferenceService : IBaseService
{
    /// <summary>The parent of every world object.</summary>
    Transform InteractableRoot { get; }

    SharedGameWorldSceneRoot SharedGameWorldSceneRoot { get; }

    /// <summary>None while the service is stopped.</summary>
    GameCamera? GameCamera { get; }

    TerrainView? Terrain { get; }
    BaseFogView? Fog { get; }
    SunLightView? Sun { get; }
    MicroVegetationView? MicroVegetation { get; }
    SceneObject? PlayerCharacter { get; }
    IReadOnlyList<Camera> CinematicCameras { get; }
    bool AreStagePrefabsLoaded { get; }
    bool IsStageMicroVegetationAvailable { get; }
    bool OnlyAllowPlacementOnPreferredGridCells { get; }

    void SetSharedGameWorldSceneRoot(SharedGameWorldSceneRoot root);
    void SetGameCamera(GameCamera gameCamera);
    void SetTerrain(TerrainView? view);
    void SetFog(BaseFogView? view);
    void SetSun(SunLightView? view);
    void SetMicroVegetation(MicroVegetationView? view);
    void SetPlayerCharacter(SceneObject? character);
    void SetOnlyAllowPlacementOnPreferredGridCells(bool onlyPreferred);
    void AddCinematicCamera(Camera camera);
    void RemoveCinematicCamera(Camera camera);

    bool TryGetWorldReference(EntityId id, [NotNullWhen(true)] out WorldObjectComponent? component);
    WorldObjectComponent GetWorldReference(EntityId id);

    /// <summary>A copy. It throws for a type of which this stage has never shown an object.</summary>
    List<WorldObjectComponent> GetAllWorldReferencesOfType(Key zoneType);

    /// <summary>Nearest to the player's character.</summary>
    WorldObjectComponent GetClosestWorldReferenceOfType(Key zoneType);

    void AddWorldReference(Key zoneType, WorldObjectComponent component);

    /// <summary>Also ends the object, if it is the one that is registered under the id.</summary>
    void RemoveWorldReference(EntityId id, WorldObjectComponent component);

    void DestroyAllWorldReferences();

    /// <summary>Forgets all that belongs to the stage.</summary>
    void ClearGameWorldReferences();
}
