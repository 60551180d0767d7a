namespace Pallmere.Game.Farm;

/// <param name="ProcessId">The process, which is invalid while the building isn't working.</param>
public readonly record struct TimerAutoProductionViewData(EntityId EntityId, ProcessId ProcessId, Action? OnDeclineAction) : IUiData;
