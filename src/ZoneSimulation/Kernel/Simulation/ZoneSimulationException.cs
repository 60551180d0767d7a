namespace Modules.ZoneSimulation;

/// <summary>Thrown when an operation refuses a request that the rules don't allow.</summary>
public class ZoneSimulationException : Exception
{
    public ZoneSimulationException(string message)
        : base(message)
    {
    }

    public ZoneSimulationException(string message, Exception innerException)
        : base(message, innerException)
    {
    }
}
