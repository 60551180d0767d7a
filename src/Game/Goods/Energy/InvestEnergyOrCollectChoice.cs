/*
 * Runs one step of work on an object: it picks investing or collecting by the energy that is still
 * needed, and fails with an event if no energy is displayed.
 */
namespace Pallmere.Game.Goods;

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
        // A point that is reserved for other work doesn't count here, because the displayed amount
        // already leaves it out.
        Choose(init, "HasEnergyChoice", () => EnergyViewService.GetEnergyDisplayed() > 0, investOrCollect, cannotPay);
        cannotPay.Entry(this.PublishEnergyIsZero);
        cannotPay.Transition().Target(fail);
        // Investing ends in fail even when it works, as the object isn't collected yet. If 4
        // points remain, this branch runs, and a further run of the node is needed.
        investOrCollect.Transition().Condition(() => EnergyViewService.GetRemainingEnergyInvestment(EntityId) > 1)
            .Target(editor.State("InvestState").NestWithResult(InvestEnergyStateChart, fail, fail));
        // Reached when at most one point remains. It has no condition, so it must come after the
        // conditional transition.
        investOrCollect.Transition().Target(editor.State("CollectState").NestWithResult(CollectStateChart, success, fail));
    }
}
