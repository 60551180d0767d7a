/*
 * Draws the zone's random numbers from one generator, whose state is loaded at construction and
 * can be read out for saving. Instance rolls advance that generator, while the static roll seeds a
 * temporary one and leaves the zone's state alone.
 */
namespace Modules.ZoneSimulation.Logic;

public sealed class ZoneRandomLogic : IZoneRandomLogic
{
    private readonly ZoneRandomNumberGenerator _randomNumberGenerator = new();

    public ZoneRandomLogic(ZoneRandomState rngState) => SetInternalState(rngState);

    public static ulong Roll(ulong lower, ulong upper, ulong seed)
    {
        var generator = new ZoneRandomNumberGenerator();
        generator.Seed(seed);
        return generator.Next(lower, upper);
    }

    public int Roll(int upper) => (int)Roll((uint)upper);

    public ulong Roll(uint upper)
    {
        var output = _randomNumberGenerator.Next();
        // A limit of 0 returns the full output instead of dividing by zero. The draw above has
        // advanced the state in both cases.
        return upper == 0 ? output : output % upper;
    }

    /// <summary>
    /// Negative limits work because the wrapping cancels out: -3 and 2 give a width of 5, and an
    /// offset of 1 gives -2.
    /// </summary>
    public int Roll(int lower, int upper) => (int)Roll((ulong)lower, (ulong)upper);

    public ulong Roll(ulong lower, ulong upper) => _randomNumberGenerator.Next(lower, upper);

    public RandomPeek Peek() => new(_randomNumberGenerator);

    public ZoneRandomState GetInternalState() => _randomNumberGenerator.GetInternalState();

    public void SetInternalState(ZoneRandomState rngState) => _randomNumberGenerator.SetInternalState(rngState);

    public readonly struct RandomPeek : IDisposable
    {
        private readonly ZoneRandomState _initialState;
        private readonly ZoneRandomNumberGenerator _numberGenerator;

        internal RandomPeek(ZoneRandomNumberGenerator numberGenerator)
        {
            // The state is a struct, so this is a copy that later draws don't change.
            _initialState = numberGenerator.GetInternalState();
            _numberGenerator = numberGenerator;
        }

        public void Dispose() => _numberGenerator.SetInternalState(_initialState);
    }
}
