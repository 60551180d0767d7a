/*
 * Stored progress per entity: energy invested so far, resources already granted and the number of
 * collections.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneInvestedEnergyState
{
    public EntityId ItemId;
    public int InvestedEnergy;
}

[JsonRecord]
public struct ZoneResourcesGrantedState
{
    public EntityId EntityId;
    public List<ZoneIntData> Resources;
}

[JsonRecord]
public struct ZoneMultiCollectableState
{
    public EntityId ReferenceId;
    public int TotalCollectionAmount;
}
