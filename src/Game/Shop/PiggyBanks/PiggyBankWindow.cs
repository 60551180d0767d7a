/*
 * Presents the numbers and the state of one bank, read from the info that the caller passes in.
 * Rewind belongs before the first UpdateView of a visit, because it closes the help and empties
 * the progress bar. UpdateView can then be called again after each investment, and sets everything
 * but the timer, which the screen runs itself.
 */
namespace Pallmere.Game.Shop;

/// <summary>The window that the screens of all three banks share.</summary>
public sealed class PiggyBankWindow : Component
{
    [UiRef] public LocalizedMeshText HeadingText = null!;
    [UiRef] public Label CurrentEnergyPayoutText = null!;
    [UiRef] public TimerWithColor Timer = null!;
    [UiRef] public ProgressBarSizeDeltaView EnergyProgressBar = null!;
    [UiRef] public Label EnergyActivationThresholdText = null!;
    [UiRef] public Label EnergyMaximumText = null!;
    [UiRef] public PiggyBankPicture Picture = null!;
    [UiRef] public SceneObject ThresholdLock = null!;

    /// <summary>
    /// The animator of the bank. Its "State" is 0 while the bank is locked, 1 when it can be bought, and 2 when it is full.
    /// </summary>
    [UiRef] public Animator Moves = null!;

    [UiRef] public HelpPanelComponent Help = null!;
    [UiRef] public PiggyBankHelpView HelpScreen = null!;

    public void Rewind()
    {
        Help.Init();
        Help.Hide();
        // Empties the bar at once, so that the next SetPercentage starts from 0 and not from the
        // fill of the previous visit.
        EnergyProgressBar.SetPercentageInstantly(0);
    }

    public void UpdateView(IZonePiggyBankInfo bank)
    {
        var threshold = bank.GetActivationThreshold();
        // At least 1, so a bank without a maximum doesn't show 0 here or in the help.
        var maximum = Math.Max(1, bank.GetMaximumInvestmentAmount());
        // The full state is tested first because a full bank can also be bought; in the other
        // order it would appear as merely unlocked. The heading and the animator's state are
        // chosen together so that they agree.
        var (state, heading) = bank.IsPiggyBankFull() ? (2, "PiggyBank.maximumHeader")
            : bank.IsPiggyBankPurchasePossible() ? (1, "PiggyBank.unlockedHeader")
            : (0, "PiggyBank.lockedHeader");
        CurrentEnergyPayoutText.Text = $"{bank.GetCurrentPayoutReward()}";
        EnergyProgressBar.SetPercentage(bank.GetPiggyBankFillPercentage());
        EnergyProgressBar.SetText($"{bank.GetInvestedAmount()}");
        Picture.Show(bank.GetPiggyBankFillPercentage());
        EnergyActivationThresholdText.Text = $"{threshold}";
        EnergyMaximumText.Text = $"{maximum}";
        ThresholdLock.ActiveSelf = !bank.IsPiggyBankPurchasePossible();
        HeadingText.Key = heading;
        Moves.SetInteger("State", state);
        // The help gets the same threshold and adjusted maximum as the window, so its text and
        // sample payout fit the bank shown.
        HelpScreen.SetTerms(threshold, maximum, bank.GetPayoutPercentage());
    }
}
