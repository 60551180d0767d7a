namespace Pallmere.Engine.Scenes;

/// <summary>An object that the engine owns and may destroy while other code still refers to it.</summary>
public abstract class EngineObject
{
    private static int _lastId;

    /// <summary>A number that is unique within this run of the program.</summary>
    public int InstanceId { get; private set; } = Interlocked.Increment(ref _lastId);

    internal bool IsDestroyed { get; private protected set; }

    private protected void TakeNewId() => InstanceId = Interlocked.Increment(ref _lastId);
}
