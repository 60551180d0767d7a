namespace Pallmere.Game.Player;

/// <summary>
/// Runs its child if the object is unlocked. The other branch always fails, even if the object is unlocked in the meantime; the parent then
/// runs the node again.
/// </summary>
public sealed class UnlockedChoiceStateChart : BaseChoiceStateChart
{
    public required BaseStateChart IsUnlockedStateChart { get; init; }

    public required BaseStateChart IsLockedStateChart { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var locked = editor.State("LockedState").NestWithResult(IsLockedStateChart, fail, fail);
        Choose(init, "LockedChoice", IsUnlocked, editor.State("UnlockedState").NestWithResult(IsUnlockedStateChart, success, fail), locked);
        // The transition is delayed, because the unlocked object may start with its own action, and actions can't be nested.
        locked.EventDelayed<ZoneLevelUpConfirmedEvent>(_ => IsUnlocked()).Target(fail);
        locked.EventDelayed<ZoneQuestCompletedEvent>(_ => IsUnlocked()).Target(fail);
    }

    private bool IsUnlocked() => InfoService.Player.Unlocks.IsEntityUnlocked(EntityId);
}
