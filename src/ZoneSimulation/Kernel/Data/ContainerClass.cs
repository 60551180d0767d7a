namespace Modules.ZoneSimulation.Data;

/// <summary>Wraps a single list, so that a view that expects many containers can use it.</summary>
public class ContainerClass<T>
{
    public List<T> Data;
}

/// <summary>A container that knows its own key, as a stage knows its id.</summary>
public interface IContainerWithKey<out TKey>
{
    TKey ContainerKey { get; }
}
