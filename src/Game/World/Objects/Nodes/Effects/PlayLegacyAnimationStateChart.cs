/*
 * Plays the one clip set in Animation by giving the base class a test that only this clip passes.
 */
namespace Pallmere.Game.World;

public sealed class PlayLegacyAnimationStateChart : BaseLegacyAnimationStateChart
{
    public required AnimationClip? Animation { get; init; }

    protected override void PlayAnimation(IStateChartDoActivity activity)
    {
        // The error doesn't end the method, because PlayFirst is what receives the activity.
        if (Animation == null)
            PallmereCoreLogger.Error($"No Animation Set in {nameof(PlayLegacyAnimationStateChart)}");
        PlayFirst(clip => clip == Animation, activity);
    }
}
