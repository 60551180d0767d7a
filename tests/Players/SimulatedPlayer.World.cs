/*
 * Turns goals on the stages into single actions. DealWithOne chooses among entities: a visible one
 * goes to DealWith, which acts according to its type and state, and those in the fog go to
 * Explore, which searches for the edge of the fog and hands the entities there back to
 * DealWithOne. Gathering, regrowing and puzzles use the same paths. Act ignores calls after the
 * first action and only notes a trip if the stage is another one, so a call may end without an
 * action, and the next turn plans anew.
 */
namespace Pallmere.Design.Tests;

// This part clears, builds and explores on the stages.
public sealed partial class SimulatedPlayer
{
    /// <summary>
    /// Built once, from the types in the design rather than from the current state. A type that is
    /// never placed yields an empty sequence.
    /// </summary>
    private ILookup<Key, ZoneWorldObjectConfig> PlacedByType =>
        field ??= Design.StageObjects.ToLookup(placed => Design.ZoneTypes.Get(placed.EntityId).ZoneType);

    /// <summary>Returns everything on a stage that can still be cleared, built or opened.</summary>
    public List<EntityId> LeftOn(EntityId stage) =>
        [.. Design.GetStageConfig(stage).StageObjects.Select(placed => placed.EntityId).Where(IsLeft)];

    /// <summary>
    /// Includes entities that have already been removed, because the state of the game isn't
    /// checked.
    /// </summary>
    private List<EntityId> Placed(Key type, EntityId stage) =>
        [.. PlacedByType[type].Where(placed => placed.StageId == stage).Select(placed => placed.EntityId)];

    /// <summary>
    /// Entities that the design doesn't place on a stage have no fog to be lifted, so they count as
    /// visible.
    /// </summary>
    private bool IsInSight(EntityId entity) => !Design.StageObjects.Contains(entity) || game.UnveilLogic.IsEntityUnveiled(entity);

    /// <summary>
    /// Removed entities are ruled out before the type matters. Building sites count as left while
    /// they are in the fog, and once visible only as long as they are under construction. Types
    /// that aren't listed never count, so they can't keep a stage from being finished.
    /// </summary>
    private bool IsLeft(EntityId entity) =>
        !game.UnveilLogic.IsEntityRemoved(entity) && ZoneKeyLookUp.GetArchetype(Design.ZoneTypes.Get(entity).ZoneType) switch
        {
            ZoneArchetype.Collectable or ZoneArchetype.MultiCollectable or ZoneArchetype.TreasureChest
                or ZoneArchetype.GiftableTreasure => true,
            ZoneArchetype.LockableTreasure => !game.LockableTreasureLogic.IsUnlocked(entity),
            ZoneArchetype.TotemPole => !game.CollectLogic.IsCollected(entity),
            ZoneArchetype.AnimalEncounter => !game.AnimalEncounterLogic.IsRewardCollected(entity),
            ZoneArchetype.BuildableTreasure => !IsInSight(entity) || !game.OneTimeRewardLogic.AreRewardsCollected(entity),
            ZoneArchetype.MiniProject or ZoneArchetype.EnergyConstructionType =>
                !IsInSight(entity) || game.ConstructionLogic.IsUnderConstruction(entity),
            _ => false,
        };

    /// <summary>Works on one of the entities: a visible one, or otherwise the one that is easiest to reach.</summary>
    private void DealWithOne(IEnumerable<EntityId> entities)
    {
        // The pattern fails on an empty list, so below this line at least one entity is left.
        if (_hasActed || entities.Where(IsLeft).ToList() is not [_, ..] left)
            return;
        // Find returns an invalid id if nothing matches, which IsValid detects. Visible but locked
        // entities are passed over, and if no others are left, Explore gets an empty list and does
        // nothing.
        if (left.Find(entity => IsInSight(entity) && game.UnlockLogic.IsEntityUnlocked(entity)) is { IsValid: true } seen)
            DealWith(seen);
        else
            Explore([.. left.Where(entity => !IsInSight(entity))]);
    }

