/*
 * Traces a good, resource or reward back to something the player can be led to. TryAssignGood
 * looks for finished goods first and then for producers that can still work. TryAssignResource
 * goes through loot, encounters, building sites, one-time rewards, the maze and quests, and stops
 * at the first that gives an answer. Both rely on the searches for world objects and entities to
 * store the result, so the order of the attempts is their priority.
 */
namespace Pallmere.Game.Story;

// This part finds out where goods come from: what produces them, what drops them, and what gives them as a reward.
public sealed partial class GuidanceSearch
{
    private bool TryAssignGood(Key good, EntityId inStageId = default)
    {
        // The good is recorded before anything is found and stays recorded if the search fails. It
        // has to come first, because a later step may replace it with the type of a producer.
        Seek(good);
        var locations = Design.Recipes.GetProductionLocations(good);
        if (TryAssignFinishedGood(good, locations, inStageId))
            return true;
        // A place that has reached its limit still counts while one of its buildings has goods in
        // production.
        var working =
            locations.Where(place => !Player.Recipe.IsProductionLimitReached(place, good) || HasActiveProductionProcessAtLocation(place));
        if (!TryAssignWorldObject([.. working], inStageId, RemoveAutoProductionsAtLimit))
            return false;
        // The order can only be changed now, because the search above has just stored a new result
        // with the default one.
        _state.CurrentGuidance = _state.CurrentGuidance with { Sort = SortReadyThenDistance };
        return true;
    }

    private bool TryAssignFinishedGood(Key good, IReadOnlyList<Key> locations, EntityId stageId)
    {
        var makers = locations.SelectMany(type => Stage.EntityQuery.GetAll(Has.ZoneTypeIncludingHidden, type)).ToHashSet();
        var targets = TargetsOf(Stage.ProductionQueue.GetProductionLocationsForFinishedProductionOfType(good, makers, Now));
        // Without a valid stage nothing is removed, and finished goods on all stages count.
        targets.RemoveAll(target => stageId.IsValid && target.StageId != stageId);
        // A producer on another stage could seem to be the nearest one, because its cell is compared with those of this stage. The camera
        // couldn't move there.
        var foundInStage = targets.Exists(IsHere);
        return TryAssignTargets(foundInStage ? targets.FindAll(IsHere) : targets, foundInStage, isUnveiled: true);
    }

    private bool HasActiveProductionProcessAtLocation(Key location) =>
        Stage.EntityQuery.GetAll(Has.ZoneTypeState, location).Any(maker => Stage.ProductionBuilding.HasGoodsInProduction(maker, Now));

    /// <summary>
    /// Returns true for producers to keep. Only automatic ones can be dropped, namely when their
    /// lifetime limit is reached and they can't be refueled.
    /// </summary>
    private bool RemoveAutoProductionsAtLimit(GuidanceInfo target) =>
        !ZoneKeyLookUp.HasArchetypeType(TypeOf(target), ZoneArchetype.AutoProduction)
        || !Stage.AutoProduction.HasReachedLifeTimeProductionLimitAndCannotBeRefueled(target.EntityId);

    /// <summary>
    /// The two flags limit the search for loot only. The later attempts run regardless of them.
    /// </summary>
    private bool TryAssignResource(Key resource, EntityId inStageId = default, bool includeOtherStages = true, bool includeHidden = true) =>
        TryAssignStageLoot(resource, OrHere(inStageId), includeOtherStages, includeHidden)
        || TryAssignAnimalEncounterReward(resource, inStageId)
        || TryAssignConstructionSiteReward(resource)
        || TryAssignOneTimeReward(resource)
        || TryAssignMazeReward(resource)
        || TryAssignQuestReward(resource);

    private bool TryAssignStageLoot(Key resource, EntityId stage, bool includeOtherStages, bool includeHidden)
    {
        var sources = GetLootSourcesContainingResource(resource);
        // The order is: discovered sources here, factories here, the fog here, and only then other
        // stages. Factories are tried on the given stage only. HasLootLeft isn't applied in the
        // fog.
        return InTheOpen(sources, insideZone: true) || InTheOpen(GetResourceFactoryProducing(sources), insideZone: true)
            || InTheFog(insideZone: true)
            || includeOtherStages && (InTheOpen(sources, insideZone: false) || InTheFog(insideZone: false));

        bool InTheOpen(IEnumerable<Key> types, bool insideZone) => TryAssignPass(new Pass(insideZone, true), types, stage, HasLootLeft);
        bool InTheFog(bool insideZone) => includeHidden && TryAssignPass(new Pass(insideZone, false), sources, stage, null);
    }

