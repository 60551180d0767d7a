/*
 * Runs the interaction with one object's timer as a nested state chart that ends in success or
 * fail. It opens the panel with data chosen by the object's archetype, then waits for the panel to
 * call Confirm or Decline, or for a deselection. A confirmation leads into SkipFeedBack, whose
 * result becomes the result of this chart. The cleanup closes the panel unless another object is
 * selected by then.
 */
namespace Pallmere.Game.Farm;

/// <summary>
/// Opens the panel of the object's timer. The panel handles the payment and the skip, and this node only gets the result.
/// </summary>
public sealed class SkipTimerStateChart : BaseStateChart
{
    private static readonly IStateChartEvent OnConfirmSkipTimer = StateChartFactory.CreateEvent("OnConfirmSkipTimer");
    private static readonly IStateChartEvent OnDeclineSkipTimer = StateChartFactory.CreateEvent("OnDeclineSkipTimer");

    [Install] public ITimeProvider TimeService = null!;
    [Install] public IWorldObjectSelectionService WorldObjectSelectionService = null!;

    public required UiViewType SkipTimerViewType { get; init; }

    public required BaseStateChart SkipFeedBack { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var waiting = editor.State("AwaitInteraction");
        init.Transition().Target(editor.Step("OpenPanelState", waiting, OpenPanel));
        waiting.Event(OnConfirmSkipTimer).Target(editor.State("SkipFeedBack").NestWithResult(SkipFeedBack, success, fail));
        waiting.Event(OnDeclineSkipTimer).Target(fail);
        // Also fails when the message names another object but this one is no longer selected, as
        // the chart would otherwise keep waiting for a panel whose object has lost the selection.
        waiting.EventDelayed<WorldObjectDeselectedEvent>(
            message => message.EntityId == EntityId || !WorldObjectSelectionService.IsSelected(EntityId))
            .Target(fail);
    }

    /// <summary>If another object was selected, the panel belongs to that one.</summary>
    protected override void OnCleanupNestingLevel(bool isTerminating)
    {
        // The "is var" pattern matches any value and only gives it a name. An invalid selection
        // means that no object is selected, so the panel can't belong to another one and is
        // closed.
        if (WorldObjectSelectionService.IsActive && WorldObjectSelectionService.GetSelectedObject() is var selected
            && (selected.IsInvalid || selected == EntityId))
        {
            MessageHub.Publish(new UiHudStateEvents.CloseUiCommand(SkipTimerViewType));
        }
    }

    private void OpenPanel()
    {
        var data = CreateData();
        MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(SkipTimerViewType, data));
        // Only the generic panel selects its object here; the other kinds of data leave the
        // selection as it is.
        if (data is SkipTimerViewData)
            WorldObjectSelectionService.SelectGameWorldObject(EntityId, alignInScreen: true);
    }

    private IUiData CreateData()
    {
        var stage = InfoService.Stage;
        var now = TimeService.GetDateTimeNow();
        switch (ZoneKeyLookUp.GetArchetype(WorldObject.ZoneType))
        {
            case ZoneArchetype.Animals:
                return new SkipTimerAnimalViewData(EntityId, stage.Animal.GetInfo(EntityId, now).ProductionProcessId, Confirm, Decline);
            case ZoneArchetype.AutoProduction:
                // No Confirm is passed, so this panel can't lead into SkipFeedBack.
                return new TimerAutoProductionViewData(EntityId, stage.AutoProduction.GetRunningProcessId(EntityId, now), Decline);
            case ZoneArchetype.ResourceFactoryType:
                return new SkipTimerResourceFactory(
                    EntityId, stage.Production.GetProduction(EntityId), Confirm, Decline, stage.ResourceFactory.GetProducedItem(EntityId));
            default:
                // Any other archetype is treated as a plain production, with the good and the
                // amount taken from the loot of its process.
                var process = stage.Production.GetProduction(EntityId);
                var loot = stage.Production.GetProductionLoot(process);
                return new SkipTimerViewData(EntityId, process, Confirm, Decline, loot.ZoneType, loot.Value);
        }
    }

    /// <summary>
    /// The panel calls this after it has published the skip, and then doesn't call Decline when it
    /// closes.
    /// </summary>
    private void Confirm() => StateChart.TriggerDelayed(OnConfirmSkipTimer);

    private void Decline() => StateChart.TriggerDelayed(OnDeclineSkipTimer);
}
