namespace Pallmere.Core;

/// <summary>
/// Marks code that nothing but its tests uses yet. It works, but check whether you need to change it at all. Remove the mark when you use
/// the code.
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class SpareAttribute : Attribute;
