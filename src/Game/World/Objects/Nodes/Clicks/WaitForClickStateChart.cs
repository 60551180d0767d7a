namespace Pallmere.Game.World;

/// <summary>Succeeds when the object is clicked or selected, and leaves it selected.</summary>
public sealed class WaitForClickStateChart : BaseClickableStateChart
{
    [Install] public IWorldObjectSelectionService WorldObjectSelectionService = null!;

    /// <summary>
    /// Whether the camera moves to the object. This is off where a second click pays: that click can follow at once, and the object must
    /// not have moved away under the pointer.
    /// </summary>
    public bool BringsIntoView { get; init; } = true;

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var waiting = AddWaitingState(editor, SelectObject, success, fail);
        waiting.Event<WorldObjectSelectedEvent>(message => message.EntityId == EntityId).Effect(SelectObject).Target(success);
        init.Transition().Target(waiting);
    }

    private void SelectObject() => WorldObjectSelectionService.SelectGameWorldObject(EntityId, BringsIntoView);
}
