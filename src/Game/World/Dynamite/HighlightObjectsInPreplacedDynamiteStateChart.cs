/*
 * Wraps a child chart so that the objects within reach of the dynamite stay highlighted while the
 * child runs, and passes on the child's success or failure. Entering the state shows the range,
 * and leaving it with either result hides it.
 */
namespace Pallmere.Game.World;

/// <summary>Highlights what the dynamite would reach, while its child runs.</summary>
public sealed class HighlightObjectsInPreplacedDynamiteStateChart : BaseStateChart
{
    [Install] public IWorldObjectHighlightService WorldObjectHighlightService = null!;

    public required BaseStateChart WhileHighlighted { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var range = new BlastRange(InfoService, WorldObjectHighlightService);
        var highlighted = editor.State("ObjectsHighlightedInRange").NestWithResult(WhileHighlighted, success, fail);
        init.Transition().Target(highlighted);
        // The lambda delays the lookup of the cell until the state is entered.
        highlighted.Entry(() => range.Show(InfoService.Stage.Location.GetCellFromEntity(EntityId), WorldObject.ZoneType));
        highlighted.Exit(range.Hide);
    }
}
