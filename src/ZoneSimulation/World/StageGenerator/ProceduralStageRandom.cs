namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

/// <summary>The random numbers of one attempt. Each draw advances the generator by one step, even if its result isn't used.</summary>
public sealed class ProceduralStageRandom
{
    private readonly ZoneRandomNumberGenerator _numberGenerator = new();

    public ProceduralStageRandom(uint seed) => InitState(seed);

    public void InitState(uint seed) => _numberGenerator.Seed(seed);

    /// <summary>Draws a number from min up to, but not including, max. If both are equal, it returns min.</summary>
    public int Range(int min, int max) => (int)_numberGenerator.Next((uint)min, (uint)max);

    /// <summary>Draws a number from 0 up to, but not including, max.</summary>
    public int Range(int max)
    {
        var draw = _numberGenerator.Next();
        return max == 0 ? 0 : (int)(draw % (uint)max);
    }

    /// <summary>Draws a number from min up to and including max.</summary>
    public float Range(float min, float max)
    {
        var fraction = (float)(_numberGenerator.Next() % int.MaxValue / (double)int.MaxValue);
        return (max - min) * fraction + min;
    }
}
