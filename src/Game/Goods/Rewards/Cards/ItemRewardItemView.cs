/*
 * Fills a card with a reward and its amount, and on Show counts the amount up if there is a boost.
 * SetData must come before Show, because it stores the values from which Show builds the
 * animation.
 */
namespace Pallmere.Game.Goods;

/// <summary>Shows items, or friendship with the picture of the friend. If there is a boost, the amount counts up.</summary>
public sealed class ItemRewardItemView : RewardScreenItemView
{
    /// <summary>
    /// The percentage that leaves an amount as it is. A boost of 130 means 30% more.
    /// </summary>
    private const int Unboosted = 100;

    private static readonly int BoostTriggerId = Animator.HashOf("Boost");

    [Install] public IPallmereTooltipService TooltipService = null!;

    [UiRef] public Label BoostAmount = null!;
    public float BoostAnimationDelay = 0.5f;
    public float BoostAnimationDuration = 0.4f;

    private int _boostPercent;
    private int _boostStartAmount;
    private Tween? _countUp;

    public void SetData(Key reward, int amount, int boostPercent, Key npcType = default)
    {
        // Only the picture changes to the friend. The tooltip still belongs to the friendship
        // points.
        Fill(reward == Key.FriendshipPoints && npcType != default ? npcType : reward, $"{amount}", reward);
        TooltipService.SetupTooltipSourceForReward(reward, TooltipSource);
        _boostPercent = boostPercent;
        _boostStartAmount = amount;
    }

    public override void Show(bool isShown)
    {
        base.Show(isShown);
        if (!isShown || _boostPercent <= Unboosted)
            return;
        BoostAmount.Text = $"+{_boostPercent - Unboosted}%";
        // Multiplies first, as the integer division drops fractions: 50 at 130 gives 65, and 5
        // gives 6.
        var boosted = _boostStartAmount * _boostPercent / Unboosted;
        // Stops an earlier count, which would otherwise write to the same label.
        _countUp?.Kill();
        _countUp = new Sequence()
            .Wait(BoostAnimationDelay)
            .Call(() => BoostAmount.Get<Animator>()?.SetTrigger(BoostTriggerId))
            .Append(Tween.Value(_boostStartAmount, boosted, BoostAnimationDuration, amount => Amount.Text = $"{(int)amount}")
                .With(Eases.Linear))
            .For(this).Play();
    }

    /// <summary>
    /// Ends the count with the card, so that it doesn't go on writing to a disabled view.
    /// </summary>
    protected override void OnDisabled() => _countUp?.Kill();
}
