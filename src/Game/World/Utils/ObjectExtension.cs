using System.Diagnostics.CodeAnalysis;

namespace Pallmere.Game.World;

public static class ObjectExtension
{
    /// <summary>
    /// Returns whether the reference is null. Unlike <see cref="EngineObjectExtensions.IsAlive"/>, it treats a destroyed object as present.
    /// </summary>
    public static bool IsRefNull([NotNullWhen(false)] this EngineObject? subject) => subject is null;
}
