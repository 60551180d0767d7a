/*
 * Turns messages about stages, boats, animals, quests, orders, production, goods and buildings
 * into emitter calls. The Setup methods register callbacks that run when the executed action
 * arrives, so hidden flags, amounts and boosts are read from _zone at that time. Several callbacks
 * filter or reroute: an item change, for example, can become a collection record, a resource
 * record or neither. Describe and GetActionDescription supply the text that says where goods came
 * from or went.
 */
namespace Pallmere.Game.Diagnostics;

// This part collects facts about stages, quests, the farm and its goods.
public sealed partial class TrackingDataCollector
{
    /// <summary>
    /// Names the source of goods. For the listed contexts the context itself is used, so LevelUp
    /// gives "levelup"; otherwise the action is described. The &amp;&amp; binds more tightly than
    /// the ||, so isEnergy only matters for EnergyOverTime.
    /// </summary>
    private static string Describe(ItemCollectContext context, IZoneAction action, bool isEnergy) =>
        context is ItemCollectContext.LevelUp or ItemCollectContext.NpcLevelUp or ItemCollectContext.QuestReward
            or ItemCollectContext.FriendReferral || isEnergy && context == ItemCollectContext.EnergyOverTime
            ? context.ToString().ToLowerInvariant()
            : GetActionDescription(action);

    private void SetupStageListeners()
    {
        On<ZoneStageSwitchedEvent>((e, time) =>
        {
            // Only a first visit to an exploration stage is sent; the pattern also fails, and
            // sends nothing, if the config is null.
            if (e.IsVisitedForTheFirstTime
                && _zone.GameDesign.StageConfigs.Get(e.NewStage) is { StageType: ZoneStageType.Exploration } stage)
            {
                _emitter.SendStageVisitedForTheFirstTime(stage.Name, time);
            }
        });
        On<UnveilGroupClearedEvent>((e, time) => _emitter.SendUnveilFog(e.UnveilGroup, e.X, e.Y, time));
    }

    private void SetupBoatListeners()
    {
        On<ZoneBoatRewardCollectedEvent>((e, time) => _emitter.SendBoatCollect(e.OrderId, e.FilledCrates, e.BoatSentAway, time));
        On<ZoneBoatRequestCompleteEvent>(
            (e, time) => _emitter.SendBoatRequestCompleteEvent(e.OrderId, e.CrateIndex, e.RequestIndex, e.Request, e.Rewards, time));
    }

    private void SetupAnimalListeners()
    {
        On<ZoneAnimalFeedFilledEvent>((e, time) => _emitter.SendAnimalFeedingAreaFilled(e.AnimalType, e.NumSlots, time));
        On<ZoneAnimalCollectedEvent>((e, time) => _emitter.SendAnimalOutputCollected(e.Animal, e.GiftCounter, e.CollectedProduct, time));
        On<ZoneAnimalExhaustedEvent>((e, time) => _emitter.SendAnimalExhausted(e.Animal, time));
        On<ZoneAnimalRevivedEvent>((e, time) => _emitter.SendAnimalRevived(e.Animal, e.Price.Value, time));
        On<ZoneAnimalEncounterResearchedEvent>((e, time) =>
        {
            // Research that leaves the encounter unsolved sends nothing.
            if (_zone.AnimalEncounterLogic.IsEncounterSolved(e.Animal))
                _emitter.SendAnimalEncounterComplete(e.Animal, TypeOf(e.Animal), time);
        });
    }

    private void SetupQuestListeners()
    {
        On<ZoneQuestCompletedEvent>((e, time) => SendUnlocks(e.QuestId, time));
        On<ZoneQuestCompletedEvent>((e, time) => Send(e.QuestId, QuestState.Completed, time));
        On<ZoneQuestStartedEvent>((e, time) => Send(e.QuestId, QuestState.Active, time));
        On<ZoneQuestGoalsCompletedEvent>((e, time) => Send(e.QuestId, QuestState.GoalsCompleted, time));

        // Hidden quests are sent too, marked by the flag.
        void Send(EntityId quest, QuestState state, DateTime time) =>
            _emitter.SendQuestChange(quest, state, _zone.QuestSystems.IsQuestHidden(quest), time);
    }

    private void SendUnlocks(EntityId quest, DateTime time)
    {
        foreach (var unlock in _zone.Quests.GetQuestUnlocks(quest))
        {
            // Unlocks without a known type are skipped; of the rest, only stages and mini projects
            // lead to a record.
            if (!_zone.ZoneTypeLogic.TryGet(unlock.UnlockId, out var type))
                continue;
            if (type == Key.Stages)
                _emitter.SendMapUnlock(TrackingUtils.GetStageName(_zone.GameDesign, unlock.UnlockId), time);
            else if (ZoneKeyLookUp.HasArchetypeType(type, ZoneArchetype.MiniProject))
                _emitter.SendMiniProjectUnlock(type, time);
        }
    }

