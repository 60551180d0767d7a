/*
 * Keeps the outline of the loaded view in step with the highlight service. Entering the state
 * prepares the view component and applies a highlight that is already set, events change it
 * afterwards, and leaving the state removes it.
 */
namespace Pallmere.Game.World;

/// <summary>Outlines the view when the highlight service requests it, while its child runs.</summary>
public sealed class HighlightableObjectStateChart : BaseStateChart
{
    /// <summary>
    /// Set by InitView on entry, which has to run before Show can be used.
    /// </summary>
    private SelectableObjectView _selectableObjectView = null!;

    [Install] public IWorldObjectHighlightService HighlightService = null!;
    [Install] public ISelectionMaterialService SelectionMaterialService = null!;

    public required BaseStateChart SelectableStateChart { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var selectable = editor.State("SelectableState");
        init.Transition().Target(selectable);
        selectable.Entry(InitView);
        selectable.EventEffect<WorldObjectHighlightService.WorldObjectHighlightEvent>(OnHighlight);
        // Runs whichever way the child ends, so that no outline stays behind on the view.
        selectable.Exit(() => Show(false));
        selectable.NestWithResult(SelectableStateChart, success, fail);
    }

    private void InitView()
    {
        var view = WorldObject.LoadedView!;
        _selectableObjectView = view.Get<SelectableObjectView>() ?? view.Add<SelectableObjectView>();
        _selectableObjectView.SetSelectionMaterialService(SelectionMaterialService);
        // A highlight set before this state was entered would otherwise be missed, because the
        // event handler only covers later changes.
        if (HighlightService.IsHighlighted(EntityId))
            Show(true);
    }

    private void OnHighlight(WorldObjectHighlightService.WorldObjectHighlightEvent message)
    {
        // The event can concern any entity, so those for others are ignored.
        if (message.EntityId == EntityId)
            Show(message.Highlight);
    }

    private void Show(bool isHighlighted) =>
        _selectableObjectView.SelectionStyle = isHighlighted ? SelectionStyle.Selected : SelectionStyle.None;
}
