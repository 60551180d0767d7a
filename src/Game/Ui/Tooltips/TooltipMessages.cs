namespace Pallmere.Game.Ui;

public readonly record struct ShowTooltipAction(UiViewType TooltipType, TooltipData TooltipData) : IMessage;

/// <summary>Published when a tooltip was opened. Screens that show their own close it then.</summary>
public readonly record struct ShowTooltipEvent(UiViewType TooltipType, TooltipData TooltipData) : IMessage;

public readonly record struct HideTooltipAction : IMessage;

/// <param name="PointerId">Whose press closed the tooltip.</param>
public readonly record struct HideTooltipEvent(int PointerId) : IMessage
{
    public const int InvalidPointerId = -1;
}

/// <summary>The subject and the place of a tooltip.</summary>
/// <param name="ReferenceId">Invalid for a tooltip about a type.</param>
/// <param name="ZoneType">None when only the entity is known.</param>
/// <param name="Target">The element beside which it stands.</param>
/// <param name="Offset">Added to the target's middle, in canvas units.</param>
/// <param name="PointerId">The finger, or the mouse button counted from 0, that opened it.</param>
/// <param name="Persistent">It can be pressed, and stays until the player presses beside it.</param>
/// <param name="ToolTipAdditionalData">For the particular tooltip screen.</param>
public record struct TooltipData(
    EntityId ReferenceId, Key ZoneType, Rectangle Target, Vector2 Offset = default,
    int PointerId = HideTooltipEvent.InvalidPointerId, bool Persistent = false, object? ToolTipAdditionalData = null) : IUiData;