    /// <summary>
    /// The order of the cases matters, as the last one takes whatever the others leave, such as an
    /// animal encounter that is solved but whose reward is still there.
    /// </summary>
    private void DealWith(EntityId entity)
    {
        if (!IsInSight(entity))
        {
            Explore(entity);
            return;
        }

        if (!game.UnlockLogic.IsEntityUnlocked(entity))
            return;
        var stage = StageOf(entity);
        var type = TypeOf(entity);
        if (Is(type, ZoneArchetype.EnergyConstructionType))
        {
            // Asks for one unit of energy only, so such a site progresses in small steps over many
            // turns.
            if (Need(1 * Energy))
                Collect(entity, seconds: 1);
        }
        else if (game.ConstructionLogic.IsUnderConstruction(entity))
        {
            // The var pattern always matches and only names the list. The decision lies with
            // NeedOn.
            if (game.ConstructionLogic.GetRequiredMaterials(entity) is var materials && NeedOn(stage, materials))
                Act(new ZoneCompleteBuildingStepAction { Id = entity }, Journey, stage);
        }
        else if (Is(type, ZoneArchetype.AnimalEncounter) && !game.AnimalEncounterLogic.IsEncounterSolved(entity))
        {
            if (Need(Design.AnimalEncounters.Get(type).SpinCost))
                Act(new ZoneResearchAnimalEncounterAction { Id = entity }, Errand, stage);
        }
        else if (Is(type, ZoneArchetype.GiftableTreasure) || Is(type, ZoneArchetype.LockableTreasure))
        {
            // A treasure without an entry in the design needs no keys. The seed is the number of
            // actions so far, so the same course of play gives the same seeds.
            if (Need(Design.LockableTreasures.TryGet(type)?.RequiredKeys ?? []))
                Act(new ZoneCollectRandomTreasureAction { EntityId = entity, Seed = NextSeed }, Errand, stage);
        }
        else if (Need(EnergyFor(entity) * Energy))
        {
            Collect(entity, Errand);
        }
    }

    /// <summary>
    /// Gets the materials for a site on a stage. Those that are brought along come first, so that the player doesn't travel back and forth.
    /// </summary>
    private bool NeedOn(EntityId stage, List<ZoneIntData> materials)
    {
        // Goods in the stage inventory belong to the stage. All others, even those without a
        // storage entry, are carried.
        var own = materials.FindAll(item => Design.StorageItem.TryGet(item.ZoneType)?.StorageBuilding == StageInventory);
        var hasCarried = Need(materials.Except(own));
        // On the site's own stage, the stage's goods are looked at even while carried ones are
        // missing. The last operand still makes the result false then, so that the step isn't
        // completed too early.
        return (hasCarried || stage == Here) && own.TrueForAll(item => IsAtHand(item.ZoneType, stage)) && Need(own) && hasCarried;
    }

    /// <summary>
    /// This is the energy still to be paid, not the full price. Chests, totem poles and types
    /// without loot cost 0.
    /// </summary>
    private int EnergyFor(EntityId entity) =>
        Design.CollectableLoot.Contains(TypeOf(entity)) && !Is(TypeOf(entity), ZoneArchetype.TreasureChest)
        && !Is(TypeOf(entity), ZoneArchetype.TotemPole) ? game.EnergyLogic.GetRemainingEnergyInvestment(entity) : 0;

    /// <summary>Searches from the targets back to the visible area, and clears the obstacle at that edge of the fog.</summary>
    private void Explore(params EntityId[] targets)
    {
        // A search by lowest cost, with the groups of the targets as starting points at cost 0.
        var open = new PriorityQueue<UnveilGroupId, int>();
        var seen = new HashSet<UnveilGroupId>();
        foreach (var target in targets.Select(Design.StageObjects.Get).Where(target => !target.Hidden))
            open.Enqueue(target.UnveilAreaId, 0);
        while (!_hasActed && open.TryDequeue(out var id, out var cost))
        {
            var area = Design.StageUnveilGroups.Get(id);
            // A group can be queued several times. It is marked when taken out, which happens at
            // its lowest cost first, so later copies are dropped. Groups with these flags aren't
            // crossed.
            if (!seen.Add(id) || area.Flags.IsSet(ZoneStageUnveilGroupFlags.ContainsBlocker | ZoneStageUnveilGroupFlags.QuestUnveiled))
                continue;
            if (game.UnveilLogic.IsGroupUnveiled(id))
            {
                // Only visible entities are passed on, so DealWithOne can at most call Explore
                // with an empty list, and the two don't call each other endlessly.
                DealWithOne(game.UnveilLogic.GetEntitiesInUnveilGroup(id).Where(IsInSight));
                return;
            }

            // Entering a group costs the energy of everything in it. Obstacles of 3 and 5 make 8,
            // so a neighbor with a single 4 is searched first, and a group of 1 behind it, at 5,
            // still comes before the 8.
            foreach (var next in area.UnveilGroupNeighbors)
                open.Enqueue(next, cost + game.UnveilLogic.GetEntitiesInUnveilGroup(next).Sum(EffortOf));
        }

        int EffortOf(EntityId entity) => Design.CollectableLoot.TryGet(Design.ZoneTypes.Get(entity).ZoneType)?.OverrideEnergyValue ?? 0;
    }

