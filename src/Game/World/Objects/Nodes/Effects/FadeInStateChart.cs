/*
 * Prepares the opacity in a check state, then moves to the fade state that the base class builds
 * around the child, whose results end the node.
 */
namespace Pallmere.Game.World;

/// <summary>Fades the view in. The child runs from the beginning of the fade.</summary>
public sealed class FadeInStateChart : BaseFadeStateChart
{
    public required BaseStateChart FullyVisibleStateChart { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var check = editor.State("CheckVisibilityState");
        init.Transition().Target(check);
        check.Entry(HideUnlessShown);
        check.Transition().Target(AddFadeIn(editor, FullyVisibleStateChart, success, fail));
    }

    private void HideUnlessShown()
    {
        // A view that already counts as fully visible keeps its opacity, so it doesn't blink out
        // when the node is entered again.
        if (!IsFullyVisible)
            SetOpacity(0);
    }
}
