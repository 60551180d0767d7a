/*
 * Carries the tab to open and the reward to focus on into the screen.
 */
namespace Pallmere.Game.Events;

public enum GoldenPassTabType
{
    Last = 0,
    Tasks = 1,
    Rewards = 2,
}

public sealed partial class GoldenPassScreenPresenter
{
    public readonly record struct GoldenPassViewData(GoldenPassTabType TabToOpen, ZoneTypeNames.Key FocusOnReward = default) : IUiData;
}
