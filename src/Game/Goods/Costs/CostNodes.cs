/*
 * Holds the flow for interactions that cost something, two variants of it, and a separate chart
 * for one-time rewards. The base class decides when a bubble appears, when the price is checked
 * and when the interaction runs; the variants only answer its questions through overrides. The
 * reward chart doesn't use that flow: it picks one of two children when it starts. The charts
 * share no state and read what they need from the info service.
 */
namespace Pallmere.Game.Goods;

using static GameWorldOverlayService;

/// <summary>
/// Shows the price of an interaction, waits until the player agrees, and then runs the interaction if the price can be paid.
/// </summary>
public abstract class BaseCostInteractionStateChart : BaseOverlayStateChart, IOverlayOffset
{
    [Install] public IWorldObjectSelectionService WorldObjectSelectionService = null!;

    /// <summary>The child that runs while the price is visible. If it succeeds, this counts as a click on the bubble.</summary>
    public required BaseStateChart ShowCosts { get; init; }

    public required BaseStateChart Interaction { get; init; }

    protected virtual bool RequiresCosts() => true;

    protected virtual bool ShouldShowOverlay() => true;

    /// <summary>
    /// Called on entry to the visible state, before the info panel is requested.
    /// </summary>
    protected abstract void ShowCostOverlay();

    /// <summary>
    /// Does nothing by default, so a subclass whose bubble should vanish with the visible state
    /// must override it.
    /// </summary>
    protected virtual void HideCostOverlay() { }

    protected abstract bool CanPayCosts();

    /// <summary>
    /// A hook for telling the player why nothing happens. The chart fails right after it, with or
    /// without an override.
    /// </summary>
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

        // An interaction without costs bypasses the bubble and the payment check altogether.
        Choose(init, "HasCostsChoice", RequiresCosts, showOverlay, interaction);
        showOverlay.Transition().Condition(ShouldShowOverlay).Target(visible);
        // Reached when ShouldShowOverlay is false: the question is left out, but the price must
        // still be payable.
        showOverlay.Transition().Target(canPay);

        visible.Entry(ShowCostOverlay);
        visible.Entry(ShowInfoPanel);
        // Success of the child leads to the payment check, not directly to the interaction.
        visible.NestWithResult(ShowCosts, canPay, fail);
        visible.Event<WorldObjectDeselectedEvent>(message => message.EntityId == EntityId).Target(hide);
        // A click on this same object doesn't hide the bubble, since only other ids match.
        visible.Event<ClickedOnWorldObjectEvent>(message => message.ReferenceId != EntityId).Target(hide);
        visible.Event<CostOverlayDeductionConfirmedEvent>(IsConfirmedWhileSelected).Target(canPay);
        visible.Event<CostOverlayDeductionConfirmedEvent>(message => message.EntityId != EntityId).Target(hide);
        visible.Exit(HideCostOverlay);
        // Passing through this state closes the info panel before the chart fails. The bubble
        // itself is handled by the exit of the visible state.
        hide.Exit(HideInfoPanel);
        hide.Transition().Target(fail);

        canPay.Transition().Condition(CanPayCosts).Target(interaction);
        // Has no condition and therefore must follow the one that tests CanPayCosts.
        canPay.Transition().Target(cannotPay);
        cannotPay.Entry(PublishCannotPayCostsEvent);
        cannotPay.Transition().Target(fail);
        // Runs on each way into the interaction, even if no panel was requested before.
        interaction.Entry(HideInfoPanel);
        interaction.NestWithResult(Interaction, success, fail);
    }

    /// <summary>
    /// The id alone isn't enough: a confirmation that arrives after the object has lost its
    /// selection must not start the payment.
    /// </summary>
    private bool IsConfirmedWhileSelected(CostOverlayDeductionConfirmedEvent message) =>
        message.EntityId == EntityId && WorldObjectSelectionService.IsSelected(EntityId);

    private void ShowInfoPanel() => MessageHub.Publish(new ShowInfoPanelEvent(EntityId));

    private void HideInfoPanel() => MessageHub.Publish(new CloseInfoPanelEvent(EntityId));
}

/// <summary>Keeps its bubble until something is deselected.</summary>
public sealed class PremiumCostInteractionStateChart : BaseCostInteractionStateChart
{
    [Install] public IEnergyBubbleService EnergyBubbleService = null!;

    /// <summary>
    /// HideCostOverlay isn't overridden to match, so leaving the visible state doesn't remove this
    /// bubble.
    /// </summary>
    protected override void ShowCostOverlay() => EnergyBubbleService.ShowPremiumBubbleOverlay(EntityId);

    /// <summary>
    /// Looks at hard currency only, through the amount the stage info knows for this entity.
    /// </summary>
    protected override bool CanPayCosts() => InfoService.Stage.DynamiteInfo.HasEnoughHardCurrency(EntityId);
}

[Spare]
public sealed class ConstructionStepInteractionStateChart : BaseCostInteractionStateChart
{
    public GameWorldOverlayType OverlayType { get; init; } = GameWorldOverlayType.ConstructionStep;

    /// <summary>
    /// A finished building has no step to pay for, so its interaction starts at once.
    /// </summary>
    protected override bool RequiresCosts() => InfoService.Stage.Construction.IsUnderConstruction(EntityId);

    protected override void ShowCostOverlay() => ShowOverlay(OverlayType);

    protected override void HideCostOverlay() => HideOverlay(OverlayType);

    protected override bool CanPayCosts() => InfoService.Stage.Construction.CanCompleteBuildingStep(EntityId);
}

/// <summary>Shows rewards over the object until the player collects them.</summary>
public sealed class OneTimeRewardChoiceStateChart : BaseOverlayStateChart
{
    public required BaseStateChart CollectedStateChart { get; init; }

    public required BaseStateChart NotCollectedStateChart { get; init; }

    /// <summary>
    /// The check is made once, at the start. No event leads back to it, so when rewards are
    /// collected later, the running child has to end the chart itself.
    /// </summary>
    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail) => Choose(
        init, "CollectedChoice", () => InfoService.Stage.OneTimeRewards.AreRewardsCollected(EntityId),
        editor.State("WasCollectedState").NestWithResult(CollectedStateChart, success, fail),
        StateWithGoods(editor, "WasNotCollectedState", GetRewards).NestWithResult(NotCollectedStateChart, success, fail));

    /// <summary>
    /// Rewards are looked up by the object's type, but whether they are collected by its entity.
    /// Two objects of one type thus show the same rewards and are collected separately.
    /// </summary>
    private IEnumerable<Key> GetRewards() =>
        InfoService.Stage.OneTimeRewards.GetRewards(WorldObject.ZoneType).Select(static reward => reward.ZoneType);
}
