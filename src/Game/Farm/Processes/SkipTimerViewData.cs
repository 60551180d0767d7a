namespace Pallmere.Game.Farm;

/// <param name="SkipTimerAction">Called after a skip; without it the panel only shows the time.</param>
/// <param name="OnDeclineAction">Called when the panel closes without a skip.</param>
public readonly record struct SkipTimerViewData(
    EntityId EntityId, ProcessId ProcessId, Action? SkipTimerAction, Action? OnDeclineAction, Key GoodType, int GoodAmount)
    : IUiData;
