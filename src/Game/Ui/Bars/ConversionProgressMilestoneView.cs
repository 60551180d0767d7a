/*
 * Forwards two numbers to the scene: the state goes to an integer parameter of the animator, and
 * the percentage decides whether the multiplier container is visible.
 */
namespace Pallmere.Game.Ui;

/// <summary>A milestone on the bar of a conversion building.</summary>
public sealed class ConversionProgressMilestoneView : Component
{
    private static readonly int ActiveStateHash = Animator.HashOf("ActiveState");

    [UiRef] public ZoneTypeImage TargetResourceImage = null!;
    [UiRef] public Label AmountText = null!;
    [UiRef] public ProgressBarSizeDeltaView ProgressBar = null!;
    [UiRef] public Animator StateAnimator = null!;
    [UiRef] public SceneObject BoostedMultiplierContainer = null!;

    public int ActiveState
    {
        get;
        set
        {
            field = value;
            StateAnimator.SetInteger(ActiveStateHash, value);
        }
    }

    public int BoostedMultiplierPercent
    {
        get;
        set
        {
            field = value;
            // Only a value above 100 shows the container: 100 hides it, 101 shows it.
            BoostedMultiplierContainer.ActiveSelf = value > 100;
        }
    }
}
