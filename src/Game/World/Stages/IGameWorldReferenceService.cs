using System.Diagnostics.CodeAnalysis;

namespace Pallmere.Game.World;

/// <summary>Where the shared parts of the 3D world are found.</summary>
public interface IGameWorldReferenceService
{
    /// <summary>None while the service is stopped.</summary>
    GameCamera? GameCamera { get; }

    IReadOnlyList<Camera> CinematicCameras { get; }

    bool TryGetWorldReference(EntityId id, [NotNullWhen(true)] out AbstractWorldObjectComponent? component);
}
