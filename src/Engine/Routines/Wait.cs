namespace Pallmere.Engine.Routines;

/// <summary>A condition that a routine yields. The routine continues in the first frame in which the condition is met.</summary>
public abstract class Wait
{
    public abstract bool KeepWaiting { get; }
}
