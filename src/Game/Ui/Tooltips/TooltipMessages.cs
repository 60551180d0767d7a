namespace Pallmere.Game.Ui;

public readonly record struct ShowTooltipAction(UiViewType TooltipType, TooltipData TooltipData) : IMessage;

/// <summary>Published when a tooltip was opened. Screens that show their own close it then.</summary>
public readonly record struct ShowTooltipEvent(UiViewType TooltipType, TooltipData TooltipData) : IMessage;

public readonly record struct HideTooltipAction : IMessage;

/// <param name="PointerId">The pointer whose press has closed the tooltip.</param>
public readonly record struct HideTooltipEvent(int PointerId) : IMessage
{
    public const int InvalidPointerId = -1;
}

/// <summary>The subject and the place of a tooltip.</summary>
/// <param name="ReferenceId">The entity, or an invalid id for a tooltip about a type.</param>
/// <param name="ZoneType">The type, or none if only the entity is known.</param>
/// <param name="Target">The element beside which the tooltip appears.</param>
/// <param name="Offset">The offset from the centre of the target, in canvas units.</param>
/// <param name="PointerId">The finger or mouse button that has opened the tooltip. Mouse buttons are counted from 0.</param>
/// <param name="Persistent">Whether the tooltip can be clicked and stays open until the player presses outside it.</param>
/// <param name="ToolTipAdditionalData">Further data for the particular tooltip screen.</param>
/// <param name="Place">The element that the tooltip covers, or null if it finds a free place beside its target.</param>
/// <param name="NeededAmount">How much of the type the player needs, or 0 if no amount is known.</param>
public record struct TooltipData(
    EntityId ReferenceId, Key ZoneType, Rectangle Target, Vector2 Offset = default,
    int PointerId = HideTooltipEvent.InvalidPointerId, bool Persistent = false, object? ToolTipAdditionalData = null,
    Rectangle? Place = null, int NeededAmount = 0) : IUiData;