    private void SetupOrderBoardListeners()
    {
        On<ZoneOrderAddedToBoardEvent>((e, time) => Send(e.Order, OrderAction.ReceivedNew, time));
        On<ZoneOrderCompleteEvent>((e, time) => Send(e.Order, OrderAction.Completed, time));
        On<ZoneOrderRemovedFromBoardEvent>((e, time) => Send(e.Order, OrderAction.Removed, time));

        void Send(ZoneOrderConfigData order, OrderAction action, DateTime time) =>
            _emitter.SendOrderBoardEvent(order.OrderId, order.OrderType, action, order.Stacks, order.Reward, time);
    }

    private void SetupProductionListeners()
    {
        On<ZoneProductionStartedEvent>((e, time) =>
        {
            var producer = TypeOf(e.ProductionState.EntityId);
            // Productions of these archetypes are left out. Animals report feeding and collecting
            // in SetupAnimalListeners, and refuelling has its own listener below.
            if (ZoneKeyLookUp.GetArchetype(producer) is ZoneArchetype.Animals or ZoneArchetype.FeedingSlot or ZoneArchetype.AutoProduction)
                return;
            _emitter.SendProductionStarted(
                e.ProductionState.ProducedType, e.ProductionLocation, e.RuntimeInSeconds,
                _zone.ProductionLogic.GetProductionAmount(e.ProductionState.ProcessId), GetAppliedBoostsForProcess(producer, time), time);
        });
        On<ZoneAutoProductionRefueledEvent>(
            (e, time) => _emitter.SendRefuelAutoProductionBuilding(TypeOf(e.ReferenceId), e.ReferenceId, time));
        On<ZoneMerchantSlotUnlockedEvent>((e, time) => _emitter.SendMerchantOpenSlot(TypeOf(e.EntityId), e.UnlockCosts, time));
    }

    private void SetupResourceListeners()
    {
        // Maps each item that a collection requires to that collection's id. It is built once
        // during setup, and ToDictionary throws if two entries have the same item, so an item may
        // belong to only one collection.
        var collections = _zone.Collections.GetAllCollections()
            .SelectMany(static collection => collection.RequiredResource, static (collection, item) => (item, collection.CollectionId))
            .ToDictionary();
        // Energy messages give the old and new values, so the change is worked out: from 20 to 15
        // is -5, which SendChange reports as 5 spent with 15 left.
        SubscribeToEventAndExecutedAction<ZoneEnergyChangedEvent>((e, action) => SendChange(
            e.EnergyType, e.NewEnergyValue - e.PreviousEnergyValue, e.NewEnergyValue, Describe(e.Context, action, isEnergy: true), action));
        SubscribeToEventAndExecutedAction<ZoneItemAddedOrRemovedEvent>((e, action) =>
        {
            // A loss is described by the action; only a gain can be described by its context.
            var description = e.DeltaAmount < 0 ? GetActionDescription(action) : Describe(e.Context, action, isEnergy: false);
            // A gained collection item is sent as a collection record instead of a resource
            // record. A lost one falls through to the second check, which drops goods of the
            // building inventory.
            if (e.DeltaAmount >= 0 && collections.TryGetValue(e.ResourceType, out var collection))
                _emitter.SendCollectionItemReceived(e.ResourceType, collection, action.ExecutionTime);
            else if (!_zone.BuildingInventoryLogic.IsBuildingInventoryArchetype(ZoneKeyLookUp.GetArchetype(e.ResourceType)))
                SendChange(e.ResourceType, e.DeltaAmount, e.NewAmount, description, action);
        });

        void SendChange(Key resource, int delta, int stock, string description, IZoneAction action)
        {
            // A loss is sent with its sign removed, and a change of 0 counts as received.
            if (delta < 0)
                _emitter.SendResourceSpend(resource, -delta, stock, description, action.ExecutionTime);
            else
                _emitter.SendResourceReceived(resource, delta, stock, description, action.ExecutionTime);
        }
    }

    private void SetupConstructionListeners()
    {
        On<ZoneConstructionStartedEvent>((e, time) => _emitter.SendBuildAction(e.ReferenceId, e.BuildingName, BuildAction.Place, 0, time));
        // The action itself is the message here, and null is sent in place of the step number that
        // the other listeners send.
        On<ZoneMoveObjectOnGridAction>((move, time) => _emitter.SendBuildAction(move.Id, move.Name, BuildAction.Move, null, time));
        On<ZoneMoveBuildingToInventoryEvent>(
            (e, time) => _emitter.SendBuildAction(e.BuildingId, e.BuildingType, BuildAction.Store, 0, time));
        // Reaching the last step changes the action: step 3 of 3 is Complete, step 2 of 3 is
        // Build.
        On<ZoneBuildingStepIncreasedEvent>((e, time) => _emitter.SendBuildAction(
            e.BuildingId, e.BuildingType, e.CurrentStep == e.MaximumStep ? BuildAction.Complete : BuildAction.Build, e.CurrentStep, time));
        On<ZoneEntityConvertedEvent>((e, time) => _emitter.SendBuildAction(e.EntityId, TypeOf(e.EntityId), BuildAction.Upgrade, 0, time));
        // Sends Upgrade as the conversion above does, but adds the new level.
        On<ZoneUpgradeableBuildingUpgradedEvent>(
            (e, time) => _emitter.SendBuildAction(e.EntityId, TypeOf(e.EntityId), BuildAction.Upgrade, 0, time, e.NewLevel));
    }
}
