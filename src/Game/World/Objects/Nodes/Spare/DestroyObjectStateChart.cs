namespace Pallmere.Game.World;

/// <summary>Removes its object from the world in the next late update. The node never ends by itself.</summary>
[Spare]
public sealed class DestroyObjectStateChart : BaseStateChart
{
    [Install] public ITickProvider TickProvider = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var destroy = editor.State("DestroyState");
        init.Transition().Target(destroy);
        destroy.Entry(() => TickProvider.TriggerDelayed(() => GameWorldReferenceService.RemoveWorldReference(EntityId, WorldObject)));
    }
}
