using System.Diagnostics.CodeAnalysis;

namespace Pallmere.Game.World;

/// <summary>Where the shared parts of the 3D world are found.</summary>
public interface IGameWorldReferenceService : IBaseService
{
    /// <summary>None while the service is stopped.</summary>
    GameCamera? GameCamera { get; }

    /// <summary>None until the stage has placed it.</summary>
    SceneObject? PlayerCharacter { get; }

    IReadOnlyList<Camera> CinematicCameras { get; }

    /// <summary>The parent of every world object.</summary>
    Transform InteractableRoot { get; }

    void SetSharedGameWorldSceneRoot(SharedGameWorldSceneRoot root);

    void SetGameCamera(GameCamera gameCamera);

    bool TryGetWorldReference(EntityId id, [NotNullWhen(true)] out AbstractWorldObjectComponent? component);
}
