namespace Pallmere.Game.People;

/// <summary>A home is empty, or its guest is making friends, or the friendship waits to be collected.</summary>
public sealed class NpcHomeChoiceStateChart : BaseOverlayStateChart
{
    public required BaseStateChart CollectableState { get; init; }

    public required BaseStateChart ProducingState { get; init; }

    public required BaseStateChart NpcUnassignedState { get; init; }

    public required UiViewType LevelUpScreen { get; init; }

    // Collecting ends the run, and with it all that the chart listens to.
    protected override void CreateResources() => MessageHub.Subscribe<ZoneFriendshipPointChangedEvent>(ShowNewLevel, this);

    protected override void OnCleanupNestingLevel(bool isTerminating)
    {
        if (isTerminating && MessageHub is not IBaseService { IsActive: false })
            MessageHub.UnsubscribeAll(this);
    }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var choice = editor.Choice("StateChoice");
        var collectable = StateWithGoods(editor, "Collectable", static () => [ZoneTypeNames.Key.FriendshipPoints])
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

    private void ShowNewLevel(ZoneFriendshipPointChangedEvent change)
    {
        var npc = change.NpcType;
        if (!change.IsLevelUp || npc != InfoService.Stage.NpcHomeInfo.GetAssignedNpc(EntityId))
            return;
        var levels = InfoService.Stage.LevelData;
        var level = levels.GetLevel(npc);
        MessageHub.PublishDeferred(new UiHudStateEvents.OpenUiCommand(
            LevelUpScreen, new FriendshipLevelUpData(new() { NpcType = npc, Level = level }, levels.GetRewardsForLevel(npc, level))));
    }

    private bool IsNpcNotAssigned() => !InfoService.Stage.NpcHomeInfo.IsNpcAssigned(EntityId);

    private bool IsReadyToCollect() => InfoService.Stage.NpcHomeInfo.IsReadyToCollect(EntityId, Now);

    private bool IsThisBuilding(ZoneNpcHomeUnassignedEvent message) => message.NpcHomeId == EntityId;
}
