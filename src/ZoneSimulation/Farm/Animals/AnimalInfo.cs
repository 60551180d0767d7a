/*
 * Gives a view of one animal at one moment, as GetInfo returns it.
 */
namespace Modules.ZoneSimulation.Info;

[JsonRecord]
public struct ZoneAnimalInfo : IZoneEvent
{
    public AnimalState State;
    public EntityId ReferenceId;
    public ProcessId ProductionProcessId;
    public Key AnimalType;
    public Key ProductionType;
    public Key FeedType;
    public int FinishedProductionAmount;
    public int GiftCounter;
    public int MaxGiftCounter;
    public string Name;
    public int OrderIndex;
    public bool IsBoosted;

    public enum AnimalState
    {
        /// <summary>
        /// Being 0, this is also the state of a ZoneAnimalInfo that nobody has filled in.
        /// </summary>
        Collectable = 0,
        Producing = 1,
        NoFeed = 2,
        GiftReady = 3,
        Sleeping = 4,
    }
}
