namespace Modules.ZoneSimulation.Logic.ProceduralStageGeneration;

/// <summary>All chance of one generation attempt. Each draw takes one step, whether or not its value is used.</summary>
public sealed class ProceduralStageRandom
{
    private readonly ZoneRandomNumberGenerator _numberGenerator = new();

    public ProceduralStageRandom(uint seed) => InitState(seed);

    public void InitState(uint seed) => _numberGenerator.Seed(seed);

    /// <summary>A draw in [min, max), or min where the two are equal.</summary>
    public int Range(int min, int max) => (int)_numberGenerator.Next((uint)min, (uint)max);

    /// <summary>A draw in [0, max).</summary>
    public int Range(int max)
    {
        var draw = _numberGenerator.Next();
        return max == 0 ? 0 : (int)(draw % (uint)max);
    }

    /// <summary>A draw in [min, max].</summary>
    public float Range(float min, float max)
    {
        var fraction = (float)(_numberGenerator.Next() % int.MaxValue / (double)int.MaxValue);
        return (max - min) * fraction + min;
    }
}