    /// <summary>Gathers a resource from visible objects first, then from the reserve, and finally from those in the fog.</summary>
    private void Gather(Key item)
    {
        // Only the first loot entry counts, so objects that give the resource as a side product
        // are ignored.
        var kinds = Design.CollectableLoot.Where(loot => loot.Loot is [var first, ..] && first.Resource == item).ToList();
        // Sorted by energy per unit: 6 for 3 units comes before 4 for 1. The later sort by stage
        // is stable, so sources on this stage come first and keep that order among themselves.
        var sources = kinds.Where(kind => Is(kind.CollectableType, ZoneArchetype.Collectable))
            .OrderBy(kind => kind.OverrideEnergyValue / kind.Loot[0].DefaultValue).SelectMany(kind => PlacedByType[kind.CollectableType])
            .Where(placed => IsOpen(placed.StageId) && !game.UnveilLogic.IsEntityRemoved(placed.EntityId))
            .OrderBy(placed => placed.StageId != Here).Select(placed => placed.EntityId).ToList();
        // None means that no obstacle from the factory gives this resource.
        var regrown = kinds.Find(kind => Is(kind.CollectableType, ZoneArchetype.ResourceFactoryCollectableType)).CollectableType;
        if (regrown != None && !sources.Exists(IsInSight) && game.UnlockLogic.IsTypeUnlocked(ResourceFactory))
            Regrow(regrown);
        else
            DealWithOne(sources);

        // The home stage is always open. Others must have been visited before and be playable at
        // this time.
        bool IsOpen(EntityId stage) =>
            stage == HomeStage || (game.StageLogic.WasStageVisited(stage) && game.StageLogic.IsStagePlayable(stage, Now));
    }

    /// <summary>
    /// Takes one step of the cycle per call: buy the factory, clear what it has spawned, go home
    /// when something is finished, or start a new one. While the factory is still working no case
    /// applies, and the turn is free for other goals.
    /// </summary>
    private void Regrow(Key obstacle)
    {
        var factories = game.ResourceFactoryLogic;
        if (All(ResourceFactory) is not [var factory])
            Buy(ResourceFactory);
        else if (factories.HasSpawnedResource(factory))
            DealWith(factories.GetResourceItemId(factory));
        else if (factories.HasFinishedResource(factory, Now))
            GoTo(HomeStage);
        else if (factories.IsEmpty(factory, Now) && Need(RecipeOf(obstacle).Ingredients))
            Act(new ZoneResourceFactoryStartAction { Id = factory, ResourceType = obstacle }, Errand, HomeStage);
    }

    private void Solve(Key puzzle)
    {
        var pieces = Design.WorldPuzzles.Get(puzzle).Pieces;
        // First throws if each piece has reached its end state, so this may only be called for an
        // unsolved puzzle.
        var piece = pieces.First(piece => game.WorldPuzzleLogic.GetPuzzlePieceState(piece.Id) != piece.EndState).Id;
        // A free interaction skips Need, and any other has to be affordable first.
        if (!IsInSight(piece))
            Explore(piece);
        else if (game.WorldPuzzleLogic.GetInteractionCosts(TypeOf(piece)) is var cost && (cost.Value == 0 || Need(cost)))
            Act(new ZoneInteractWithPuzzlePieceAction { Id = piece }, Errand, StageOf(piece));
    }

    /// <summary>Uses dynamite on the hardest obstacle that is left, or on nothing if there is none.</summary>
    private void Blast(Key dynamite, EntityId stage)
    {
        // The hardest obstacle is the one with the most energy still to pay. One of 10 with 7
        // already paid counts as 3 and loses to an untouched one of 5.
        var obstacles = LeftOn(stage).FindAll(entity => IsInSight(entity) && Is(TypeOf(entity), ZoneArchetype.Collectable));
        var cell = obstacles.Count == 0 ? default : game.LocationLogic.GetCellFromEntity(obstacles.MaxBy(EnergyFor)).ApplyOffset(1, 1);
        if (Need(1 * dynamite))
            Act(new ZoneDynamiteAction { DynamiteType = dynamite, StageId = stage, Cell = cell }, Journey, stage);
    }
}
