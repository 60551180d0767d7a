namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>How the goals of one kind are shown.</summary>
public interface IQuestConditionTypeInfo
{
    /// <summary>What the player is led to.</summary>
    ZoneTypeNames.Key GetGuidanceZoneType(EntityId conditionId);

    int GetRequiredAmount(EntityId conditionId);

    /// <summary>The entity is invalid where the type alone says what to show.</summary>
    (EntityId EntityId, ZoneTypeNames.Key ZoneType) GetIconInfo(EntityId conditionId);
}
