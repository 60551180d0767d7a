/*
 * Hands the waiting to AnimatorAccess.WaitForStart, together with the inherited Activity and the
 * chart's own activity.
 */
namespace Pallmere.Game.World;

[Spare]
public sealed class WaitForAnimatorStartStateChart : BaseWaitForAnimatorStateChart
{
    protected override void Wait(AnimatorAccess animatorAccess, IStateChartDoActivity activity) =>
        animatorAccess.WaitForStart(Activity, activity);
}
