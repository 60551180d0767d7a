/*
 * Turns a quest goal into something to point at. TryAssignQuestCondition chooses by the kind of
 * condition, and goals about a performed action go on to TryAssignAction, which chooses by the
 * action. Both end in the same few helpers, which look for a named entity, a group or an item, or
 * answer with a FoundIn value. Most cases are chains of attempts joined by ||, where true ends the
 * chain and false lets the next attempt run. A kind that isn't handled is logged and gives false.
 */
using static Pallmere.Game.Story.GuidanceResponse;
using Group = Modules.GameEnums.ZoneTypeNames.Group;

namespace Pallmere.Game.Story;

// This part finds the target for each kind of goal.
public sealed partial class GuidanceSearch
{
    /// <summary>
    /// The cases are tested from top to bottom, so the first interface that a condition implements
    /// decides. Specific targets come before general ones: a goal to have a building tries the
    /// named entity, then a construction site of that type, then the reward HUD or build menu. A
    /// goal to pay leads to the quest itself once the player can pay, and to the missing item until
    /// then. The search for an unveil goal is limited to hidden objects.
    /// </summary>
    public bool TryAssignQuestCondition(EntityId goal, EntityId questId) => Stage.QuestSystemsInfo.GetConditionInfo(questId, goal) switch
    {
        IZoneActionPerformedConditionInfo deed => TryAssignAction(
            deed.GetActionType(goal),
            new Subject(deed.GetEntityId(goal), deed.GetItemGroup(goal), deed.GetItem(goal), deed.GetStageId(goal)),
            questId),
        IZonePlayerHasConditionInfo has => TryAssignZoneType(has.GetItem(goal)),
        IZonePayFromInventoryConditionInfo pay =>
            Player.QuestsInfo.CanPayCondition(goal, Now) ? TryAssignQuest(questId) : TryAssignZoneType(pay.GetItem(goal)),
        IZoneHasBuildingConditionInfo build => TryAssignNamedEntity(build.GetEntityId(goal))
            || TryAssignConstructionSite(build.GetBuilding(goal)) || TryAssignRewardHudOrBuildMenu(build.GetBuilding(goal)),
        IZoneHasUnveiledConditionInfo find => TryAssignWorldObject(
            new Subject(find.GetEntityId(goal), find.GetItemGroup(goal), find.GetWorldObject(goal), find.GetStageId(goal)),
            look: Look.Hidden),
        IZoneHasRemovedConditionInfo clear => clear.GetEntities(goal) is { Count: > 0 } entities
            ? TryAssignEntities(entities)
            : TryAssignZoneType(clear.GetWorldObject(goal), clear.GetStageId(goal)),
        IZoneHasEncounteredAnimalConditionInfo meet =>
            TryAssignNamedEntity(meet.GetEntityId(goal)) || TryAssignAnimalEncounter(meet.GetAnimalType(goal), meet.GetStageId(goal)),
        IZoneResourceCollectedConditionInfo collect => TryAssignGood(collect.GetItem(goal)) || TryAssignResource(collect.GetItem(goal)),
        IZoneHasSolvedWorldPuzzleConditionInfo solve => TryAssignInteractableWorldPuzzlePieces(solve.GetPuzzleType(goal)),
        var unknown => Report(Log.Error, $"No logic handler registered for: {unknown.GetType().Name} for guidance"),
    };

