namespace Pallmere.Game.Story;

/// <summary>Knows what a conversation is about, and where that is in the world.</summary>
internal sealed class DialogSubjects(IInfoService info, IGameWorldReferenceService world)
{
    /// <summary>A host who stands this near to the player has come to greet them.</summary>
    private const float GreetingDistance = 7;

    private EntityId Stage => info.Player.Stage.CurrentStage;

    private IZoneQuestsInfo Quests => info.Player.QuestsInfo;

    /// <summary>Returns those who speak and are on the stage, and last the player.</summary>
    public List<EntityId> FindTalkers(DialogScreenView.DialogUIData dialog) =>
        [.. FindSpeakers(dialog).Select(FindVillager).Append(EntityIdConstants.PlayerCharacter).Where(IsThere)];

    /// <summary>Returns the villagers who speak without being on the stage.</summary>
    public IEnumerable<Key> FindAbsent(DialogScreenView.DialogUIData dialog) =>
        FindSpeakers(dialog).Where(speaker => !IsThere(FindVillager(speaker)));

    /// <summary>
    /// Returns the landmark, or else the first of these that exists: an object that the quest names, one of a type that a goal counts, the
    /// workshop of who speaks without being there, the building where a goal's goods are made, who speaks, and the player. A host's
    /// greeting on a journey shows the host.
    /// </summary>
    public EntityId Find(DialogScreenView.DialogUIData dialog, List<EntityId> talkers)
    {
        var quest = dialog.EntityId;
        if (ZoneKeyLookUp.HasArchetypeType(dialog.Topic, ZoneArchetype.ProgressionBuilding))
            return quest;
        var middle = PlaceOf(talkers[0]) ?? default;
        if (Stage != EntityIdConstants.HomeStage && !Quests.IsQuestCompleted(quest) && talkers.Count > 1
            && PlaceOf(talkers[^1]) is { } player && Vector3.Distance(middle, player) < GreetingDistance)
        {
            return talkers[0];
        }

        var goals = Quests.GetAllConditionsOfQuest(quest, sorted: true);
        var named = Quests.GetAllAutoGuidanceEntitiesOfQuest(quest).Concat(goals.Select(FindDiscovery));
        var types = goals.ConvertAll(goal => FindType(quest, goal)).FindAll(static type => type != Key.None);
        return FindNearest(named)
            ?? FindNearest(types.SelectMany(OfType))
            ?? FindNearest(FindAbsent(dialog).Take(1).SelectMany(FindWorkshops))
            ?? FindNearest(types.SelectMany(info.GameDesign.Recipes.GetProductionLocations).SelectMany(OfType))
            ?? talkers[0];

        EntityId? FindNearest(IEnumerable<EntityId> things) => things.Where(IsThere).Select(static thing => (EntityId?)thing)
            .MinBy(thing => Vector3.DistanceSquared(PlaceOf(thing!.Value)!.Value, middle));
    }

    public Vector3? PlaceOf(EntityId thing) => world.TryGetWorldReference(thing, out var found) ? found.Transform.Position : null;

    private bool IsThere(EntityId thing) =>
        thing.IsValid && PlaceOf(thing) != null && info.Stage.EntityQuery.Exists(thing, Has.ZoneTypeState);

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

    private EntityId FindVillager(Key speaker) => info.Stage.EntityQuery.GetFirst(Has.ZoneTypeState, Stage, speaker);

    private static IEnumerable<Key> FindSpeakers(DialogScreenView.DialogUIData dialog) =>
        dialog.Dialog.SelectMany(static chapter => chapter.Messages).Select(static message => message.Speaker).Distinct()
            .Where(static speaker => speaker != Key.PlayerCharacter);
}
