namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>How the goals of one kind are shown.</summary>
public interface IQuestConditionTypeInfo
{
    /// <summary>What the player is led to.</summary>
    Key GetGuidanceZoneType(EntityId conditionId);

    int GetRequiredAmount(EntityId conditionId);

    /// <summary>The entity is invalid where the type alone says what to show.</summary>
    (EntityId EntityId, Key ZoneType) GetIconInfo(EntityId conditionId);
}

public interface IQuestConditionTypeItem
{
    Key GetItem(EntityId conditionId);
}

public interface IZoneResourceCollectedConditionInfo : IQuestConditionTypeInfo, IQuestConditionTypeItem;

public interface IZonePlayerHasConditionInfo : IQuestConditionTypeInfo, IQuestConditionTypeItem;

public interface IZonePayFromInventoryConditionInfo : IQuestConditionTypeInfo, IQuestConditionTypeItem;

public interface IZoneActionPerformedConditionInfo : IQuestConditionTypeInfo, IQuestConditionTypeItem
{
    Key GetActionType(EntityId conditionId);
    EntityId GetStageId(EntityId conditionId);
    EntityId GetEntityId(EntityId conditionId);
    ZoneTypeNames.Group GetItemGroup(EntityId conditionId);
}

public interface IZoneHasBuildingConditionInfo : IQuestConditionTypeInfo
{
    EntityId GetEntityId(EntityId conditionId);
    Key GetBuilding(EntityId conditionId);
}

public interface IZoneHasUnveiledConditionInfo : IQuestConditionTypeInfo
{
    EntityId GetEntityId(EntityId conditionId);
    Key GetWorldObject(EntityId conditionId);
    ZoneTypeNames.Group GetItemGroup(EntityId conditionId);
    EntityId GetStageId(EntityId conditionId);
}

public interface IZoneHasRemovedConditionInfo : IQuestConditionTypeInfo
{
    /// <summary>Empty where the goal counts by type.</summary>
    List<EntityId> GetEntities(EntityId conditionId);

    Key GetWorldObject(EntityId conditionId);
    EntityId GetStageId(EntityId conditionId);
}

public interface IZoneHasEncounteredAnimalConditionInfo : IQuestConditionTypeInfo
{
    EntityId GetEntityId(EntityId conditionId);
    EntityId GetStageId(EntityId conditionId);
    Key GetAnimalType(EntityId conditionId);
}

public interface IZoneHasSolvedWorldPuzzleConditionInfo : IQuestConditionTypeInfo
{
    Key GetPuzzleType(EntityId conditionId);
}
