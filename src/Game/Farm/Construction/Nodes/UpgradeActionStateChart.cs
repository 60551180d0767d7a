namespace Pallmere.Game.Farm;

/// <summary>Requests the upgrade and never ends, because an <see cref="UpgradableStateChart"/> around it removes the object.</summary>
[Spare]
public sealed class UpgradeActionStateChart : BaseStateChart
{
    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var interact = editor.State("InteractState");
        init.Transition().Target(interact);
        interact.Entry(() => MessageHub.PublishDeferred(new ZoneConvertEntityAction { Id = EntityId }));
        interact.Transition().Target(editor.State("InteractedState"));
    }
}
