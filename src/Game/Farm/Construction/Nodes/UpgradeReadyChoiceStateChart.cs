/*
 * Runs one of two child charts, depending on whether the building has an upgrade and the player
 * can pay for it. A highlight marker is shown on entering the ready state and removed on leaving
 * it. A change of the player's items can move the chart from not ready to ready, but no transition
 * here leads back.
 */
namespace Pallmere.Game.Farm;

/// <summary>Marks the building when the player has everything for its upgrade.</summary>
[Spare]
public sealed class UpgradeReadyChoiceStateChart : BaseChoiceStateChart
{
    [Install] public IUIHighlightService UIHighlightService = null!;

    public required BaseStateChart ReadyStateChart { get; init; }

    public required BaseStateChart NotReadyStateChart { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var ready = editor.State("UpgradeReady").NestWithResult(ReadyStateChart, success, fail);
        var notReady = editor.State("UpgradeNotReady").NestWithResult(NotReadyStateChart, success, fail);
        Choose(init, "UpgradeReadyChoice", IsUpgradeReady, ready, notReady);
        ready.Entry(() => UIHighlightService.ShowHighlightMarker(EntityId, true, true, showHiddenMarker: false, default, default));
        ready.Exit(RemoveMarker);
        notReady.EventDelayed<ZoneItemAddedOrRemovedEvent>().Condition(IsUpgradeReady).Target(ready);
    }

    /// <summary>
    /// HasUpgrade comes first, so requirements are looked up only for a building that has a type to
    /// convert to.
    /// </summary>
    private bool IsUpgradeReady() => this.HasUpgrade()
        && InfoService.Player.Items.CanDeduct(InfoService.Stage.ConvertZoneTypeInfo.GetConvertRequirements(EntityId), false).HasEnough;

    private void RemoveMarker()
    {
        if (UIHighlightService.IsActive)
            UIHighlightService.RemoveHighlightMarker(EntityId);
    }
}
