/*
 * Tells how a behaviour ended; InProgress, also the default, keeps it running.
 */
namespace Pallmere.Game.People;

public enum BehaviourResult
{
    InProgress = 0,
    Completed = 1,
    Failed = 2,
    Aborted = 3,
}
