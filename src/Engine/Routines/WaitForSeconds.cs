namespace Pallmere.Engine.Routines;

public sealed class WaitForSeconds(float seconds) : Wait
{
    private readonly double _end = Time.Now + seconds;

    public override bool KeepWaiting => Time.Now < _end;
}