    /// <summary>
    /// The item group is discarded here and reaches only the cases that pass on the whole subject.
    /// The quest id matters only for the goals about dynamite and about the uncompleted quests of a
    /// stage.
    /// </summary>
    private bool TryAssignAction(Key action, Subject subject, EntityId questId)
    {
        var (entity, _, item, stage) = subject;
        // The order within a case matters, because && stops at the first false. The maze case, for
        // example, asks for the stage of the event only after HasActiveEvent. A production goal
        // with an item looks for that item, and one without an item falls back to the named
        // entity. Invested energy gives false without a log entry, unlike an unknown action, which
        // logs a warning.
        return action switch
        {
            Key.QuestActionProductionStarted or Key.QuestActionCollectItemFromProductionBuilding =>
                item != Key.None ? TryAssignGood(item, stage) : TryAssignNamedEntity(entity),
            Key.QuestActionEnergyInvested => false,
            Key.QuestActionBuildingPlaced => Seek(item) && TryAssignRewardHudOrBuildMenu(item),
            Key.QuestActionBuildingCompleted or Key.QuestActionBuildingStepCompleted =>
                TryAssignWorldObject(subject, FilterNonConstructionSites),
            Key.QuestActionClearItem or Key.QuestActionConvertItem or Key.QuestActionProgressionBuildingUnlocked =>
                TryAssignWorldObject(subject),
            Key.QuestActionEntityUnveiled => TryAssignWorldObject(subject, look: Look.Hidden),
            Key.QuestActionSwitchStage => Seek(Key.None) && TryAssignStage(stage),
            Key.QuestActionCompleteOrder => TryAssignBuilding(Key.Orderboard, stage),
            Key.QuestActionCollectRewardFromOrderboard => TryAssignWorldObject(Key.Orderboard),
            Key.QuestActionCollectionConsumed => Seek(item) && TryAssignCollection(item),
            Key.QuestActionCompleteRiftOrder => TryAssignBuilding(Key.RiftBuildingOrderBoard),
            Key.QuestActionResourceFactoryStarted => TryAssignBuilding(Key.ResourceFactory),
            Key.QuestActionEncounterAnimal => TryAssignAnimalEncounter(item, stage),
            Key.QuestActionCompleteQuestGoals => TryAssignQuest(entity),
            Key.QuestActionCompleteQuestsInStage => TryAssignUncompletedQuestInStage(entity, questId),
            Key.QuestActionFinishTreasureRiftStage => TryAssignBuilding(Key.RiftBuilding),
            Key.QuestActionFinishRiftStage or Key.QuestActionFinishRiftWithNpc or Key.QuestActionFinishRiftStageWithAllTasks =>
                TryAssignRift(),
            Key.QuestActionFeedAnimal => Design.Animal.TryGet(item, out var animal) && TryAssignBuilding(animal.FeedingArea, stage),
            Key.QuestActionChangePlayerName => Answer(FoundInRenameScreen),
            Key.QuestActionGiftPallmerers => TryAssignWorldObject(Key.FriendshipBuilding),
            Key.QuestActionActivateStageResourceLootBoost =>
                TryAssignWorldObject([.. ZoneKeyLookUp.GetZoneTypes(ZoneArchetype.StageResourceLootBoostBuildingType)], CurrentStage),
            Key.QuestActionSellItem => Seek(item) && Answer(FoundInStorage),
            Key.QuestActionTileEventPurchaseOffer => TryAssignTileEventShop(),
            Key.QuestActionFinishMazeStage or Key.QuestActionFinishMazeStageWithAllStars => Player.MazeEvents.HasActiveEvent()
                && TryAssignBuilding(Stage.StageExit.GetStageExitForStage(Player.MazeEvents.GetActiveEventMazeStage())),
            Key.QuestActionMerchantPurchase => TryAssignBuilding(Key.GiftMerchant, stage),
            Key.QuestActionOpenGachaPack or Key.QuestActionNpcGachaLevelUp => TryAssignNpcGachaPackOpening(),
            Key.QuestActionBoatLoadCrate => TryAssignBuilding(Key.BoatSignboard, stage),
            Key.QuestActionPurchaseMazeOffer => TryAssignMazeEventShop(),
            Key.QuestActionUseDynamite => TryAssignDynamite(questId),
            Key.QuestActionOpenChests => TryAssignWorldObject(subject, IsUnopened),
            Key.QuestActionActivateTotems => TryAssignWorldObject(subject, IsCollectable),
            Key.QuestActionMergeItem or Key.QuestActionCompleteMergeOrder => Answer(FoundInMergeOrder),
            Key.QuestActionTileEventClearObstacles or Key.QuestActionTileEventFindTools or Key.QuestActionTileEventUseTools
                or Key.QuestActionTileEventFinishStage or Key.QuestActionTileEventFinishStageWithAllStars or Key.QuestActionFinishMissions =>
                Player.TileEvents.HasActiveEvent() && Seek(action) && Answer(FoundInTileEventBoard),
            _ => Report(
                static problem => CoreLogger.Warning(problem), $"Guidance for quest type {GameEnum.GetName(action)} not implemented yet"),
        };
    }

