/*
 * Stores the offered slots, the current visit and the season. The visit's fields mean something
 * only while a rift is open.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneRiftsState
{
    public List<ZoneRiftSlotState> AvailableRifts;
    /// <summary>
    /// `EntityId.Invalid` after a rift is finished. The seed, quests and NPCs keep their old values
    /// then.
    /// </summary>
    public EntityId ActiveRiftSlot;
    public uint ActiveRiftSeed;
    public List<EntityId> ActiveRiftQuests;
    public UnveilGroupId ActiveRiftStartUnveilGroup;
    /// <summary>
    /// Can contain `Key.None`, which gets no cooldown.
    /// </summary>
    public List<Key> SelectedRiftNpcs;
    public List<LineInt> PathEdges;
    public DateTime StartTime;
    public ZoneRiftSeasonState ActiveSeason;
    public DateTime LastDailyRiftResetTime;
}

[JsonRecord]
public struct ZoneRiftSlotState
{
    public EntityId RiftSlotId;
    public Key Theme;
    public Key Balancing;
    public List<ZoneIntData> EndRewards;
}

[JsonRecord]
public struct ZoneRiftSeasonState
{
    public int SeasonIndex;
    public int RiftPoints;
    public int CompletedTreasureRifts;
    public int SeasonEndRank;
    public int SeasonEndGlobalRank;
    public int SeasonEndTeamRank;
    /// <summary>
    /// A slot gets its entry with its first finished rift.
    /// </summary>
    public List<ZoneRiftSeasonSlotState> CompletedRiftsInSlot;
}

[JsonRecord]
public struct ZoneRiftSeasonSlotState
{
    public EntityId RiftSlotId;
    public int CompletedRifts;
}
