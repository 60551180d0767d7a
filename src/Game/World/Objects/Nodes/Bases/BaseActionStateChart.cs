/*
 * Leads from the initial state through one state, whose entry runs Act, straight on to success.
 * Act returns no result, and no transition leads to the fail state here.
 */
namespace Pallmere.Game.World;

/// <summary>Performs a single action and succeeds.</summary>
public abstract class BaseActionStateChart(string stateName) : BaseStateChart
{
    protected abstract void Act();

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var act = editor.State(stateName);
        init.Transition().Target(act);
        act.Entry(Act);
        act.Transition().Target(success);
    }
}
