namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>Describes the goals of one kind to screens.</summary>
public interface IQuestConditionTypeInfo
{
    /// <summary>The type of object to which the player is led.</summary>
    Key GetGuidanceZoneType(EntityId conditionId);

    int GetRequiredAmount(EntityId conditionId);

    /// <summary>The entity or the type for the icon. The entity is invalid if the type alone is enough.</summary>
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
    /// <summary>The goal's entities. The list is empty if the goal counts objects of a type.</summary>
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
