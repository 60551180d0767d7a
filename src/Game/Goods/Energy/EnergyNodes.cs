/*
 * Holds the charts that spend energy on an object, and the extensions by which they tell rift
 * energy from main energy. The cost chart and the choice chart both test the displayed energy,
 * which leaves out points reserved for current work. If it doesn't suffice, they report it through
 * PublishEnergyIsZero. InvestLastEnergyStateChart instead reads the provider that EnergyInfo
 * returns and publishes the invest actions itself.
 */
namespace Pallmere.Game.Goods;

public sealed class EnergyCostInteractionStateChart : BaseCostInteractionStateChart
{
    [Install] public IEnergyBubbleService EnergyBubbleService = null!;
    [Install] public IEnergyViewService MainEnergyViewService = null!;
    [Install] public IRiftEnergyViewService RiftEnergyViewService = null!;

    /// <summary>Whether the price is shown first. Otherwise the payment is checked at once.</summary>
    public bool ShowEnergyOverlay { get; init; }

    /// <summary>Whether the player can begin with a single point.</summary>
    public bool AllowPartialEnergyInvestment { get; init; } = true;

    /// <summary>
    /// Evaluated at each access, so the answer follows the object's stage and nothing has to be
    /// refreshed.
    /// </summary>
    private IEnergyViewService EnergyViewService => this.IsInRift() ? RiftEnergyViewService : MainEnergyViewService;

    protected override bool RequiresCosts() => EnergyViewService.GetRemainingEnergyInvestment(EntityId) > 0;

    protected override bool ShouldShowOverlay() => ShowEnergyOverlay;

    protected override void ShowCostOverlay() => EnergyBubbleService.ShowEnergyBubbleOverlay(EntityId);

    /// <summary>
    /// Hides the bubble only while the service is active and the player is still on this object.
    /// Otherwise a late call could disturb the prices of the neighbours.
    /// </summary>
    protected override void HideCostOverlay()
    {
        if (EnergyBubbleService.IsActive && !EnergyBubbleService.HasMovedOnFrom(EntityId))
            EnergyBubbleService.HideBubbleOverlay(EntityId);
    }

    /// <summary>
    /// Partial investment needs one displayed point, whatever the price is. Without it, a cost of 5
    /// needs 5 displayed points, so 4 fail.
    /// </summary>
    protected override bool CanPayCosts() =>
        EnergyViewService.GetEnergyDisplayed() >= (AllowPartialEnergyInvestment ? 1 : InfoService.Stage.Energy.GetEnergyCostFor(EntityId));

    protected override void PublishCannotPayCostsEvent() => this.PublishEnergyIsZero();
}

/// <summary>Invests energy until one point is left, which collecting the object pays. The node only succeeds with the collecting.</summary>
[Spare]
public sealed class InvestEnergyOrCollectChoice : BaseChoiceStateChart
{
    [Install] public IEnergyViewService MainEnergyViewService = null!;
    [Install] public IRiftEnergyViewService RiftEnergyViewService = null!;

    public required BaseStateChart CollectStateChart { get; init; }

    public required BaseStateChart InvestEnergyStateChart { get; init; }

    private IEnergyViewService EnergyViewService => this.IsInRift() ? RiftEnergyViewService : MainEnergyViewService;

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var investOrCollect = editor.Choice("InvestOrCollectChoice");
        var cannotPay = editor.State("CannotPayCostsState");
        // Energy is tested before the kind of work is chosen, so collecting, too, needs at least
        // one displayed point.
        Choose(init, "HasEnergyChoice", () => EnergyViewService.GetEnergyDisplayed() > 0, investOrCollect, cannotPay);
        // The event is published on entry, and the unconditional transition then ends the node in
        // fail.
        cannotPay.Entry(this.PublishEnergyIsZero);
        cannotPay.Transition().Target(fail);
        // Both results of investing lead to fail, so the node has to be run again for the next
        // step. With 3 points remaining this branch is taken, with 1 or 0 it is not.
        investOrCollect.Transition().Condition(() => EnergyViewService.GetRemainingEnergyInvestment(EntityId) > 1)
            .Target(editor.State("InvestState").NestWithResult(InvestEnergyStateChart, fail, fail));
        // This transition has no condition and serves as the fallback, so it must stay after the
        // conditional one.
        investOrCollect.Transition().Target(editor.State("CollectState").NestWithResult(CollectStateChart, success, fail));
    }
}

/// <summary>
/// Invests all remaining energy if it isn't enough to clear the object. The object then needs that much less the next time.
/// </summary>
public sealed class InvestLastEnergyStateChart() : BaseActionStateChart("InvestState")
{
    [Install] public ITimeProvider TimeService = null!;

    /// <summary>
    /// Publishes nothing if the player has no energy or has enough to clear the object. With 3
    /// points left and 5 needed, all 3 are invested. With 5 left and 5 needed, nothing happens
    /// here.
    /// </summary>
    protected override void Act()
    {
        var energy = this.EnergyInfo();
        var left = energy.GetCurrentEnergy(TimeService.GetDateTimeNow());
        if (left == 0 || left >= energy.GetRemainingEnergyInvestment(EntityId))
            return;
        // The rift action carries an amount, so one message is enough for all points.
        if (this.IsInRift())
        {
            MessageHub.Publish(new ZoneInvestRiftEnergyAction { Id = EntityId, energyInvestment = left });
            return;
        }

        // This action has no amount, so 3 points take three messages. The count was read before
        // the loop, so it stays the same even if the messages change the player's energy.
        for (var point = 0; point < left; point++)
            MessageHub.Publish(new ZoneInvestEnergyAction { Id = EntityId });
    }
}

internal static class EnergyNodeExtensions
{
    public static bool IsInRift(this BaseStateChart node) =>
        node.InfoService.Player.RiftInfo.IsEntityInProceduralStage(node.WorldObject.EntityId);

    /// <summary>Returns the kind of energy that working on the object needs.</summary>
    public static Key EnergyType(this BaseStateChart node) =>
        node.IsInRift() ? Key.RiftEnergy : Key.Energy;

    /// <inheritdoc cref="EnergyType"/>
    public static IZoneEnergyProvider EnergyInfo(this BaseStateChart node) =>
        node.IsInRift() ? node.InfoService.Player.RiftEnergy : node.InfoService.Player.Energy;

    public static void PublishEnergyIsZero(this BaseStateChart node) =>
        node.MessageHub.PublishDeferred(new ZoneEnergyIsZeroEvent(node.EnergyType()));
}
