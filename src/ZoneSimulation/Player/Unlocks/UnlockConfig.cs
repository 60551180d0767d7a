/*
 * Holds the design data for locks on types, single entities and unveil groups, which
 * ZoneUnlockLogic looks up by their key.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneUnlockConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    public bool IsRestricted;
    /// <summary>
    /// Only the first entry is compared with the player's level.
    /// </summary>
    public List<int> UnlockLevels;
    [ForeignKey(Context = IdContext.Quest)] public List<EntityId> UnlockQuestIds;
    /// <summary>
    /// Each type listed here needs at least one finished building.
    /// </summary>
    public List<Key> UnlockRequiredBuilding;
}

/// <summary>The quests that unlock one entity.</summary>
[JsonRecord]
public struct ZoneUnlockByQuestConfig
{
    public EntityId EntityId;
    public List<EntityId> UnlockQuests;
}

[JsonRecord]
public struct ZoneUnlockUnveilGroupByQuestConfig
{
    public UnveilGroupId UnveilGroupId;
    public List<EntityId> UnlockQuests;
}
