namespace Pallmere.Core;

/// <summary>
/// Nothing in the game is built with this piece yet, only its tests are. It works, but before you change it, see whether you need to.
/// Whoever puts it to use removes the mark.
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class SpareAttribute : Attribute;
