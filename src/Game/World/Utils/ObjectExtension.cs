using System.Diagnostics.CodeAnalysis;

namespace Pallmere.Game.World;

public static class ObjectExtension
{
    /// <summary>Unlike <see cref="EngineObjectExtensions.IsAlive"/>, it takes an object that was destroyed for a present one.</summary>
    public static bool IsRefNull([NotNullWhen(false)] this EngineObject? subject) => subject is null;
}
