namespace Modules.ZoneSimulation;

/// <summary>An operation refused a request that the rules don't allow.</summary>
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
