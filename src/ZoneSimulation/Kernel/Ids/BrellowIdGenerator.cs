/*
 * Builds a 32-bit key from a type bit and a 31-bit number. Create pairs a value with its bit
 * range, the | operator moves both parts into place and joins them, and Compose reads the result.
 * Runtime ids take their number from the caller, while editor ids take it from GetTimeBasedId,
 * which remembers the last number in a static field.
 */
namespace Modules.ZoneSimulation.Ids;

/// <summary>
/// Creates the keys of new ids. Bit 31 is set in ids that the running game creates from the player's sequence, and clear in ids that design
/// tools create from the clock.
/// </summary>
public static class BrellowIdGenerator
{
    private const uint RuntimeId = 1;
    private const uint EditorId = 0;

    /// <summary>
    /// The arguments are the highest bit first, then the lowest.
    /// </summary>
    private static readonly BitRange IdTypeRange = new(31, 31);
    private static readonly BitRange IdRange = new(30, 0);
    private static readonly DateTime StartDate = new(2020, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    private static uint _lastGeneratedTimeBasedId;

    /// <summary>
    /// Index 5 gives the bits 0x80000005, which is -2147483643 as an int, so runtime keys are
    /// negative. Index 0 still gives a valid key because of the type bit. A negative index exceeds
    /// IdRange as a uint and throws.
    /// </summary>
    public static EntityId GetRuntimeId(int sequenceIndex) =>
        new((int)Compose(Create(RuntimeId, IdTypeRange) | Create(sequenceIndex, IdRange)));

    public static int GetEditorId() => (int)Compose(Create(EditorId, IdTypeRange) | Create(GetTimeBasedId(), IdRange));

    /// <summary>Returns the milliseconds since 2020, but always more than the last time.</summary>
    public static uint GetTimeBasedId()
    {
#pragma warning disable RS0030 // Design tools don't run inside the simulation and can't use its clock.
        var milliseconds = (DateTime.UtcNow - StartDate).TotalMilliseconds;
#pragma warning restore RS0030
        // The remainder fits the clock into 31 bits, so it starts again from 0 about every 24.9
        // days. FollowingId copes with a clock that is behind the last number.
        _lastGeneratedTimeBasedId = FollowingId(_lastGeneratedTimeBasedId, (uint)(milliseconds % (IdRange.MaxValue + 1.0)));
        return _lastGeneratedTimeBasedId;
    }

    public static BitData Create(uint value, BitRange bitRange) => new(value, bitRange);

    public static BitData Create(int value, BitRange bitRange) => new((uint)value, bitRange);

    public static uint Compose(BitData bitData) => bitData.Value;

    /// <summary>
    /// Takes the clock if it has moved on, and otherwise counts up. With a last number of 700,
    /// clock 900 gives 900, and clock 700 or 650 gives 701.
    /// </summary>
    internal static uint FollowingId(uint last, uint clock)
    {
        if (clock > last)
            return clock;

        // Restarts at 1 after the largest number, because 0 with a clear type bit would be the
        // invalid key.
        return last == IdRange.MaxValue ? 1 : last + 1;
    }

    /// <summary>A range of bits of a key, including both ends.</summary>
    public readonly struct BitRange
    {
        public readonly int MinBit;
        public readonly int MaxBit;

        public BitRange(int maxBit, int minBit)
        {
            if (maxBit < minBit)
                throw new ArgumentException($"MaxBit bit: {maxBit} cannot be smaller than minBit bit: {minBit} ");

            if (maxBit > 31)
                throw new ArgumentException($"MaxBit bit: {maxBit} cannot be bigger than 31 ");

            MaxBit = maxBit;
            MinBit = minBit;
        }

        public int Range => MaxBit - MinBit + 1;

        /// <summary>
        /// The shift needs 64 bits: for a range of all 32 bits, a 32-bit shift would wrap around
        /// and give 0 instead of the largest uint.
        /// </summary>
        public uint MaxValue => (uint)((1UL << Range) - 1);

        public override string ToString() => $"Range: [{MinBit}, {MaxBit}], BitCount: {Range}, MaxValue: {MaxValue}";
    }

    /// <summary>A value and the bits that store it.</summary>
    public readonly struct BitData
    {
        private readonly BitRange _bitRange;
        /// <summary>
        /// False once parts are joined, because their bits are already in place and must not be
        /// shifted again.
        /// </summary>
        private readonly bool _needsShifting;

        public BitData(uint value, BitRange bitRange)
            : this(value, bitRange, needsShifting: true)
        {
            if (value > bitRange.MaxValue)
                throw new ArgumentException($"Id is out of bounds: {value}, {bitRange}");
        }

        /// <summary>
        /// Skips the bounds check, since joined bits may exceed MaxValue: in bits 8 to 4, MaxValue
        /// is 31, but the bits in place reach 496.
        /// </summary>
        private BitData(uint value, BitRange bitRange, bool needsShifting)
        {
            Value = value;
            _bitRange = bitRange;
            _needsShifting = needsShifting;
        }

        public uint Value { get; }

        private uint Shifted => _needsShifting ? Value << _bitRange.MinBit : Value;

        /// <summary>
        /// The left part must lie wholly above the right one. The result spans both, so a further,
        /// lower part can be joined to it.
        /// </summary>
        public static BitData operator |(BitData higher, BitData lower)
        {
            if (higher._bitRange.MinBit <= lower._bitRange.MaxBit)
                throw new ArgumentException($"Id has overlapping bit ranges: {higher._bitRange}, {lower._bitRange}");

            var range = new BitRange(higher._bitRange.MaxBit, lower._bitRange.MinBit);
            return new BitData(higher.Shifted | lower.Shifted, range, needsShifting: false);
        }
    }
}
