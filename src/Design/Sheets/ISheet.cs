namespace Pallmere.Design;

/// <summary>
/// A page of the design, written with <see cref="Words"/>. It can refer to everything that other sheets declare, whatever their order is.
/// </summary>
public interface ISheet
{
    void Write();
}

/// <summary>Contains the keys that aren't used in code. Each feature adds its own in its folder.</summary>
public static partial class NewKeys;
