namespace Pallmere.Game.Farm;

public readonly record struct BuildModeActivatedEvent : IMessage;

public readonly record struct BuildModeDeactivatedEvent : IMessage;

public partial class MoveBuildingState
{
    /// <summary>A long press has lifted the object, and the pointer is still down.</summary>
    public readonly record struct EnterMoveModeForEntityAction(GridObjectComponent GridObject, PointerEvent.PointerData ActionPointer)
        : IMessage;
}
