namespace Pallmere.Game.World;

/// <summary>
/// A random generator for scenery that needs a new seed at every step. Seeding a <see cref="Random"/> would take most of the time.
/// </summary>
internal struct Dice(uint state)
{
    /// <summary>Returns a number from 0 up to, but not including, 1.</summary>
    public float Next()
    {
        var mixed = state += 0x9e3779b9;
        mixed = (mixed ^ mixed >> 16) * 0x21f0aaad;
        mixed = (mixed ^ mixed >> 15) * 0x735a2d97;
        return ((mixed ^ mixed >> 15) >> 8) / (float)(1 << 24);
    }

    /// <summary>Returns a number from -1 up to, but not including, 1.</summary>
    public float Either() => 2 * Next() - 1;
}
