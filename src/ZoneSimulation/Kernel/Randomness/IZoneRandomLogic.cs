namespace Modules.ZoneSimulation.Logic;

public interface IZoneRandomDataProvider
{
    ZoneRandomState GetInternalState();
}

/// <summary>The zone's random numbers. Their state is saved, and every draw changes it.</summary>
public interface IZoneRandomLogic : IZoneRandomDataProvider
{
    /// <summary>Draws a number from 0 up to, but not including, the upper limit.</summary>
    int Roll(int upper);

    ulong Roll(uint upper);

    /// <summary>Draws a number from the lower limit up to, but not including, the upper one.</summary>
    int Roll(int lower, int upper);

    ulong Roll(ulong lower, ulong upper);

    /// <summary>Begins draws that don't count. Disposing the result restores the state.</summary>
    ZoneRandomLogic.RandomPeek Peek();

    void SetInternalState(ZoneRandomState rngState);
}
