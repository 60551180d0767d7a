using Modules.GameEnums;
using Modules.ZoneSimulation.Ids;
using Modules.ZoneSimulation.State;

namespace Pallmere.Shared.World;

public abstract class AbstractFogView : Component
{
    public abstract bool IsFlatTerrain(int cellX, int cellY, TerrainSurface terrain, Vector3 stagePosition);
}

public abstract class AbstractWorldObjectComponent : Component
{
    public required Key ZoneType { get; init; }
}

public abstract class AbstractStageEditor : Component
{
    public Action? OnWorldObjectsUpdated;

    public abstract void RecreateWorldObjects();

    public abstract void RequestUpdateWorldObjects();

    public abstract bool SetStage(EntityId stageId);
}

/// <summary>Sets the activity of an animator when it appears.</summary>
[Spare]
public sealed class SetAnimatorActivity : Component
{
    private static readonly int Activity = Animator.HashOf("Activity");

    public required Animator Animator { get; init; }

    public int ActivityNumber { get; init; }

    protected override void OnStarted() => Animator.SetInteger(Activity, ActivityNumber);
}

/// <summary>Takes pictures of models.</summary>
public abstract class RenderToTextureComponentBase : Component
{
    /// <summary>Takes a picture, or returns null if that fails. The next picture overwrites it.</summary>
    /// <param name="customizationOverrideData">The look of a character, in place of the player's own.</param>
    public abstract Task<RenderTarget?> CaptureAsync(Key zoneType, ZonePlayerCustomizationState? customizationOverrideData);
}
