namespace Pallmere.Engine.Scenes;

/// <summary>What the engine owns and can destroy while others still hold it.</summary>
public abstract class EngineObject
{
    private static int _lastId;

    /// <summary>Unique within this run of the program.</summary>
    public int InstanceId { get; private set; } = Interlocked.Increment(ref _lastId);

    internal bool IsDestroyed { get; private protected set; }

    private protected void TakeNewId() => InstanceId = Interlocked.Increment(ref _lastId);
}

public static class EngineObjectExtensions
{
    /// <summary>False for null and for what has been destroyed.</summary>
    public static bool IsAlive([NotNullWhen(true)] this EngineObject? subject) => subject is { IsDestroyed: false };
}
