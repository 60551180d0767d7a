namespace Pallmere.Game.World;

/// <summary>Published when an object has accepted a click. Its chart handles the click in the next late update.</summary>
public readonly record struct ClickedOnWorldObjectEvent(EntityId ReferenceId, SceneObject GameObject) : IMessage;

/// <summary>Published when an element of a screen was clicked that represents the entity.</summary>
public readonly record struct EntityClickedEvent(EntityId EntityId) : IMessage;

/// <summary>Published when a click has hit only the ground. The cell is invalid beside the stage.</summary>
public sealed record ClickedOnGameWorldEvent(Vector3 WorldPosition, Cell Cell) : IMessage;
