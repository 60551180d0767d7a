namespace Pallmere.Game.World;

/// <summary>Gives the position of a cost bubble relative to its object.</summary>
public interface IOverlayOffset
{
    Vector3 OverlayOffset { get; }
}

public readonly record struct ShowInfoPanelEvent(EntityId EntityId) : IMessage;

public readonly record struct CloseInfoPanelEvent(EntityId EntityId) : IMessage;
