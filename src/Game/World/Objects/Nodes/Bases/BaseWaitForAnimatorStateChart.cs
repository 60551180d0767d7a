/*
 * Holds the chart in its first state until the derived class completes the activity passed to
 * Wait, then takes over the result of the child.
 */
namespace Pallmere.Game.World;

/// <summary>Runs its child once the loaded view's activity has progressed far enough.</summary>
public abstract class BaseWaitForAnimatorStateChart : BaseStateChart
{
    public required BaseStateChart AnimationReadyStateChart { get; init; }

    public required AnimatorActivityDescription Activity { get; init; }

    /// <summary>Whether the node starts the activity itself.</summary>
    public bool ApplyActivity { get; init; }

    /// <summary>
    /// Implementations must complete the activity, because the transition to the child waits for
    /// that.
    /// </summary>
    protected abstract void Wait(AnimatorAccess animatorAccess, IStateChartDoActivity activity);

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        init.Do(activity =>
        {
            // Needs a loaded view with an AnimatorAccess in its hierarchy.
            var animatorAccess = WorldObject.LoadedView!.GetInChildren<AnimatorAccess>()!;
            // Comes before Wait, so that Wait deals with an animator that has already been given
            // the activity.
            if (ApplyActivity)
                animatorAccess.ApplyActivity(Activity);
            Wait(animatorAccess, activity);
        });
        init.Transition().Target(editor.State("AnimationReady").NestWithResult(AnimationReadyStateChart, success, fail));
    }
}