    /// <summary>
    /// Leads to the dynamite and from there to a rock: the one that the quest names, or the hardest. An arrow at the rock itself would lead
    /// the player to clear it with energy.
    /// </summary>
    public bool TryAssignDynamite(EntityId quest)
    {
        // The goal can also belong to a star. Those are only shown on their own stage.
        if (Design.BaseQuestGd.QuestStages.TryGet(quest) is { StageId: { IsValid: true } stage } && stage != CurrentStage)
            return TryAssignStage(stage);
        // The pattern below looks only at the first target and doesn't match an empty list, so a
        // quest that names no rock goes on to the general search.
        var named = TargetsOf(Player.QuestsInfo.GetAllAutoGuidanceEntitiesOfQuest(quest));
        // Dynamite can't be put into the fog, so the player has to lift it first.
        if (named is [{ IsUnveiled: false } hidden, ..])
            return TryAssignEntity(hidden.EntityId);
        // Named rocks come first, so the hardest one is used only if the quest names none. With
        // remaining energies of 5, 40 and 12, the rock with 40 is taken. Take(1) comes before
        // TargetsOf, so only that one is turned into a target.
        List<GuidanceInfo> rocks =
        [
            .. named,
            .. TargetsOf(Stage.EntityQuery.GetAll(Has.LocationState, CurrentStage, ZoneArchetype.Collectable)
                .OrderByDescending(Stage.Energy.GetRemainingEnergyInvestment).Take(1)),
        ];
        // The answer is given even without a rock. The target is null then.
        return Answer(FoundInDynamite, rocks.Count > 0 ? rocks[0] : null);
    }

    /// <summary>
    /// Without an active slot the player has to go to the rift building first. With one, the way
    /// leads to the rift stage, or to the main screen of the rifts if the player is already on that
    /// stage.
    /// </summary>
    private bool TryAssignRift()
    {
        if (!Player.RiftInfo.HasActiveRiftSlot())
            return TryAssignBuilding(Key.RiftBuilding);
        return CurrentStage == EntityIdConstants.RiftStage ? Answer(FoundInRiftsMainScreen) : TryAssignStage(EntityIdConstants.RiftStage);
    }

    /// <summary>
    /// Tries the most exact value of the subject first and skips those that are missing. The filter
    /// and the look apply to the searches by group and by type, but not to the named entity, which
    /// is tried without them.
    /// </summary>
    private bool TryAssignWorldObject(Subject subject, Predicate<GuidanceInfo>? filter = null, Look look = Look.Both)
    {
        var (entity, group, item, stage) = subject;
        // If the subject has only an item, the search goes from objects of that type to the reward
        // HUD or build menu, and last to a building that upgrades into the item. A subject with
        // both a group and an item still gets the item search if the group finds nothing.
        return TryAssignNamedEntity(entity)
            || group != Group.None && TryAssignResourceGroup(group, stage, look, filter)
            || item != Key.None && Seek(item) && (TryAssignZoneType(item, stage, filter, look) || TryAssignRewardHudOrBuildMenu(item)
                || TryAssignBuildingThatUpgradesInto(item));
    }

    /// <summary>
    /// The checks run from left to right, so the type is read only for a valid entity that hasn't
    /// been removed. For a removed one the result is false, and the caller can go on with its
    /// search by type.
    /// </summary>
    private bool TryAssignNamedEntity(EntityId entity) =>
        entity.IsValid && !Stage.UnveilInfo.IsEntityRemoved(entity) && Seek(Stage.ZoneType.Get(entity)) && TryAssignEntity(entity);

    /// <summary>
    /// The result is always false, so that a switch case can log and fail in one expression. The
    /// caller picks the severity through the delegate: an error for an unknown condition, a warning
    /// for an unknown action.
    /// </summary>
    private static bool Report(Action<string> log, string problem)
    {
        log(problem);
        return false;
    }

    /// <summary>The subject of a goal. Each of the four values can be missing.</summary>
    private readonly record struct Subject(EntityId Entity, Group ItemGroup, Key Item, EntityId Stage);
}
