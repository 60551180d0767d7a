/*
 * Leads from a price bubble over a world object to the interaction that it pays for. Without costs
 * the chart goes straight to the interaction; otherwise it shows the bubble, or skips it, and then
 * checks whether the price can be paid. Subclasses supply the bubble and the check, while this
 * class keeps the order of the steps. Turning to another object or being unable to pay ends in
 * failure, and after payment is possible the result is that of the interaction. Nothing is
 * deducted here.
 */
namespace Pallmere.Game.Goods;

/// <summary>
/// Shows the price of an interaction, waits until the player agrees, and then runs the interaction if the price can be paid.
/// </summary>
public abstract class BaseCostInteractionStateChart : BaseOverlayStateChart, IOverlayOffset
{
    [Install] public IWorldObjectSelectionService WorldObjectSelectionService = null!;

    /// <summary>The child that runs while the price is visible. If it succeeds, this counts as a click on the bubble.</summary>
    public required BaseStateChart ShowCosts { get; init; }

    public required BaseStateChart Interaction { get; init; }

    /// <summary>
    /// If false, both the bubble and CanPayCosts are skipped.
    /// </summary>
    protected virtual bool RequiresCosts() => true;

    /// <summary>
    /// If false, the player isn't asked, but CanPayCosts still decides.
    /// </summary>
    protected virtual bool ShouldShowOverlay() => true;

    protected abstract void ShowCostOverlay();

    protected virtual void HideCostOverlay() { }

    protected abstract bool CanPayCosts();

    protected virtual void PublishCannotPayCostsEvent() { }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var showOverlay = editor.Choice("ShowOverlayChoice");
        var visible = editor.State("BubblesAreVisibleState");
        var hide = editor.State("HideCostState");
        var canPay = editor.Choice("CanPayCostsChoice");
        var cannotPay = editor.State("CannotPayCostsState");
        var interaction = editor.State("InteractionState");

        Choose(init, "HasCostsChoice", RequiresCosts, showOverlay, interaction);
        showOverlay.Transition().Condition(ShouldShowOverlay).Target(visible);
        // Serves as the else branch, so it has to stay after the conditional transition.
        showOverlay.Transition().Target(canPay);

        visible.Entry(ShowCostOverlay);
        visible.Entry(ShowInfoPanel);
        visible.NestWithResult(ShowCosts, canPay, fail);
        visible.Event<WorldObjectDeselectedEvent>(message => message.EntityId == EntityId).Target(hide);
        visible.Event<ClickedOnWorldObjectEvent>(message => message.ReferenceId != EntityId).Target(hide);
        // For entity 7, a confirmation for 7 leads to the payment check if 7 is selected, and one
        // for 8 hides the bubble. A confirmation for 7 while it isn't selected matches neither
        // condition, and the bubble stays.
        visible.Event<CostOverlayDeductionConfirmedEvent>(IsConfirmedWhileSelected).Target(canPay);
        visible.Event<CostOverlayDeductionConfirmedEvent>(message => message.EntityId != EntityId).Target(hide);
        // Tied to leaving the state, so the bubble is handled in the same way for every outcome.
        visible.Exit(HideCostOverlay);
        hide.Exit(HideInfoPanel);
        hide.Transition().Target(fail);

        // Checked only now, because the player's goods may have changed while the bubble was
        // visible.
        canPay.Transition().Condition(CanPayCosts).Target(interaction);
        canPay.Transition().Target(cannotPay);
        cannotPay.Entry(PublishCannotPayCostsEvent);
        cannotPay.Transition().Target(fail);
        interaction.Entry(HideInfoPanel);
        interaction.NestWithResult(Interaction, success, fail);
    }

    private bool IsConfirmedWhileSelected(CostOverlayDeductionConfirmedEvent message) =>
        message.EntityId == EntityId && WorldObjectSelectionService.IsSelected(EntityId);

    private void ShowInfoPanel() => MessageHub.Publish(new ShowInfoPanelEvent(EntityId));

    private void HideInfoPanel() => MessageHub.Publish(new CloseInfoPanelEvent(EntityId));
}
