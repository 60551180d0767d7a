/*
 * Reads and changes flags by means of a mask with one bit set: index 3 gives 8.
 */
namespace Modules.ZoneSimulation.Data;

/// <summary>32 flags in a single number.</summary>
[JsonRecord]
public struct ZoneBitArray
{
    public uint BitArray;

    public void Set(int index) => BitArray |= Mask(index);

    public void Clear(int index) => BitArray &= ~Mask(index);

    public void Clear() => BitArray = 0;

    public readonly bool Get(int index) => (BitArray & Mask(index)) != 0;

    /// <summary>
    /// C# uses only the low five bits of the shift count, so without the range check index 32 would
    /// silently address flag 0.
    /// </summary>
    private static uint Mask(int index) =>
        index is >= 0 and <= 31 ? 1u << index : throw new ZoneSimulationException($"Index out of range {index}");
}
