/*
 * Holds the dirty flag for saved containers: derived classes can set it on a change, and SetClean
 * clears it.
 */
namespace Modules.ZoneSimulation.Logic.Collections.SingleContainers;

public abstract class BasePersistentContainer : IPersistentMember
{
    public bool IsDirty { get; protected set; }

    public void SetClean() => IsDirty = false;

    public abstract object GetSerializableValue();
}
