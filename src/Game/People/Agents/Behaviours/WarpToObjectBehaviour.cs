/*
 * Warps at once instead of looking for a standpoint to walk to.
 */
namespace Pallmere.Game.People;

public sealed class WarpToObjectBehaviour : MoveToObjectBehaviour
{
    protected override void SetOff() => WarpOntoTarget();
}
