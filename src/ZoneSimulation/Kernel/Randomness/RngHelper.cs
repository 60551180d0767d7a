/*
 * Turns a 64-bit seed, or a player's id, into the two words with which the random generator
 * starts. Both paths end in SplitMix64, which moves the seed on by reference, so that two calls in
 * a row yield different words.
 */
using System.Numerics;

namespace Modules.ZoneSimulation.Utils;

public static class RngHelper
{
    public static ulong SplitMix64(ref ulong x)
    {
        // Unsigned overflow simply wraps around here and in the products below.
        x += 0x9E3779B97F4A7C15;
        var z = x;
        z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9;
        z = (z ^ (z >> 27)) * 0x94D049BB133111EB;
        return z ^ (z >> 31);
    }

    public static ulong RotateLeft(ulong x, int k) => BitOperations.RotateLeft(x, k);

    public static ZoneRandomNumberGenerator.ZoneRandomState GetStateFromSeed(ulong newSeed) => new()
    {
        Seed0 = SplitMix64(ref newSeed),
        Seed1 = SplitMix64(ref newSeed),
    };

    /// <summary>Returns a state that depends only on the player.</summary>
    public static ZoneRandomNumberGenerator.ZoneRandomState GetStateWithSeedFromCharacterId(ZonePlayerState playerState)
    {
        var sum = 0UL;
        foreach (var character in playerState.Id)
            sum += character;

        return GetStateFromSeed(sum);
    }
}
