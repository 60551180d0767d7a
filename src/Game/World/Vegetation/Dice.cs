namespace Pallmere.Game.World;

/// <summary>Chance for scenery that takes a new seed at every step: seeding a <see cref="Random"/> would take longer than all the rest.</summary>
internal struct Dice(uint state)
{
    /// <summary>From 0 up to 1.</summary>
    public float Next()
    {
        var mixed = state += 0x9e3779b9;
        mixed = (mixed ^ mixed >> 16) * 0x21f0aaad;
        mixed = (mixed ^ mixed >> 15) * 0x735a2d97;
        return ((mixed ^ mixed >> 15) >> 8) / (float)(1 << 24);
    }

    /// <summary>From -1 up to 1.</summary>
    public float Either() => 2 * Next() - 1;
}
