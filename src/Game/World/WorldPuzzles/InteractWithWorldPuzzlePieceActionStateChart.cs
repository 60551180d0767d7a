namespace Pallmere.Game.World;

/// <summary>
/// Requests the next state of the piece. The node never ends by itself, since the change of state moves the
/// <see cref="WorldPuzzlePieceStateChart"/> on.
/// </summary>
public sealed class InteractWithWorldPuzzlePieceActionStateChart : BaseStateChart
{
    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var interact = editor.State("InteractWithWorldPuzzlePieceActionState");
        init.Transition().Target(interact);
        interact.Entry(() => MessageHub.PublishDeferred(new ZoneInteractWithPuzzlePieceAction { Id = EntityId }));
    }
}
