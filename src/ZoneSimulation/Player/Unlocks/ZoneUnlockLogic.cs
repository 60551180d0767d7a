/*
 * Decides whether features, types and entities are available. IsEntityUnlocked checks the quests
 * of the entity and its area and then hands the type to IsTypeUnlocked, which combines required
 * buildings with either level or quests. The Has methods tell whether a condition is configured
 * and come before the IsLockedBy methods, which expect a config for the type. Since only features
 * are stored, the other answers change by themselves as level, quests and buildings do.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// What the player may use. Only unlocked features are stored; everything else is computed from the level, quests and buildings.
/// </summary>
public sealed partial class ZoneUnlockLogic(IZoneLocator locator, IZoneSetWriteAccess<Key> features) : ZoneLogic(locator), IZoneUnlockLogic
{
    public bool IsFeatureUnlocked(Key zoneType) => features.Contains(zoneType);

    /// <summary>
    /// Can be repeated without effect. The event is published only when a locked feature becomes
    /// unlocked; locking it again is silent.
    /// </summary>
    public void SetFeatureUnlocked(Key zoneType, bool unlocked)
    {
        if (!unlocked)
        {
            features.RemoveIfPresent(zoneType);
        }
        else if (!features.Contains(zoneType))
        {
            features.Add(zoneType);
            Publish(new ZoneFeatureUnlockedEvent(zoneType));
        }
    }

    /// <summary>Whether the type is unlocked. If it has a level, only that counts; otherwise any one of its quests is enough.</summary>
    public bool IsTypeUnlocked(Key zoneType)
    {
        // Required buildings come on top of the level or quests: reaching the level isn't enough
        // while one is missing. A type without any config passes every check and is unlocked.
        if (HasRequiredBuildingUnlockFeature(zoneType) && IsLockedByRequiredBuilding(zoneType))
            return false;

        return HasLevelUnlockFeature(zoneType)
            ? !IsLockedByLevel(zoneType)
            : !HasQuestUnlockFeature(zoneType) || !IsLockedByQuest(zoneType);
    }

    /// <summary>Whether the object is unlocked. It needs all of its own quests and all of its area's.</summary>
    public bool IsEntityUnlocked(EntityId entityId) =>
        AreAllCompleted(Design.UnlocksById.TryGet(entityId)?.UnlockQuests)
        && (!Design.StageObjects.TryGet(entityId, out var stageObject) || AreAllCompleted(FindQuests(stageObject.UnveilAreaId)))
        && Locator.ZoneTypeLogic.TryGet(entityId, out var type)
        && IsTypeUnlocked(type);

    public bool HasLevelUnlockFeature(Key zoneType) => Design.UnlocksByType.TryGet(zoneType)?.UnlockLevels?.Count > 0;

    /// <summary>
    /// Returns the first level, or 0 if there is no config or no list.
    /// </summary>
    public int GetUnlockLevel(Key zoneType) => Design.UnlocksByType.TryGet(zoneType)?.UnlockLevels?.GetFirst() ?? 0;

    /// <summary>
    /// Reaching the level is enough: with level 5, a player at 4 is locked out and one at 5 isn't.
    /// Without a list the comparison is with null and gives false, so the type isn't locked.
    /// </summary>
    public bool IsLockedByLevel(Key zoneType) => Locator.LevelXpLogic.Level < Design.UnlocksByType.Get(zoneType).UnlockLevels?.GetFirst();

    public bool HasQuestUnlockFeature(Key zoneType) => Design.UnlocksByType.TryGet(zoneType)?.UnlockQuestIds?.Count > 0;

    public bool HasQuestUnlockFeature(UnveilGroupId unveilGroupId) => FindQuests(unveilGroupId)?.Count > 0;

    /// <summary>
    /// Asks only whether there is a record for the entity, without looking at its list of quests.
    /// </summary>
    public bool HasQuestUnlockFeature(EntityId entityId) => Design.UnlocksById.Contains(entityId);

    /// <summary>
    /// NotEmpty turns an empty list into null, so a missing config, a missing list and an empty one
    /// all end in the same refusal.
    /// </summary>
    public List<EntityId> GetUnlockQuest(Key zoneType) =>
        NotEmpty(Design.UnlocksByType.TryGet(zoneType)?.UnlockQuestIds)
        ?? throw Refusal($"Cannot find ZoneUnlockByQuestConfig for: {NameOf(zoneType)}");

    public List<EntityId> GetUnlockQuest(UnveilGroupId unveilGroupId) =>
        NotEmpty(FindQuests(unveilGroupId)) ?? throw Refusal($"Cannot find ZoneUnlockByUnveilGroupIdConfig for: {unveilGroupId}");

    public List<EntityId> GetUnlockQuest(EntityId entityId) =>
        NotEmpty(Design.UnlocksById.TryGet(entityId)?.UnlockQuests)
            ?? throw Refusal($"Cannot find ZoneUnlockByQuestConfig for: {entityId}");

    /// <summary>
    /// One completed quest opens the type. Without quests the result is true, which is why
    /// IsTypeUnlocked asks HasQuestUnlockFeature first.
    /// </summary>
    public bool IsLockedByQuest(Key zoneType) =>
        Design.UnlocksByType.Get(zoneType).UnlockQuestIds?.Exists(Locator.Quests.IsQuestCompleted) != true;

    public bool HasRequiredBuildingUnlockFeature(Key zoneType) => Design.UnlocksByType.TryGet(zoneType)?.UnlockRequiredBuilding?.Count > 0;

    /// <summary>
    /// Locked as soon as one of the listed types has no finished building. A missing or empty list
    /// doesn't lock.
    /// </summary>
    public bool IsLockedByRequiredBuilding(Key zoneType) =>
        Design.UnlocksByType.Get(zoneType).UnlockRequiredBuilding?.TrueForAll(HasFinishedBuilding) == false;

    public List<Key> GetUnlockRequiredBuildings(Key zoneType) =>
        NotEmpty(Design.UnlocksByType.TryGet(zoneType)?.UnlockRequiredBuilding)
        ?? throw Refusal($"Cannot find ZoneUnlockConfig for: {NameOf(zoneType)}");

    private List<EntityId>? FindQuests(UnveilGroupId group) => Design.UnlocksByUnveilGroupId.TryGet(group)?.UnlockQuests;

    /// <summary>
    /// Null and an empty list both count as completed, so that entities and areas without quests
    /// aren't held back.
    /// </summary>
    private bool AreAllCompleted(List<EntityId>? quests) =>
        quests == null || quests.TrueForAll(quest => Locator.Quests.GetQuestState(quest) == QuestState.Completed);

    /// <summary>
    /// One finished building of the type is enough, even if others are still under construction.
    /// With none at all the result is false.
    /// </summary>
    private bool HasFinishedBuilding(Key type) =>
        Locator.EntityQuery.GetAll(Has.ZoneTypeState, type).Any(id => !Locator.ConstructionLogic.IsUnderConstruction(id));

    private static List<T>? NotEmpty<T>(List<T>? list) => list?.Count > 0 ? list : null;
}
