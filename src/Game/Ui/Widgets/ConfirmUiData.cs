namespace Pallmere.Game.Ui;

/// <summary>Describes the second click with which the player confirms spending diamonds.</summary>
public sealed class ConfirmUiData : IUiData
{
    /// <summary>The centre of the pressed button in the world of the canvases, or null to ask in the middle of the window.</summary>
    public Vector3? ButtonPosition { get; init; }

    public Vector2 ButtonSize { get; init; }

    public required ZoneIntData Price { get; init; }

    /// <summary>An element that is visible while the question is open.</summary>
    public SceneObject? HighlightObject { get; init; }

    public required Action ConfirmAction { get; init; }

    public Action? CancelAction { get; init; }
}
