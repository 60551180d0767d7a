namespace Pallmere.Engine.Routines;

/// <summary>Yielded by a routine: it goes on in the first frame in which nothing is left to wait for.</summary>
public abstract class Wait
{
    public abstract bool KeepWaiting { get; }
}

public sealed class WaitForSeconds(float seconds) : Wait
{
    private readonly double _end = Time.Now + seconds;

    public override bool KeepWaiting => Time.Now < _end;
}

public sealed class WaitForRealSeconds(float seconds) : Wait
{
    private readonly double _end = Time.SinceStart + seconds;

    public override bool KeepWaiting => Time.SinceStart < _end;
}

public sealed class WaitWhile(Func<bool> condition) : Wait
{
    public override bool KeepWaiting => condition();
}

/// <summary>Goes on after this frame has been drawn.</summary>
public sealed class WaitForEndOfFrame : Wait
{
    public override bool KeepWaiting => false;
}
