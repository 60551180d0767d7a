using System.Diagnostics.CodeAnalysis;

namespace Pallmere.Game.World;

/// <summary>
/// The registry of the 3D world. It finds objects by their entity or type, and contains the views that many services need.
/// </summary>
public interface IGameWorldReferenceService : IBaseService
{
    /// <summary>The parent of every world object.</summary>
    Transform InteractableRoot { get; }

    SharedGameWorldSceneRoot SharedGameWorldSceneRoot { get; }

    /// <summary>The camera, or null while the service is stopped.</summary>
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

    /// <summary>Returns null for an object that isn't in the world.</summary>
    Vector3? PlaceOf(EntityId id) => TryGetWorldReference(id, out var found) ? found.Transform.Position : null;

    /// <summary>Returns a copy of the list. It throws an exception for a type that this stage has never shown.</summary>
    List<WorldObjectComponent> GetAllWorldReferencesOfType(Key zoneType);

    /// <summary>Returns the object of the type that is nearest to the player's character.</summary>
    WorldObjectComponent GetClosestWorldReferenceOfType(Key zoneType);

    void AddWorldReference(Key zoneType, WorldObjectComponent component);

    /// <summary>Removes the reference. If the component is the one registered under the id, its object is destroyed as well.</summary>
    void RemoveWorldReference(EntityId id, WorldObjectComponent component);

    void DestroyAllWorldReferences();

    /// <summary>Removes everything that belongs to the stage.</summary>
    void ClearGameWorldReferences();
}
