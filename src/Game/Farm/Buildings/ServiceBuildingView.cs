namespace Pallmere.Game.Farm;

/// <summary>
/// Plays the animations of the character in a service building, one variant after another. There are separate variants for the time in
/// which the building's screen is open.
/// </summary>
public sealed class ServiceBuildingView : Component
{
    private const int IdleActivity = 1;
    private const int InteractionActivity = 2;

    private bool _idle = true;

    public AnimationStepSequenceListener? BuildingStepSequenceListener { get; init; }

    public required NpcBuildingView NpcBuildingView { get; init; }

    /// <summary>The numbers of the variants. There must be at least one.</summary>
    public required int[] IdleAnimationVariations { get; init; }

    /// <inheritdoc cref="IdleAnimationVariations"/>
    public required int[] InteractionIdleAnimationVariations { get; init; }

    public void StartIdleAnimation(bool force) => StepSequence(idle: true, force);

    public void StartInteractionIdleAnimation(bool force) => StepSequence(idle: false, force);

    protected override void OnStarted()
    {
        BuildingStepSequenceListener?.OnAnimationStepFinished += StartNextAnimation;
        StartNextAnimation();
    }

    private void StartNextAnimation() => StepSequence(_idle, force: false);

    private void StepSequence(bool idle, bool force)
    {
        _idle = idle;
        var variants = idle ? IdleAnimationVariations : InteractionIdleAnimationVariations;
        NpcBuildingView.SetActivity(idle ? IdleActivity : InteractionActivity, variants[Luck.Dice.Next(variants.Length)], force);
    }
}
