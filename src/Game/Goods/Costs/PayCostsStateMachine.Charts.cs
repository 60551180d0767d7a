/*
 * Builds the nested charts that take a payment from its start event to the callback, to an abort
 * or back to waiting. The outer chart sorts the costs: diamonds alone go to the confirmation,
 * goods that the player has go to the deduction, and missing goods lead to an offer, a building
 * notice or an abort. The confirmation chart is built twice with different targets, and both it
 * and the outer chart nest the deduction chart. Several conditions refresh _deductionInfo as they
 * are checked, and later states read what they left there.
 */
namespace Pallmere.Game.Goods;

// The states of a payment. The exit of the state that has opened a popup also closes it.
public sealed partial class PayCostsStateMachine
{
    private readonly IStateChartEvent _start = StateChartFactory.CreateEvent("StartEvent");
    private readonly IStateChartEvent _acceptedConversion = StateChartFactory.CreateEvent("PlayerAcceptedResourceConversion");
    private readonly IStateChartEvent _declinedConversion = StateChartFactory.CreateEvent("PlayerDeclinedResourceConversion");
    private readonly IStateChartEvent _acceptedMissingBuilding = StateChartFactory.CreateEvent("PlayerAcceptedMissingBuilding");
    private readonly IStateChartEvent _declinedMissingBuilding = StateChartFactory.CreateEvent("PlayerDeclinedMissingBuilding");
    private readonly IStateChartEvent _confirmedSpending = StateChartFactory.CreateEvent("PlayerConfirmedSpendHardCurrency");
    private readonly IStateChartEvent _canceledSpending = StateChartFactory.CreateEvent("PlayerCanceledSpendHardCurrency");
    private readonly IStateChartEvent _timerRanOut = StateChartFactory.CreateEvent("TimerRanOut");

    /// <summary>
    /// A choice takes the first transition whose condition holds, so the conditional ones come
    /// before the plain fallback. The plain transition of a state with a nested chart is taken when
    /// that chart reaches its final state.
    /// </summary>
    private void SetupStateChart(IStateChartEditor editor)
    {
        var waiting = editor.State("Waiting");
        var isHardCurrency = editor.Choice("Is Hard Currency Check");
        var confirm = editor.State("Hard currency confirm button");
        var hasEnough = editor.Choice("Has enough Resources Choice");
        var deduction = editor.State("Waiting For Item Deduction");
        var canConvert = editor.Choice("CanBeConvertedToHardCurrency");
        var skipsOffer = editor.Choice("SkipMissingResourcesScreenChoice");
        var missingResources = editor.State("Missing Resources Screen Open");
        var missingBuilding = editor.State("Missing Building Screen Open");
        var notBuyable = editor.State("Not buyable");
        var abort = editor.State("Abort");

        editor.Initial().Transition().Target(waiting);
        waiting.Event(_start).Target(isHardCurrency);

        isHardCurrency.Transition().Condition(IsHardCurrencyCost).Target(confirm);
        isHardCurrency.Transition().Target(hasEnough);
        SetupConfirmStateChart(confirm.Nest(), success: waiting, cancel: abort, abort, isFromScreen: false);

        hasEnough.Transition().Condition(HasEnoughResources).Target(deduction);
        hasEnough.Transition().Target(canConvert);
        SetupItemDeductionStateChart(deduction.Nest());
        deduction.Transition().Target(waiting);

        // Convertibility is asked before the missing building, so goods that diamonds can replace
        // don't lead to the building notice. The check also refreshes _deductionInfo, which both
        // popups read when they open.
        canConvert.Transition().Condition(CanBeConvertedToHardCurrency).Target(skipsOffer);
        canConvert.Transition().Condition(IsMissingBuilding).Target(missingBuilding);
        canConvert.Transition().Target(notBuyable);
        skipsOffer.Transition().Condition(() => _deductionData.SkipMissingResourcesScreen).Target(confirm);
        skipsOffer.Transition().Target(missingResources);

        missingResources.Entry(OpenMissingResourceScreen);
        missingResources.Exit(Hud.CloseMissingResourcesPopUp);
        SetupMissingResourcesStateChart(missingResources.Nest(), abort);
        missingResources.Transition().Target(waiting);

        missingBuilding.Entry(OpenMissingBuildingScreen);
        missingBuilding.Exit(Hud.CloseMissingBuildingPopUp);
        // Each way out of the nested chart targets abort, so this state needs no completion
        // transition of its own.
        SetupMissingBuildingStateChart(missingBuilding.Nest(), abort);

        notBuyable.Transition().Target(abort);
        abort.Entry(() => _deductionData.OnPlayerAbortDeductionAction?.Invoke());
        abort.Transition().Target(editor.Final());
    }

