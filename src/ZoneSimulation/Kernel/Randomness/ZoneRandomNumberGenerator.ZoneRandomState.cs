/*
 * Holds the whole state of the random generator as a value that can be copied, compared and saved.
 * The properties convert between the generator's unsigned words and the signed fields. Equality,
 * hashing and the check for an unset state use the fields directly, which works because flipping a
 * bit maps each word to exactly one stored value.
 */
namespace Modules.ZoneSimulation.Utils;

public sealed partial class ZoneRandomNumberGenerator
{
    /// <summary>The generator's two words. Each is stored with its top bit flipped, so that it fits into a signed number.</summary>
    [JsonRecord]
    public struct ZoneRandomState : IEquatable<ZoneRandomState>
    {
        /// <summary>
        /// Flipping twice restores the word. A word of 0 is stored as long.MinValue, and a stored 0
        /// reads as 2^63, so an untouched struct differs from one whose words were set to 0.
        /// </summary>
        private const ulong TopBit = 1UL << 63;

        private long _seed0;
        private long _seed1;

        public ulong Seed0
        {
            readonly get => (ulong)_seed0 ^ TopBit;
            set => _seed0 = (long)(value ^ TopBit);
        }

        public ulong Seed1
        {
            readonly get => (ulong)_seed1 ^ TopBit;
            set => _seed1 = (long)(value ^ TopBit);
        }

        /// <summary>Whether the state was never set.</summary>
        public readonly bool IsInvalid() => _seed0 == 0 && _seed1 == 0;

        public static bool operator ==(ZoneRandomState left, ZoneRandomState right) => left.Equals(right);

        public static bool operator !=(ZoneRandomState left, ZoneRandomState right) => !left.Equals(right);

        public readonly bool Equals(ZoneRandomState other) => _seed0 == other._seed0 && _seed1 == other._seed1;

        public readonly override bool Equals(object? obj) => obj is ZoneRandomState other && Equals(other);

        public readonly override int GetHashCode() => HashCode.Combine(_seed0, _seed1);

        public readonly override string ToString() => $"[{Seed0}, {Seed1}]";
    }
}
