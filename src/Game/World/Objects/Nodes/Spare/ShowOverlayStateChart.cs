/*
 * Nests the child in a state built by the inherited StateWithOverlay and passes on the child's
 * result, unless a deselection ends that state first.
 */
namespace Pallmere.Game.World;

/// <summary>Shows a bubble while its child runs, and succeeds when the object is deselected.</summary>
[Spare]
public sealed class ShowOverlayStateChart : BaseShowOverlayStateChart
{
    public required BaseStateChart OverlayDisplayedStateChart { get; init; }

    public bool LeaveOnDeselect { get; init; } = true;

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var start = StateWithOverlay(editor, "Start", OverlayType).NestWithResult(OverlayDisplayedStateChart, success, fail);
        init.Transition().Target(start);
        // Deselecting another entity is ignored. With LeaveOnDeselect false the condition fails
        // for every message, so the node waits for the child's result.
        start.EventDelayed<WorldObjectDeselectedEvent>(message => LeaveOnDeselect && message.EntityId == EntityId).Target(success);
    }
}
