using System.Diagnostics.CodeAnalysis;

namespace Pallmere.Game.World;

/// <inheritdoc cref="IGameWorldReferenceService"/>
public sealed class GameWorldReferenceService : BaseService<GameWorldReferenceService.ServiceState>, IGameWorldReferenceService
{
    public sealed class ServiceState : IServiceData
    {
        public SharedGameWorldSceneRoot SharedGameWorldSceneRoot { get; set; } = null!;

        public GameCamera? GameCamera { get; set; }

        public SceneObject? PlayerCharacter { get; set; }

        public List<Camera> CinematicCameras { get; } = [];

        public Dictionary<EntityId, AbstractWorldObjectComponent> WorldReferencesEntityId { get; } = [];
    }

    public GameCamera? GameCamera => IsActive ? State.GameCamera : null;

    public SceneObject? PlayerCharacter => IsActive ? State.PlayerCharacter : null;

    public IReadOnlyList<Camera> CinematicCameras => State.CinematicCameras;

    public Transform InteractableRoot => State.SharedGameWorldSceneRoot.InteractablesRoot;

    public void SetSharedGameWorldSceneRoot(SharedGameWorldSceneRoot root) => State.SharedGameWorldSceneRoot = root;

    public void SetGameCamera(GameCamera gameCamera) => State.GameCamera = gameCamera;

    public void SetPlayerCharacter(SceneObject? playerCharacter) => State.PlayerCharacter = playerCharacter;

    public void AddCinematicCamera(Camera camera) => State.CinematicCameras.Add(camera);

    public void RemoveCinematicCamera(Camera camera) => State.CinematicCameras.Remove(camera);

    public bool TryGetWorldReference(EntityId id, [NotNullWhen(true)] out AbstractWorldObjectComponent? component) =>
        State.WorldReferencesEntityId.TryGetValue(id, out component);
}
