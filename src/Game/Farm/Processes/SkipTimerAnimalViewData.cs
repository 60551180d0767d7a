/*
 * Hands SkipTimerView the animal, its production process and the two callbacks.
 */
namespace Pallmere.Game.Farm;

public readonly record struct SkipTimerAnimalViewData(
    EntityId EntityId, ProcessId ProcessId, Action? SkipTimerAction, Action? OnDeclineAction)
    : IUiData;
