namespace Pallmere.Game.Farm;

/// <summary>Opens and closes a merchant's stand with his visits, and has the next visit scheduled when one is over.</summary>
public sealed class MerchantStateChart : BaseChoiceStateChart
{
    private static readonly IStateChartEvent MerchantOpenedTrigger = StateChartFactory.CreateEvent("MerchantOpenedTrigger");

    [Install] public ITimeProvider TimeService = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;

    private MerchantView _merchantView = null!;
    private TimedTask _openShopTask;

    public required BaseStateChart IsAvailable { get; init; }

    public required BaseStateChart IsClosed { get; init; }

    private IZoneMerchantBuildingDataProvider Merchants => InfoService.Stage.MerchantBuilding;

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var choice = editor.Choice("IsAvailable");
        var isScheduled = editor.Choice("IsOpeningScheduled");
        var wasScheduled = editor.Choice("WasScheduled");
        var available = editor.State("Available").NestWithResult(IsAvailable, success, fail);
        var closed = editor.State("Closed").NestWithResult(IsClosed, success, fail);
        var refused = editor.State("ClosedUntilNextLoad");
        var schedule = editor.Step("ScheduleNextOpening", wasScheduled, ScheduleNextOpening);

        init.Transition().Target(editor.Step("Ready", choice, SetupView));
        choice.Transition().Condition(IsMerchantAvailable).Target(available);
        choice.Transition().ElseCondition().Target(isScheduled);
        isScheduled.Transition().Condition(IsNextOpeningScheduled).Target(closed);
        isScheduled.Transition().ElseCondition().Target(schedule);
        // Without this condition, the choice would ask again for ever after a refusal.
        wasScheduled.Transition().Condition(() => IsMerchantAvailable() || IsNextOpeningScheduled()).Target(choice);
        wasScheduled.Transition().ElseCondition().Target(refused);
        refused.Entry(CloseMerchantView);

        available.Entry(() => _merchantView.SetOpen(true));
        available.EventDelayed<ZoneNewMerchantOffersMarkedAsSeenEvent>(seen => seen.Id == EntityId).Target(choice);
        available.EventDelayed<MerchantClosedEvent>(left => left.EntityId == EntityId).Target(schedule);

        closed.Entry(CloseMerchantView);
        closed.Entry(ScheduleOpenShopTask);
        closed.Exit(RemoveOpenShopTask);
        closed.EventDelayed<ZoneMerchantTimerSkippedEvent>(skipped => skipped.EntityId == EntityId).Target(choice);
        closed.Event(MerchantOpenedTrigger).Target(choice);
    }

    private void SetupView() => _merchantView = WorldObject.LoadedView!.Get<MerchantView>()!;

    private bool IsMerchantAvailable() => Merchants.IsMerchantAvailable(EntityId, TimeService.GetDateTimeNow());

    private bool IsNextOpeningScheduled() => Merchants.IsNextOpeningScheduled(EntityId, TimeService.GetDateTimeNow());

    private void CloseMerchantView() => _merchantView.SetOpen(false);

    private void ScheduleNextOpening() => MessageHub.Publish(new ZoneUpdateMerchantBuildingOnShopCloseAction { Id = EntityId });

    private void ScheduleOpenShopTask() =>
        _openShopTask = TimedTaskService.AddTask(Merchants.GetShopOpenTime(EntityId), _ => StateChart!.Trigger(MerchantOpenedTrigger));

    private void RemoveOpenShopTask() => TimedTaskService.RemoveTask(ref _openShopTask);
}
