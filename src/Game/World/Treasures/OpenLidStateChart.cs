/*
 * Turns the loaded view's lid to the given angle and hides its lock, skipping whichever object is
 * absent.
 */
namespace Pallmere.Game.World;

public sealed class OpenLidStateChart() : BaseActionStateChart("OpenLidState")
{
    public required float Degrees { get; init; }

    protected override void Act()
    {
        if (WorldObject.LoadedView?.Find("Lid") is { } lid)
            lid.Transform.LocalRotation = Rotation.Euler(Degrees, 0, 0);
        WorldObject.LoadedView?.Find("Lock")?.ActiveSelf = false;
    }
}
