/*
 * Keeps a routine waiting for as long as the tween is active.
 */
namespace Pallmere.Shared.Utils;

[Spare]
public sealed class WaitUntilTweenIsDone(Tween tween) : Wait
{
    public override bool KeepWaiting => tween.IsActive;
}
