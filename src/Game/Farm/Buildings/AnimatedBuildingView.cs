namespace Pallmere.Game.Farm;

/// <summary>Controls the animator of a building and that of the figure inside.</summary>
public sealed class AnimatedBuildingView : Component
{
    public Animator? BuildingAnimator { get; init; }

    public AnimationStepSequenceListener? BuildingStepSequenceListener { get; init; }

    public NpcBuildingView? NpcBuildingView { get; init; }

    /// <summary>Called at the end of each step of the animation.</summary>
    public Action? AnimationFinishedActivity { get; set; }

    /// <param name="force">Whether to interrupt the current step.</param>
    public void SetActivity(int activityNumber, int variationNumber, bool force)
    {
        BuildingAnimator?.SetActivity(activityNumber, variationNumber, force);
        NpcBuildingView?.SetActivity(activityNumber, variationNumber, force);
    }

    public void SubscribeToAnimationFinished() => BuildingStepSequenceListener?.OnAnimationStepFinished += AnimationFinishedActivity;

    public void UnsubscribeFromAnimationFinished() => BuildingStepSequenceListener?.OnAnimationStepFinished -= AnimationFinishedActivity;

    protected override void OnDestroyed() => UnsubscribeFromAnimationFinished();
}
