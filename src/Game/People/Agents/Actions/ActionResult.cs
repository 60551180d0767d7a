/*
 * Tells how far an action has come; ActionLayer ends it on any value except InProgress.
 */
namespace Pallmere.Game.People;

public enum ActionResult
{
    InProgress = 0,
    Succeeded = 1,
    Failed = 2,
    Aborted = 3,
}
