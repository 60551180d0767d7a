/*
 * Adds ResourceType, from which the panel derives name, icon and consumable.
 */
namespace Pallmere.Game.Farm;

public readonly record struct SkipTimerResourceFactory(
    EntityId EntityId, ProcessId ProcessId, Action? SkipTimerAction, Action? OnDeclineAction, Key ResourceType) : IUiData;
