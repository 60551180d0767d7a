/*
 * Puts the child behind the waiting state of the base class, which also makes the node fail if the
 * entity is removed before a click.
 */
namespace Pallmere.Game.World;

/// <summary>Waits for a click, then runs its child.</summary>
public sealed class ClickableStateChart : BaseClickableStateChart
{
    public required BaseStateChart ClickedStateChart { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        // Leaving the waiting state makes the object inactive, so further clicks don't restart the
        // child.
        var clicked = editor.State("ClickedState").NestWithResult(ClickedStateChart, success, fail);
        init.Transition().Target(AddWaitingState(editor, TriggerFeedback, clicked, fail));
    }

    private void TriggerFeedback() => ClickableObject.TriggerWobble();
}
