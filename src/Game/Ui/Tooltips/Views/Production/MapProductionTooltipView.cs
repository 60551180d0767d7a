/*
 * Fill and the ProductionFinishedEvent take a fresh snapshot of the building, which sets the
 * current good, the queue and _processId. In between, a tick each second updates only the
 * remaining time, from that stored id. The tick starts when the view opens and ends when it
 * closes.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows what a workshop is making, and what is in its queue.</summary>
public sealed class MapProductionTooltipView : GameTooltipView
{
    [UiRef] public LocalizedMeshText Label = null!;
    [UiRef] public ZoneTypeImage GoodInProduction = null!;
    [UiRef] public SceneObject ActiveProductionContent = null!;
    [UiRef] public SceneObject InactiveProductionContent = null!;
    [UiRef] public Label ProductionTimer = null!;
    [UiRef] public MapProductionSlotTooltipView[] QueueSlots = [];

    /// <summary>
    /// Invalid while nothing is being made, which also stops the time updates.
    /// </summary>
    private ProcessId _processId;

    protected override void Fill()
    {
        Label.Key = UiLoca.LocaName(ZoneType);
        UpdateSlots();
    }

    protected override void OnOpenedView()
    {
        TickProvider.Subscribe(UpdateProductionTime, SubscriptionOrigin.Zone, TriggerType.OncePerSecondRealTime);
        MessageHub.Subscribe<ProductionFinishedEvent>(_ => UpdateSlots(), this);
    }

    protected override void OnClosed()
    {
        TickProvider.Unsubscribe(UpdateProductionTime, TriggerType.OncePerSecondRealTime);
        _processId = default;
    }

    private void UpdateSlots()
    {
        var info = Stage.ProductionBuilding.GetInfo(TooltipData.ReferenceId, Now);
        _processId = info.GoodInProduction;
        ActiveProductionContent.ActiveSelf = _processId.IsValid;
        InactiveProductionContent.ActiveSelf = !_processId.IsValid;
        if (_processId.IsValid)
            GoodInProduction.ZoneType = Stage.Production.Data.Get(_processId).ProducedType;
        // Shows the new time at once instead of at the next tick; the delta is not used.
        UpdateProductionTime(0);
        // Slots past the end of the queued goods get Key.None and so appear empty.
        foreach (var (i, slot) in QueueSlots.Index())
            slot.SetIcon(i <= info.SlotsUnlocked && i < info.QueuedGoods.Count ? info.QueuedGoods[i].ZoneType : Key.None);
    }

    private void UpdateProductionTime(float deltaTime)
    {
        // The cast drops the fraction, so 1.9 s counts as 1 and -0.5 s as 0. From -1 s on, the
        // last text stays.
        if (_processId.IsValid && (long)Stage.Process.GetTimeUntilProcessFinished(_processId, Now).TotalSeconds is var seconds and >= 0)
            ProductionTimer.Text = StringViewFormatter.TimeToString(seconds);
    }
}
