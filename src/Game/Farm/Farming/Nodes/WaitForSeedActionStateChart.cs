namespace Pallmere.Game.Farm;

/// <summary>Runs its child when the plot was sown, and waits again if the child fails.</summary>
[Spare]
public sealed class WaitForSeedActionStateChart : BaseStateChart
{
    public required BaseStateChart SeedActionReceived { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var waiting = editor.State("WaitingForSeedActionState");
        init.Transition().Target(waiting);
        waiting.Event<ZoneEntitySeededEvent>(message => message.EntityId == EntityId)
            .Target(editor.State("SwipedState").NestWithResult(SeedActionReceived, success, waiting));
    }
}
