namespace Pallmere.Game.Story;

public enum AllowedPlayerInput
{
    All = 0,
    Nothing = 1,
    Specified = 2,
}

/// <summary>Defines what the player can use during a step of a tutorial. By default this is everything.</summary>
public sealed record RestrictPlayerObjectInteractionData
{
    public bool AllDraggingDisabled { get; init; }
    public bool CameraZoomDisabled { get; init; }
    public bool CameraDragDisabled { get; init; }
    public bool MovementDisabled { get; init; }
    public bool FogInteractionDisabled { get; init; }
    public AllowedPlayerInput UiInteraction { get; init; }
    public UiReferenceKey[] WhitelistedUi { get; init; } = [];
    public UiReferenceQuery[] WhitelistedUiQueries { get; init; } = [];
    public Key WhiteListedMergeBoard { get; init; }
    public UiReferenceQuery[] WhiteListedMergeBoardDragTargets { get; init; } = [];
    public AllowedPlayerInput WorldInteraction { get; init; }

    /// <summary>
    /// The allowed objects. An entry with an entity allows only that entity, and an entry without one allows all objects of its type.
    /// </summary>
    public ZoneTypeEntityTouple[] WhiteListedWorldObjects { get; init; } = [];
    public bool SwipingDisabled { get; init; }
    public bool MultiSwipingDisabled { get; init; }
}
