namespace Pallmere.Game.Story;

/// <summary>Knows what a dialog is about, and where that is in the world.</summary>
internal sealed class DialogSubjects(IInfoService info, IGameWorldReferenceService world)
{
    private EntityId Stage => info.Player.Stage.CurrentStage;

    private IZoneQuestsInfo Quests => info.Player.QuestsInfo;

    private IZoneVisualProgressionBuildingInfo Landmarks => info.Stage.VisualProgressionBuildingInfo;

    /// <summary>
    /// Returns the landmark, or else the first of these that exists: an object that the quest names, one of a type that a goal counts, the
    /// workshop of an absent speaker, the building where a goal's goods are made, the absent speaker's restored landmark, the host, and the
    /// player. A host's greeting on a journey shows the host.
    /// </summary>
    public EntityId Find(DialogScreenView.DialogUIData dialog, DialogCast cast)
    {
        var quest = dialog.EntityId;
        if (ZoneKeyLookUp.HasArchetypeType(dialog.Topic, ZoneArchetype.ProgressionBuilding))
            return quest;
        if (Stage != EntityIdConstants.HomeStage && !Quests.IsQuestCompleted(quest) && cast.IsHostWithPlayer)
            return cast.Host;
        var middle = world.PlaceOf(cast.Host) ?? default;
        var goals = Quests.GetAllConditionsOfQuest(quest, sorted: true);
        var named = Quests.GetAllAutoGuidanceEntitiesOfQuest(quest).Concat(goals.Select(FindDiscovery));
        var types = goals.ConvertAll(goal => FindType(quest, goal)).FindAll(static type => type != Key.None);
        return FindNearest(named)
            ?? FindNearest(types.SelectMany(OfType))
            ?? FindNearest(cast.Absent.Take(1).SelectMany(FindWorkshops))
            ?? FindNearest(types.SelectMany(info.GameDesign.Recipes.GetProductionLocations).SelectMany(OfType))
            ?? FindNearest(cast.Absent.Take(1).SelectMany(FindLandmarks))
            ?? cast.Host;

        EntityId? FindNearest(IEnumerable<EntityId> things) => things.Where(IsThere).Select(static thing => (EntityId?)thing)
            .MinBy(thing => Vector3.DistanceSquared(world.PlaceOf(thing!.Value)!.Value, middle));
    }

    private bool IsThere(EntityId thing) =>
        thing.IsValid && world.PlaceOf(thing) != null && info.Stage.EntityQuery.Exists(thing, Has.ZoneTypeState);

    private EntityId FindDiscovery(EntityId goal) =>
        Quests.GetConditionInfo(goal) is IZoneHasUnveiledConditionInfo discovery ? discovery.GetEntityId(goal) : EntityId.Invalid;

    private Key FindType(EntityId quest, EntityId goal) => info.Stage.QuestSystemsInfo.GetConditionInfo(quest, goal) switch
    {
        IZoneHasBuildingConditionInfo build => build.GetBuilding(goal),
        // What has to be handed over can come from anywhere.
        IZonePayFromInventoryConditionInfo => Key.None,
        IQuestConditionTypeItem item => item.GetItem(goal),
        _ => Key.None,
    };

    private List<EntityId> OfType(Key kind) => [.. info.Stage.EntityQuery.GetAll(Has.ZoneTypeState, Stage, kind)];

    private IEnumerable<EntityId> FindWorkshops(Key villager) =>
        info.Stage.EntityQuery.GetAll(Has.ZoneTypeState, Stage, ZoneArchetype.ProductionBuilding).Where(workshop =>
            world.TryGetWorldReference(workshop, out var found) && found.LoadedView?.Get<NpcBuildingView>()?.NPC == villager);

    private IEnumerable<EntityId> FindLandmarks(Key villager) => info.GameDesign.ConstructionLevelsWithStepsConfig
        .Where(landmark => landmark.Npc == villager)
        .Select(static landmark => landmark.ZoneType)
        .Where(landmark => Landmarks.IsBuildingPlaced(landmark) && !Landmarks.IsUnderConstruction(landmark))
        .SelectMany(OfType);
}
