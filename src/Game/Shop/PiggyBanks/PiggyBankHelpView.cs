/*
 * Runs one clock that Update advances and wraps, and derives both the pig's filling and the payout
 * number from it. SetTerms supplies the numbers, and enabling the view restarts the clock.
 */
namespace Pallmere.Game.Shop;

/// <summary>Explains a bank with a repeated animation: it fills up and is then bought.</summary>
public sealed class PiggyBankHelpView : Component, IUpdate
{
    [UiRef] public PiggyBankPicture HelpPicture = null!;
    [UiRef] public LocalizedMeshText HelpScreenTermsText = null!;
    [UiRef] public Label HelpScreenCurrentEnergyText = null!;
    public float HelpScreenDelayBeforeAnimationLeftStart = 1;
    public float HelpScreenDelayBeforeAnimationRightStart = 2.5f;
    public float HelpScreenTimeAfterWhichAnimationsLoop = 7;

    private float _helpScreenTime;
    private int _payout;

    public void SetTerms(int threshold, int maximum, int payoutPercentage)
    {
        // Integer division drops the fraction: a threshold of 250 at 15 percent gives 3750 / 100 =
        // 37.
        _payout = threshold * payoutPercentage / 100;
        HelpScreenTermsText.Set("PiggyBank.helpTerms", [threshold, maximum, payoutPercentage]);
    }

    public void Update()
    {
        _helpScreenTime = (_helpScreenTime + Time.Delta) % HelpScreenTimeAfterWhichAnimationsLoop;
        HelpPicture.Show(ShareAfter(HelpScreenDelayBeforeAnimationLeftStart));
        HelpScreenCurrentEnergyText.Text = $"{(int)MathF.Round(ShareAfter(HelpScreenDelayBeforeAnimationRightStart) * _payout)}";
    }

    protected override void OnEnabled() => _helpScreenTime = 0;

    /// <summary>
    /// Rises from 0 to 1 within one unit of time after the delay and then stays at 1. With the
    /// default values the pig fills from 1 to 2, the number counts up from 2.5 to 3.5, and both
    /// hold until the clock wraps at 7.
    /// </summary>
    private float ShareAfter(float delay) => Math.Clamp(_helpScreenTime - delay, 0, 1);
}
