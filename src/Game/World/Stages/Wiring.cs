using System.Diagnostics.CodeAnalysis;
using Modules.ZoneSimulation;

namespace Pallmere.Game.World;

/// <summary>The views' read access to the design data and the running simulation.</summary>
public interface IInfoService
{
    ITransitioningDesignAccess GameDesign { get; }

    IZonePlayerInfo Player { get; }
}

/// <summary>What tutorials and cinematics keep from the player.</summary>
public interface IInputRestrictionService
{
    bool IsCameraDraggingDisabled();

    bool IsCameraZoomDisabled();
}

/// <summary>Where the shared parts of the 3D world are found.</summary>
public interface IGameWorldReferenceService
{
    /// <summary>None while the service is stopped.</summary>
    GameCamera? GameCamera { get; }

    IReadOnlyList<Camera> CinematicCameras { get; }

    bool TryGetWorldReference(EntityId id, [NotNullWhen(true)] out AbstractWorldObjectComponent? component);
}

/// <summary>Knows the scripted sequence that plays.</summary>
public interface ICinematicService
{
    /// <summary>It plays in the running world, without taking the screen.</summary>
    bool IsInGameCinematic();
}

public readonly record struct CinematicStartedEvent(ZoneTypeNames.Key Cinematic) : IMessage;

/// <summary>The player agreed to pay what an object's bubble asks for.</summary>
public readonly record struct CostOverlayDeductionConfirmedEvent(EntityId EntityId) : IMessage;
