using SharpShuffleBag;

namespace Modules.ZoneSimulation.Utils;

/// <summary>
/// The generator xoroshiro128+ (55, 14, 36). The server repeats every draw, so results must be identical to the last bit.
/// </summary>
public sealed partial class ZoneRandomNumberGenerator : IRandomRangeSource
{
    private const double TwoToMinus64 = 1.0 / 18446744073709551616.0;

    private ZoneRandomState _randomState;
    private bool _logRngChanges = true;

    public void Seed(ulong newSeed) => _randomState = RngHelper.GetStateFromSeed(newSeed);

    public ulong Next()
    {
        var output = Peek();
        AdvanceRng();
        return output;
    }

    public ulong Next(ulong minInclusive, ulong maxExclusive) => minInclusive + NextOffset(maxExclusive - minInclusive);

    public int Next(int minInclusive, int maxExclusive)
    {
        var width = (ulong)((long)maxExclusive - minInclusive);
        return (int)NextOffset(width) + minInclusive;
    }

    public int Range(int minInclusive, int maxExclusive) => Next(minInclusive, maxExclusive);

    /// <summary>Returns the result of the next draw without drawing.</summary>
    public ulong Peek() => _randomState.Seed0 + _randomState.Seed1;

    public void AdvanceRng()
    {
        var s0 = _randomState.Seed0;
        var combined = s0 ^ _randomState.Seed1;
        _randomState.Seed0 = RngHelper.RotateLeft(s0, 55) ^ combined ^ (combined << 14);
        _randomState.Seed1 = RngHelper.RotateLeft(combined, 36);
    }

    public ZoneRandomState GetInternalState() => _randomState;

    public void SetInternalState(ZoneRandomState state)
    {
        if (state.IsInvalid())
            throw new ZoneSimulationException("PlayerState doesn't have an RNG state set");

        _randomState = state;
    }

    public void SetLogRngChanges(bool enabled) => _logRngChanges = enabled;

    private ulong NextOffset(ulong width)
    {
        var offset = (ulong)(Next() * TwoToMinus64 * width);

        // The largest outputs are rounded up to 1.0, which would be outside the range.
        return offset < width || width == 0 ? offset : width - 1;
    }
}
