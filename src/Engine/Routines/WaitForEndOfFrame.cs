namespace Pallmere.Engine.Routines;

/// <summary>Waits until this frame has been drawn.</summary>
public sealed class WaitForEndOfFrame : Wait
{
    public override bool KeepWaiting => false;
}
