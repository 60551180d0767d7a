namespace Modules.ZoneSimulation.Data;

/// <summary>Wraps a single list, so that a view that expects many containers can use it.</summary>
public class ContainerClass<T>
{
    public List<T> Data;
}