    /// <summary>
    /// Asks for consent where needed, checks the diamonds, and then deducts or turns to the shop.
    /// The three targets lie outside this nested chart, so the caller decides where the payment
    /// goes on: coming from the screen, cancel returns to the offer, otherwise it aborts.
    /// </summary>
    private void SetupConfirmStateChart(
        IStateChartEditor editor, IStateChartVertexEditor success, IStateChartVertexEditor cancel, IStateChartVertexEditor abort,
        bool isFromScreen)
    {
        var asksFirst = editor.Choice("Has enabled premium confirmation Choice");
        var question = editor.State("Hard currency confirm button");
        var hasEnough = editor.Choice("Has enough Hard Currency Choice");
        var deduction = editor.State("Waiting For Item Deduction");
        var shop = editor.State("Shop Screen State");

        editor.Initial().Transition().Target(asksFirst);
        // There is no question if the player can't pay, or if it's free.
        asksFirst.Transition()
            .Condition(() => _services.SettingsService.IsPremiumConfirmationEnabled() && HasEnoughHardCurrency() && !IsFree())
            .Target(question);
        asksFirst.Transition().Target(hasEnough);

        question.Entry(OpenConfirmHcButtonUi);
        question.Event(_confirmedSpending).Target(hasEnough);
        question.Events(_canceledSpending, _timerRanOut).Target(cancel);
        question.Event<AndroidBackButtonPressedEvent>().Target(cancel);
        // Closing the skip timer view leaves the question through success, without a deduction and
        // without the abort callback.
        question.Event<SkipTimerViewClosedEvent>().Target(success);
        question.Entry(SubscribeToTimeout);
        question.Exit(UnsubscribeFromTimeout);
        question.Exit(Hud.CloseConfirmationPopUp);

        hasEnough.Transition().Condition(HasEnoughHardCurrency).Target(deduction);
        hasEnough.Transition().Target(shop);
        // The deduction or the shop takes the place of the offer, whose state is still active
        // around this chart. The exit of that state closes the popup again, so the call has to
        // bear repeating.
        if (isFromScreen)
        {
            deduction.Entry(Hud.CloseMissingResourcesPopUp);
            shop.Entry(Hud.CloseMissingResourcesPopUp);
        }

        SetupItemDeductionStateChart(deduction.Nest());
        deduction.Transition().Target(success);

        // After the popup, the payment waits for the shop to open. If there is no shop, it would wait for ever.
        var afterShop = editor.Choice("Is Shop Running Choice");
        shop.Entry(OpenShopScreen);
        shop.Transition().Target(afterShop);
        // With a running shop, a payment from the screen returns to the offer, which then aborts
        // on the UiOpeningEvent.
        afterShop.Transition().Condition(IsShopRunning).Target(cancel);
        afterShop.Transition().Target(abort);
    }

    /// <summary>
    /// Runs the callback first, then the feedback, then stops the machine. If the process of the
    /// payment has ended in the meantime, the chart goes straight to its final state, with no
    /// callback, feedback or stop.
    /// </summary>
    private void SetupItemDeductionStateChart(IStateChartEditor editor)
    {
        var isStillDue = editor.Choice("IsProcessIdInvalidOrRunningChoice");
        var execute = editor.State("Execute ZoneAction callback");
        var showsFeedback = editor.Choice("Show Deduction Feedback Choice");
        var feedback = editor.State("Waiting For Feedback Deduction");
        var cleanup = editor.State("CleanupState");
        var final = editor.Final();

        editor.Initial().Transition().Target(isStillDue);
        isStillDue.Transition().Condition(IsProcessIdInvalidOrRunning).Target(execute);
        isStillDue.Transition().Target(final);

        execute.Entry(ExecuteCallbackDeductionAction);
        execute.Transition().Target(showsFeedback);
        showsFeedback.Transition().Condition(() => !_deductionData.SkipDeductionFeedback).Target(feedback);
        showsFeedback.Transition().Target(cleanup);

        feedback.Do(BlockFeedback);
        feedback.Exit(OnPlayFeedback);
        feedback.Transition().Target(cleanup);

        // _chart is the outer chart, so a payment whose callback has run ends the whole machine,
        // whichever chart nests this one.
        cleanup.Exit(() => _chart.Stop());
        cleanup.Transition().Target(final);
    }

    private void SetupMissingResourcesStateChart(IStateChartEditor editor, IStateChartVertexEditor abort)
    {
        var offer = editor.State("Missing Resources Screen waiting player input");
        var confirm = editor.State("Hard currency confirm button");

        editor.Initial().Transition().Target(offer);
        // The offer and the question each start the full timeout on entry and remove it on exit.
        // They can share _timeoutTask because one is left before the other is entered.
        offer.Entry(SubscribeToTimeout);
        offer.Exit(UnsubscribeFromTimeout);
        offer.Event(_acceptedConversion).Target(confirm);
        offer.Events(_declinedConversion, _timerRanOut).Target(abort);
        offer.Event<AndroidBackButtonPressedEvent>().Target(abort);
        offer.EventDelayed<UiHudStateEvents.UiOpeningEvent>().Target(abort);
        SetupConfirmStateChart(confirm.Nest(), success: editor.Final(), cancel: offer, abort, isFromScreen: true);
    }

    private void SetupMissingBuildingStateChart(IStateChartEditor editor, IStateChartVertexEditor abort)
    {
        var notice = editor.State("Missing Building Screen waiting player input");
        editor.Initial().Transition().Target(notice);
        notice.Event(_acceptedMissingBuilding).Effect(GuideToBuilding).Target(abort);
        notice.Event(_declinedMissingBuilding).Target(abort);
        notice.Event<AndroidBackButtonPressedEvent>().Target(abort);
    }
}
