/*
 * Guides the player from the price of a piece to its interaction. A piece without a price goes
 * straight to the interaction; otherwise the overlay and info panel stay open until a click
 * accepts the price or the selection moves elsewhere, which ends in fail. Accepting leads through
 * two choices: the first checks whether the player can pay, the second decides between a warning
 * and an offer to buy what is missing. A confirmed purchase continues with the interaction.
 */
using static Pallmere.Game.Ui.GameWorldOverlayService;

namespace Pallmere.Game.World;

/// <summary>Shows the price of turning the piece. The player accepts it with a click on the piece or on its bubble.</summary>
public sealed class WorldPuzzlePieceInteractionCostStateChart : BaseOverlayStateChart
{
    private static readonly IStateChartEvent MissingResourcesConfirmedEvent = StateChartFactory.CreateEvent("MissingResourcesConfirmed");
    private static readonly IStateChartEvent MissingResourcesAbortedEvent = StateChartFactory.CreateEvent("MissingResourcesAborted");

    [Install] public IEnergyViewService EnergyViewService = null!;
    [Install] public IItemDeductionService ItemDeductionService = null!;

    public required BaseStateChart CostOverlayVisible { get; init; }

    /// <summary>
    /// The node that carries out the turn. It is reached without a price, with enough goods or
    /// after a purchase, and its result becomes the result of this chart.
    /// </summary>
    public required BaseStateChart Interaction { get; init; }

    /// <summary>
    /// Read anew at each use, so each condition sees the price of that moment.
    /// </summary>
    private ZoneIntData Cost => InfoService.Stage.WorldPuzzle.GetInteractionCosts(WorldObject.ZoneType);

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var show = editor.State("ShowCostState").NestWithResult(CostOverlayVisible, success, fail);
        var hide = editor.Step("HideCostState", fail);
        var clicked = editor.State("HandleClickDelayed");
        var canPay = editor.Choice("CanPayCostsChoice");
        var cannotPay = editor.Choice("CannotPayCostsChoice");
        var missing = editor.State("MissingResourcesScreen");
        var interaction = editor.State("InteractionState").NestWithResult(Interaction, success, fail);
        Choose(init, "HasCostsChoice", RequiresCosts, show, interaction);

        show.Entry(() => ShowOverlay(GameWorldOverlayType.WorldPuzzlePiece));
        show.Entry(() => MessageHub.Publish(new ShowInfoPanelEvent(EntityId)));
        // The exits mirror the entries, so panel and overlay close on whichever route leaves the
        // state.
        show.Exit(() => MessageHub.Publish(new CloseInfoPanelEvent(EntityId)));
        show.Exit(() => HideOverlay(GameWorldOverlayType.WorldPuzzlePiece));
        show.Event<WorldObjectDeselectedEvent>(deselected => deselected.EntityId == EntityId).Target(hide);
        show.Event<ClickedOnWorldObjectEvent>(click => click.ReferenceId != EntityId).Target(hide);
        show.Event<ClickedOnWorldObjectEvent>(click => click.ReferenceId == EntityId).Target(clicked);
        show.Event<WorldPuzzlePieceOverlayItemView.OverlayClickedEvent>(click => click.EntityId == EntityId).Target(canPay);
        clicked.TransitionDelayed(canPay);

        canPay.Transition().Condition(CanPayCosts).Target(interaction);
        canPay.Transition().ElseCondition().Target(cannotPay);
        // Tested before the offer, so a lack of energy ends with a warning and never opens the
        // popup.
        cannotPay.Transition().Condition(RequiresMoreEnergy).Effect(ShowEnergyWarning).Target(fail);
        cannotPay.Transition().Condition(() => InfoService.CanBeOffered(Cost.ZoneType)).Target(missing);
        cannotPay.Transition().ElseCondition().Effect(() => Warn("WorldPuzzlePiece.missingItem")).Target(fail);
        missing.Entry(ShowMissingResourcesPopup);
        missing.Event(MissingResourcesConfirmedEvent).Target(interaction);
        missing.Event(MissingResourcesAbortedEvent).Target(fail);
    }

    private bool RequiresCosts() => Cost is { ZoneType: not Key.None, Value: > 0 };

    /// <summary>
    /// Compares with the energy on display. With a price of 5, a display of 4 is too little and 5
    /// is enough.
    /// </summary>
    private bool RequiresMoreEnergy() => Cost.ZoneType == Key.Energy && EnergyViewService.GetEnergyDisplayed() < Cost.Value;

    /// <summary>
    /// Hard currency is left out, so a player who lacks the goods reaches the offer instead of
    /// passing as able to pay.
    /// </summary>
    private bool CanPayCosts() => Cost.ZoneType == Key.Energy
        ? !RequiresMoreEnergy()
        : InfoService.Player.Items.CanDeduct(Cost, useHardCurrency: false).HasEnough;

    private void ShowEnergyWarning()
    {
        Warn("WorldPuzzlePiece.notenoughEnergy");
        MessageHub.Publish(new ZoneEnergyIsZeroEvent(Key.Energy));
    }

    private void Warn(string key) => MessageHub.Publish(new ShowNotificationTextEvent(
        Loca.GetText(key), SpawnPositions.WorldSpacePosition, Transform.Position, DiscardDuplicates: true, FloatingTime: 3));

    // If the payment can't be offered after all, it is cancelled during this very step. The same happens when the player is led to a
    // building instead.
    private void ShowMissingResourcesPopup()
    {
        var purchase = MissingGoods.Purchase(
            InfoService, MessageHub, Cost, then: () => StateChart.Trigger(MissingResourcesConfirmedEvent));
        // Set before Deduct, which may cancel at once. The trigger is delayed because the chart is
        // then still entering the state that has to receive the event.
        purchase.OnPlayerAbortDeductionAction = () => StateChart.TriggerDelayed(MissingResourcesAbortedEvent);
        ItemDeductionService.Deduct(purchase);
    }
}