    private HashSet<Key> GetLootSourcesContainingResource(Key resource) =>
        [.. Design.CollectableLoot.Where(source => Array.Exists(source.Loot, loot => loot.Resource == resource))
            .Select(static source => source.CollectableType)];

    /// <summary>
    /// Matches what a factory produces with the loot sources, but returns the building, so that the
    /// player is led to the factory itself.
    /// </summary>
    private IEnumerable<Key> GetResourceFactoryProducing(HashSet<Key> sources) =>
        Design.ResourceFactoryConfigs.Where(factory => sources.Contains(factory.AutoProduction))
            .Select(static factory => factory.BuildingType);

    /// <summary>
    /// Returns true if the source is worth a visit. Totems must be collectable now and treasures
    /// still locked; other archetypes always pass.
    /// </summary>
    private bool HasLootLeft(GuidanceInfo source) => ZoneKeyLookUp.GetArchetype(TypeOf(source)) switch
    {
        ZoneArchetype.TotemPole => IsCollectable(source),
        ZoneArchetype.LockableTreasure => IsUnopened(source),
        _ => true,
    };

    private bool TryAssignAnimalEncounterReward(Key resource, EntityId inStageId) =>
        TryInTurn(Design.AnimalEncounters, animal => Holds(animal.Rewards, resource)
            && TryAssignAnimalEncounter(animal.ZoneType, inStageId));

    private bool TryAssignConstructionSiteReward(Key resource) =>
        TryInTurn(Stage.Construction.FindConstructionWithReward(resource), TryAssignConstructionSite);

    private bool TryAssignOneTimeReward(Key resource)
    {
        var types = Design.OneTimeRewards.Where(giver => Holds(giver.Rewards, resource)).Select(static giver => giver.ZoneType).ToList();
        // Hidden givers stay in the list without a question about their rewards. Discovered ones
        // stay only while their rewards are uncollected.
        var givers = types.SelectMany(type => Stage.EntityQuery.GetAll(Has.ZoneTypeIncludingHidden, type))
            .Where(giver => !Stage.UnveilInfo.IsEntityUnveiled(giver) || !Stage.OneTimeRewards.AreRewardsCollected(giver)).ToList();
        // Buildings that upgrade into a giver are tried only if no giver is left.
        return givers.Count > 0 ? TryAssignEntities(givers) : TryInTurn(types, TryAssignBuildingThatUpgradesInto);
    }

    /// <summary>The maze has its own currency. Its gate pays a star for each task that was done in the maze.</summary>
    private bool TryAssignMazeReward(Key resource)
    {
        var mazes = Player.MazeEvents;
        // The check for an active event comes first, so the currency is only requested while there
        // is one.
        if (!mazes.HasActiveEvent() || resource != Key.MazeEventStar && resource != mazes.GetActiveEventCurrency())
            return false;
        var maze = mazes.GetActiveEventMazeStage();
        // Outside the maze, the answer is the maze stage. Inside, a task at 3 of 5 is searched and
        // one at 5 of 5 is skipped. The exit follows if no open task leads to an object.
        return CurrentStage != maze
            ? TryAssignStage(maze)
            : TryInTurn(
                Enumerable.Range(0, mazes.GetTasksRequiredForStarRating().Count)
                    .Where(task => mazes.GetStarRatingTaskProgress(task) < mazes.GetStarRatingTaskGoalAmount(task)),
                task => TryAssignWorldObject(mazes.GetStarRatingTaskItems(task).Items, maze))
            || TryAssignBuilding(Stage.StageExit.GetStageExitForStage(maze));
    }

    /// <summary>
    /// A quest that isn't visible makes TryAssignQuest fail, and the next quest with the same
    /// reward is tried.
    /// </summary>
    private bool TryAssignQuestReward(Key resource) => TryInTurn(Design.BaseQuestGd.QuestRewards.GetList(), gift =>
        gift.Reward.ZoneType == resource && !Player.QuestsInfo.IsQuestCompleted(gift.QuestId) && TryAssignQuest(gift.QuestId));
}
