/*
 * Stores the lasting facts about animals, feed, feeding slots and encounters. What depends on the
 * time asked for, such as whether an animal is producing, is found in ZoneAnimalInfo instead.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneAnimalState
{
    public EntityId EntityId;
    public int GiftCounter;
    public bool IsExhausted;
    public string Name;
    public int Pattern;
    public EntityId AnimalBoost;
}

[JsonRecord]
public struct ZoneAnimalFeedState
{
    public Key FeedType;
    public int Amount;
}

[JsonRecord]
public struct ZoneAnimalFeedingSlotState
{
    public EntityId SlotId;
    public bool IsStocked;
}

[JsonRecord]
public struct ZoneAnimalEncounterState
{
    public EntityId ReferenceId;
    public int ResearchedAmount;
    public bool RewardCollected;
}
