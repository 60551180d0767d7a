namespace Pallmere.Game.Ui;

/// <summary>Describes the second click with which the player confirms spending diamonds.</summary>
public sealed class ConfirmUiData : IUiData
{
    /// <summary>The position in the world of the canvases, or null for the centre of the window.</summary>
    public Vector3? ButtonPosition { get; init; }

    /// <summary>The size of the button that was pressed, which the question covers.</summary>
    public Vector2 ButtonSize { get; init; }

    /// <summary>The price, because the question covers it on the button.</summary>
    public required ZoneIntData Price { get; init; }

    /// <summary>An element that is visible while the question is open.</summary>
    public SceneObject? HighlightObject { get; init; }

    public required Action ConfirmAction { get; init; }

    public Action? CancelAction { get; init; }
}
