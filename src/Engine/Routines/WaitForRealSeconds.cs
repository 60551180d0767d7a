namespace Pallmere.Engine.Routines;

public sealed class WaitForRealSeconds(float seconds) : Wait
{
    private readonly double _end = Time.SinceStart + seconds;

    public override bool KeepWaiting => Time.SinceStart < _end;
}
