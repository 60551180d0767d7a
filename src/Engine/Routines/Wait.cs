namespace Pallmere.Engine.Routines;

/// <summary>A condition that a routine yields. The routine continues in the first frame in which the condition is met.</summary>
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

/// <summary>Waits until this frame has been drawn.</summary>
public sealed class WaitForEndOfFrame : Wait
{
    public override bool KeepWaiting => false;
}
