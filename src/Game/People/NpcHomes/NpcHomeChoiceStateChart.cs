namespace Pallmere.Game.People;

/// <summary>Follows the state of a home: it is empty, has a guest, or has friendship to collect.</summary>
public sealed class NpcHomeChoiceStateChart : BaseOverlayStateChart
{
    public required BaseStateChart CollectableState { get; init; }

    public required BaseStateChart ProducingState { get; init; }

    public required BaseStateChart NpcUnassignedState { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var choice = editor.Choice("StateChoice");
        var collectable = StateWithGoods(editor, "Collectable", static () => [Key.FriendshipPoints])
            .NestWithResult(CollectableState, success, fail);
        var producing = editor.State("Producing").NestWithResult(ProducingState, success, fail);
        var unassigned = editor.State("NpcUnassignedState").NestWithResult(NpcUnassignedState, success, fail);

        init.Transition().Target(choice);
        choice.Transition().Condition(IsNpcNotAssigned).Target(unassigned);
        choice.Transition().Condition(IsReadyToCollect).Target(collectable);
        choice.Transition().Target(producing);
        collectable.EventDelayed<ZoneLootCollectedEvent>(IsLootOfThisBuilding).Target(choice);
        collectable.Event<ZoneNpcHomeUnassignedEvent>(IsThisBuilding).Target(choice);
        producing.Event<NpcHomeProductionReadyEvent>(message => message.NpcHomeId == EntityId).Target(collectable);
        producing.Event<ZoneNpcHomeUnassignedEvent>(IsThisBuilding).Target(choice);
        unassigned.Event<ZoneNpcHomeAssignedEvent>(message => message.NpcHomeId == EntityId).Target(choice);
    }

    private bool IsNpcNotAssigned() => !InfoService.Stage.NpcHomeInfo.IsNpcAssigned(EntityId);

    private bool IsReadyToCollect() => InfoService.Stage.NpcHomeInfo.IsReadyToCollect(EntityId, Now);

    private bool IsThisBuilding(ZoneNpcHomeUnassignedEvent message) => message.NpcHomeId == EntityId;
}
