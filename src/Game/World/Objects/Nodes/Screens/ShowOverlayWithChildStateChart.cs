/*
 * Nests the child in a single state that owns the bubble, and passes the child's result on as the
 * node's own.
 */
namespace Pallmere.Game.World;

/// <summary>Shows a bubble while its child runs.</summary>
public sealed class ShowOverlayWithChildStateChart : BaseShowOverlayStateChart
{
    public required BaseStateChart WhileOverlayShown { get; init; }

    /// <summary>
    /// Read through a lambda on each entry of the state; null is allowed.
    /// </summary>
    public IUiData? Data { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail) =>
        init.Transition().Target(StateWithOverlay(editor, "Start", OverlayType, () => Data).NestWithResult(WhileOverlayShown, success, fail));
}
