/*
 * Checks once, when the node starts, whether the building has harvest cycles left, and runs the
 * matching child. The child's success or failure becomes that of the node.
 */
namespace Pallmere.Game.Farm;

public sealed class HasProductionsLeftChoice : BaseChoiceStateChart
{
    public required BaseStateChart HasProductionsLeftStateChart { get; init; }

    public required BaseStateChart NoProductionsLeftStateChart { get; init; }

    /// <summary>
    /// The first state belongs to a true condition, so swapping the two would swap the children.
    /// </summary>
    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail) => Choose(
        init, "HasProductionsLeftChoice", this.HasRemainingCycles,
        editor.State("HasProductionsLeftState").NestWithResult(HasProductionsLeftStateChart, success, fail),
        editor.State("NoProductionsLeftState").NestWithResult(NoProductionsLeftStateChart, success, fail));
}
