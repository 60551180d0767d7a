/*
 * Hands the waiting to AnimatorAccess.WaitForFinished, together with the inherited Activity and
 * the chart's own activity.
 */
namespace Pallmere.Game.World;

[Spare]
public sealed class WaitForAnimatorFinishedStateChart : BaseWaitForAnimatorStateChart
{
    protected override void Wait(AnimatorAccess animatorAccess, IStateChartDoActivity activity) =>
        animatorAccess.WaitForFinished(Activity, activity);
}
