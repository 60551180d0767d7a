/*
 * Adds a key to a list container and exposes it through IContainerWithKey.
 */
namespace Modules.ZoneSimulation.Data;

public class KeyContainerClass<T, TContainerKey> : ContainerClass<T>, IContainerWithKey<TContainerKey>
{
    public TContainerKey Key;

    public TContainerKey ContainerKey => Key;
}
