/*
 * Selects the loaded view in the entry action of its one state and resets the selection style in
 * the exit action. The child chart alone decides between success and failure.
 */
namespace Pallmere.Game.World;

/// <summary>Outlines the view as long as its child runs.</summary>
[Spare]
public sealed class HighlightObjectStateChart : BaseStateChart
{
    private SelectableObjectView? _selectableObjectView;

    public required BaseStateChart ObjectHighlightedStateChart { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var highlighted = editor.State("ObjectHighlighted");
        init.Transition().Target(highlighted);
        highlighted.Entry(Highlight);
        highlighted.Exit(() => _selectableObjectView?.SelectionStyle = SelectionStyle.None);
        highlighted.NestWithResult(ObjectHighlightedStateChart, success, fail);
    }

    private void Highlight()
    {
        // A view found earlier is reused while it is alive; otherwise it is looked up again in the
        // view loaded now. If that finds nothing, the error is logged and the style change is
        // skipped, but the child still runs.
        if (!_selectableObjectView.IsAlive() && (_selectableObjectView = WorldObject.LoadedView?.Get<SelectableObjectView>()) == null)
            Log.Error($"SelectableObjectView not found on {WorldObject.LoadedView?.Name}.");
        _selectableObjectView?.SelectionStyle = SelectionStyle.Selected;
    }
}
