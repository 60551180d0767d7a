/*
 * Extends the countdown with a button that pays to end the wait. The base class calls Show on
 * SetData and on each tick, and that keeps the price in step with the time left. A click hands the
 * shown price to the deduction service, whose callback reports the skip.
 */
namespace Pallmere.Game.Farm;

/// <summary>Also lets the player skip the wait, for a price that falls with the time.</summary>
public sealed class TaskboardSkipTimerView : TaskboardTimerView
{
    [Install] public IInfoService ZoneInfoService = null!;
    [Install] public IItemDeductionService ItemDeductionService = null!;

    [UiRef] public PremiumButtonView SkipButton = null!;

    private Action? _onSkipped;

    public void SetOnSkippedAction(Action onSkipped) => _onSkipped = onSkipped;

    public override void SetData(DateTime cooldownEnd)
    {
        // Needed because a successful skip hides the button, and the same view can be used for a
        // later wait.
        SkipButton.SceneObject.ActiveSelf = true;
        base.SetData(cooldownEnd);
    }

    protected override void Show(int secondsLeft)
    {
        base.Show(secondsLeft);
        var price = ZoneInfoService.Player.HardCurrency.CanPayWithHardCurrency(Key.QuestTime, secondsLeft).NeededAmount;
        // The price shown never drops below 1. A computed price of 0 shows 1 with the button
        // disabled, while 4 shows 4 and can be clicked.
        SkipButton.PremiumPrice = Math.Max(1, price);
        SkipButton.PremiumButton.Interactable = price > 0;
    }

    protected override void OnCreated() => SkipButton.PremiumButton.Clicked.Add(SkipTimerClicked);

    private void SkipTimerClicked() => ItemDeductionService.Deduct(new()
    {
        Costs = [new ZoneIntData(Key.HardCurrency, SkipButton.PremiumPrice)],
        PremiumButton = SkipButton,
        TimeOut = CooldownEnd,
        OnPlayerExecuteDeductionAction = _ =>
        {
            _onSkipped?.Invoke();
            SkipButton.SceneObject.ActiveSelf = false;
        },
    });
}
