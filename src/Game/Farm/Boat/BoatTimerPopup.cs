namespace Pallmere.Game.Farm;

/// <summary>
/// Opens while the boat is away. It shows when the boat returns and what it will ask for, and offers two ways to call it back.
/// </summary>
public sealed class BoatTimerPopup : BoatView
{
    [Install] public ITickProvider TickProvider = null!;
    [Install] public IItemDeductionService ItemDeductionService = null!;

    [UiRef] public CostButtonWidget ArriveNowSoftButton = null!;
    [UiRef] public PremiumButtonView ArriveNowHardButton = null!;
    [UiRef] public NextOrderItemView[] NextOrderImages = [];
    [UiRef] public Label TimerText = null!;

    protected override void OnLoaded() => ArriveNowHardButton.PremiumButton.Clicked.Add(() =>
        SkipArrival(Boat.GetHardCurrencySkipPrice(Now), ArriveNowHardButton, useConsumable: false));

    protected override void OnOpeningView()
    {
        NextOrderImages.ShowEach(Boat.GetNextOrder().Requests, static (view, request) => view.Init(request.Request.ZoneType));
        UpdateUI();
        TickProvider.Subscribe(UpdateTimer, SubscriptionOrigin.Zone, TriggerType.OncePerSecondRealTime);
    }

    protected override void OnClosingView() => TickProvider.Unsubscribe(UpdateTimer, TriggerType.OncePerSecondRealTime);

    private void UpdateTimer(float deltaTime)
    {
        if (Boat.GetBoatState(Now) == BoatState.SentAway)
            UpdateUI();
        else
            CloseView();
    }

    private void UpdateUI()
    {
        var left = Processes.GetTimeUntilProcessFinished(BoatData.TravelProcess, Now);
        var whistle = Boat.GetSoftSkipPrice(Now);
        TimerText.Text = StringViewFormatter.TimeToString(TimerView.WholeSeconds(left));
        ArriveNowHardButton.PremiumPrice = Boat.GetHardCurrencySkipPrice(Now).Value;
        ArriveNowSoftButton.SetInitialData(whistle, price => SkipArrival(price, null, useConsumable: true));
        ArriveNowSoftButton.Interactable = HasEnough(whistle);
    }

    private void SkipArrival(ZoneIntData price, PremiumButtonView? premiumButton, bool useConsumable)
    {
        var boat = BoatData;
        ItemDeductionService.Deduct(new()
        {
            Costs = [price],
            ProcessId = boat.TravelProcess,
            PremiumButton = premiumButton,
            TimeOut = Processes.GetEndTime(boat.TravelProcess),
            OnPlayerExecuteDeductionAction = _ =>
            {
                MessageHub.Publish(new ZoneSkipTimerAction { Id = boat.Entity, PayWithHardCurrency = !useConsumable });
                CloseView();
            },
        });
    }
}
