namespace Pallmere.Game.World;

/// <summary>An object has accepted a click. Its chart moves in the next late update.</summary>
public readonly record struct ClickedOnWorldObjectEvent(EntityId ReferenceId, SceneObject GameObject) : IMessage;

/// <summary>Something on a screen that stands for the entity was clicked.</summary>
public readonly record struct EntityClickedEvent(EntityId EntityId) : IMessage;

/// <summary>A click met nothing but the stage's ground.</summary>
public sealed record ClickedOnGameWorldEvent(Vector3 WorldPosition, Cell Cell) : IMessage;
