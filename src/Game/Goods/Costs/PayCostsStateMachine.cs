/*
 * Holds the data of one payment and the conditions and actions that its chart calls. Start stores
 * the data and triggers the chart; the conditions then ask about the player's items through
 * Refresh, and the popups and the callback use the result that the last Refresh left in
 * _deductionInfo. Popup buttons and the timer mostly just trigger events, and the chart decides
 * from its current state what follows.
 */
namespace Pallmere.Game.Goods;

/// <summary>One payment, from the click to the callback. It exists as long as a popup or a timer can still answer it.</summary>
public sealed partial class PayCostsStateMachine
{
    private readonly ItemDeductionService _services;
    private readonly IStateChart _chart;
    private ItemDeductionService.DeductionData _deductionData;
    private ItemListDeductionInfo _deductionInfo;
    private TimedTask _timeoutTask;

    public PayCostsStateMachine(ItemDeductionService services)
    {
        // _services must be set before the chart is created, because the setup takes method groups
        // from Hud, which reads this field.
        _services = services;
        _chart = StateChartFactory.Create(SetupStateChart);
        _chart.LogLevel = services.LogLevel;
        _chart.Start();
    }

    private IMainHudService Hud => _services.MainHudService;

    public void Start(ItemDeductionService.DeductionData deductionData)
    {
        _deductionData = deductionData;
        _chart.Trigger(_start);
    }

    /// <summary>
    /// Asks anew on each call, so goods gained or spent while a popup was open are counted.
    /// </summary>
    private ItemListDeductionInfo Refresh() =>
        _deductionInfo = _services.InfoService.Player.Items.CanDeduct(_deductionData.Costs, useHardCurrency: false);

    /// <summary>
    /// Matches exactly one cost, in diamonds. 50 diamonds alone match; 50 diamonds together with 10
    /// wood don't, and are checked as goods.
    /// </summary>
    private bool IsHardCurrencyCost() => _deductionData.Costs is [{ ZoneType: Key.HardCurrency }];

    private bool IsFree() => _deductionData.Costs is [{ ZoneType: Key.HardCurrency, Value: 0 }];

    private bool HasEnoughResources() => Refresh().HasEnough;

    private bool CanBeConvertedToHardCurrency() => Refresh().HardCurrencyInfo.CanBeConverted;

    private bool IsMissingBuilding() => _services.InfoService.Stage.Production.IsMissingBuilding(_deductionData.Costs);

    /// <summary>If the costs contain diamonds themselves, diamonds can't replace missing goods.</summary>
    private bool HasEnoughHardCurrency() => _deductionData.Costs.Any(static cost => cost.ZoneType == Key.HardCurrency)
        ? Refresh().HasEnough
        : Refresh().HardCurrencyInfo.HasEnough;

    /// <summary>
    /// A payment without a valid process is still due at any time, one with a process only as long
    /// as that process runs.
    /// </summary>
    private bool IsProcessIdInvalidOrRunning() => !_deductionData.ProcessId.IsValid
        || _services.InfoService.Stage.Process.IsRunning(_deductionData.ProcessId, _services.TimeProvider.GetDateTimeNow());

    private bool IsShopRunning() => _services.ShopServiceWrapper.IsActive;

    private void ExecuteCallbackDeductionAction() =>
        _deductionData.OnPlayerExecuteDeductionAction(_deductionInfo.HardCurrencyInfo.UseHardCurrency);

    private void BlockFeedback(IStateChartDoActivity activity)
    {
        // Whoever holds the activity has to complete it, as the overlays appear only when the
        // feedback state is left.
        if (_deductionData.BlockFeedbackActivity is { } hold)
            hold(activity);
        else
            activity.Complete();
    }

    private void OnPlayFeedback()
    {
        if (_deductionData.DeductionFeedbackPosition is not { } anchor)
            return;
        foreach (var cost in _deductionData.Costs)
        {
            _services.GameWorldOverlayService.RegisterOverlay(
                _deductionData.EntityId, anchor, GameWorldOverlayService.GameWorldOverlayType.DeductionFeedback,
                _deductionData.DeductionFeedbackOffset, new DeductionOverlayView.CostViewData(cost));
        }
    }

    private void OpenMissingResourceScreen() => Hud.OpenMissingResourcesPopUp(new MissingResourceViewData
    {
        DeductionInfo = _deductionInfo,
        CallbackOnPremiumClicked = OnPlayerAcceptedResourceConversion,
        CallbackOnCancel = () => _chart.Trigger(_declinedConversion),
    });

    private void OnPlayerAcceptedResourceConversion(PremiumButtonView button)
    {
        // The button is stored before the trigger, because the confirmation popup reads its price
        // and position.
        _deductionData.PremiumButton = button;
        _chart.Trigger(_acceptedConversion);
    }

    private void OpenMissingBuildingScreen() => Hud.OpenMissingBuildingPopUp(new MissingBuildingViewData
    {
        Building = _deductionInfo.HardCurrencyInfo.MissingBuilding.GetValueOrDefault(),
        Resource = _deductionInfo.HardCurrencyInfo.InconvertibleResource,
        CallbackOnCancel = () => _chart.Trigger(_declinedMissingBuilding),
        CallbackOnShowMe = () => _chart.Trigger(_acceptedMissingBuilding),
    });

    /// <summary>
    /// The transition goes on to abort, so both the missing building callback and the abort
    /// callback run.
    /// </summary>
    private void GuideToBuilding()
    {
        _deductionData.OnPlayerMissingBuildingAction?.Invoke();
        _services.DeepLinkGuidanceService.GuideMeTo(_deductionInfo.HardCurrencyInfo.InconvertibleResource, null);
    }

    /// <summary>
    /// The price on the button comes first: a button showing 25 asks for 25 diamonds even if the
    /// costs are 10 wood. Without a button, the first cost is shown.
    /// </summary>
    private void OpenConfirmHcButtonUi() => Hud.OpenConfirmationPopUp(new ConfirmUiData
    {
        ButtonPosition = _deductionData.PremiumButton?.ConfirmPremiumButtonGlobalPosition,
        ButtonSize = _deductionData.PremiumButton?.PremiumButton.Rectangle.Size ?? default,
        Price = _deductionData.PremiumButton is { PremiumPrice: var price }
            ? new ZoneIntData(Key.HardCurrency, price)
            : _deductionData.Costs[0],
        HighlightObject = _deductionData.PremiumButton?.Highlight,
        ConfirmAction = () => _chart.Trigger(_confirmedSpending),
        CancelAction = () => _chart.Trigger(_canceledSpending),
    });

    private void OpenShopScreen()
    {
        // The command is deferred, so the chart can go back to the offer before the shop opens.
        if (IsShopRunning())
            _services.MessageHub.PublishDeferred(new UiHudStateEvents.OpenUiCommand(_services.HardCurrencyShopViewType));
        else
            _services.MessageHub.Publish(new ShowNotificationTextEvent(Loca.GetText("notEnoughHardCurrency"), SpawnPositions.Center));
    }

    private void SubscribeToTimeout()
    {
        // The default TimeOut means no time limit. No task is added then, which is why
        // UnsubscribeFromTimeout checks for a valid one.
        if (_deductionData.TimeOut != default)
            _timeoutTask = _services.TimedTaskService.AddTask(_deductionData.TimeOut, _ => _chart.Trigger(_timerRanOut));
    }

    private void UnsubscribeFromTimeout()
    {
        if (_timeoutTask.IsValid)
            _services.TimedTaskService.RemoveTask(ref _timeoutTask);
    }
}
