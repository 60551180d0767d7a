namespace Pallmere.Engine.Scenes;

public static class EngineObjectExtensions
{
    /// <summary>False for null and for what has been destroyed.</summary>
    public static bool IsAlive([NotNullWhen(true)] this EngineObject? subject) => subject is { IsDestroyed: false };
}
