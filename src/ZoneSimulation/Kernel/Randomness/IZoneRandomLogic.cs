namespace Modules.ZoneSimulation.Logic;

public interface IZoneRandomDataProvider
{
    ZoneRandomState GetInternalState();
}

/// <summary>The zone's one persisted stream of random numbers. Every draw moves it on by one step.</summary>
public interface IZoneRandomLogic : IZoneRandomDataProvider
{
    /// <summary>A draw in [0, upper).</summary>
    int Roll(int upper);

    ulong Roll(uint upper);

    /// <summary>A draw in [lower, upper).</summary>
    int Roll(int lower, int upper);

    ulong Roll(ulong lower, ulong upper);

    /// <summary>Disposing the result undoes the draws made since.</summary>
    ZoneRandomLogic.RandomPeek Peek();

    void SetInternalState(ZoneRandomState rngState);
}
