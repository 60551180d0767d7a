namespace Modules.ZoneSimulation.Data;

/// <summary>A container that knows its own key, as a stage knows its id.</summary>
public interface IContainerWithKey<out TKey>
{
    TKey ContainerKey { get; }
}
