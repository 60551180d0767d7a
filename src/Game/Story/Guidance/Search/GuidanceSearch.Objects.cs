/*
 * Turns entity ids and zone types into guidance targets and stores them as the answer of the
 * search. A search by type runs through Passes: Find collects the targets of one pass, Keep
 * applies the filter, and TryAssignTargets chooses the response and replaces CurrentGuidance. An
 * empty list makes TryAssignTargets return false before it touches the state, and that lets
 * TryInTurn go on to the next pass. For areas in the fog, other methods look up the obstacles or
 * the quest that stand before them. The lists aren't sorted here; the result carries a comparison
 * method instead.
 */
using Group = Modules.GameEnums.ZoneTypeNames.Group;

namespace Pallmere.Game.Story;

// This part finds objects in the world and creates answers from them.
public sealed partial class GuidanceSearch
{
    /// <summary>The order of a search: the stage comes before all others, and discovered objects come before those in the fog.</summary>
    private static readonly Pass[] Passes = [new(true, true), new(true, false), new(false, true), new(false, false)];

    /// <summary>Defines whether a search includes discovered objects, objects in the fog, or both.</summary>
    [Flags]
    public enum Look
    {
        Unveiled = 1,
        Hidden = 2,
        /// <summary>
        /// The value is 1 | 2 = 3, so HasFlag is true for either part, and the mask Both &amp;
        /// Unveiled gives 1.
        /// </summary>
        Both = Unveiled | Hidden,
    }

    /// <summary>Returns a target, or null if the entity doesn't exist any more or the farmer is already on the way to it.</summary>
    public GuidanceInfo? CreateGuidanceInfoForEntity(EntityId entityId, bool isDynamicallyPlaced = false)
    {
        // An entity with a LocationState counts as discovered. Without one, it must be dynamically
        // placed, or be a stage object of the design that hasn't been removed. && binds tighter
        // than ||, so the removal check applies to the design's objects only.
        var isUnveiled = Stage.EntityQuery.Exists(entityId, Has.LocationState);
        var isThere = isUnveiled
            || isDynamicallyPlaced
            || Design.StageObjects.Contains(entityId)
            && !Stage.UnveilInfo.IsEntityRemoved(entityId);
        if (!isThere || _energyBubbles.HasQueuedInteractionWith(entityId))
            return null;
        var cell = Stage.Location.GetCellFromEntity(entityId);
        return new GuidanceInfo(
            entityId, Stage.Location.GetStageId(entityId), cell.X, cell.Y, isUnveiled, IsDynamicallyPlaced: isDynamicallyPlaced);
    }

    /// <summary>
    /// An entity without a target gives null, and OfType drops it. The list can therefore be
    /// shorter than the input or empty, so callers have to check the count of the result, not that
    /// of the ids.
    /// </summary>
    public List<GuidanceInfo> TargetsOf(IEnumerable<EntityId> entities, bool isDynamicallyPlaced = false) =>
        [.. entities.Select(entity => CreateGuidanceInfoForEntity(entity, isDynamicallyPlaced)).OfType<GuidanceInfo>()];

    /// <summary>Sets the answer. It returns false if there are no targets.</summary>
    public bool TryAssignTargets(List<GuidanceInfo> targets, bool foundInStage, bool isUnveiled)
    {
        if (targets.Count == 0)
            return false;
        // Both flags come from the caller and describe the list as a whole; they aren't compared
        // with the single targets. For example, foundInStage false and isUnveiled true give
        // FoundOutsideStage.
        var response = foundInStage
            ? isUnveiled ? GuidanceResponse.FoundInStage : GuidanceResponse.FoundInStageHidden
            : isUnveiled ? GuidanceResponse.FoundOutsideStage : GuidanceResponse.FoundOutsideStageHidden;
        // This replaces the whole result, so a distance hint or another sort order has to be set
        // after this call.
        _state.CurrentGuidance = new GuidanceResult(response, targets, SortDynamicallyPlacedThenDistance);
        return true;
    }

    public bool TryAssignEntity(EntityId entityId) => TryAssignEntities([entityId]);

    /// <summary>
    /// Returns the obstacles that have to be cleared before an area can be discovered. If a quest unlocks the area, there are none.
    /// </summary>
    public List<EntityId> FindObstaclesBefore(UnveilGroupId group) =>
        FindQuestThatUnveils(group).IsValid ? [] : Stage.UnveilInfo.GetGuidanceEntities(group);

    public bool TryAssignUnveilGroup(UnveilGroupId group, Cell? targetCell)
    {
        // An area that a quest unlocks has no obstacles, so the method returns false for it and
        // leaves the state as it was.
        var targets = TargetsOf(FindObstaclesBefore(group));
        if (targets.Count == 0)
            return false;
        // The count was checked above, so this call succeeds and its return value isn't needed.
        // The stage of the area decides the response, not the stages of the obstacles.
        TryAssignTargets(targets, Design.StageUnveilGroups.Get(group).StageId == CurrentStage, isUnveiled: true);
        // The hint has to follow TryAssignTargets, which stores a new result. SortByDistance then
        // measures from this cell, or from the player's cell if the hint is null.
        _state.CurrentGuidance = _state.CurrentGuidance with { SortByDistanceHint = targetCell };
        return true;
    }

    /// <summary>Finds what a quest wants before the area, or another one on the way there, can be discovered.</summary>
    public bool TryAssignQuestThatUnveils(UnveilGroupId group)
    {
        var quest = FindQuestOnTheWayTo(group);
        // A started quest leads to its first open goal that has an answer. If there is no such
        // goal, or the quest hasn't started, the answer is the quest itself.
        return quest.IsValid && (Player.QuestsInfo.IsQuestStarted(quest) && TryAssignOpenGoal(quest) || TryAssignQuest(quest));
    }

    /// <summary>Returns the level that unlocks the area, or null if something other than the level is missing.</summary>
    public int? FindLevelThatUnveils(UnveilGroupId group) =>
        FindQuestThatUnveils(group) is { IsValid: true } quest
        && Player.QuestsInfo.TryGetLevelRequiredToUnlockQuest(quest, out var level) && level > Player.LevelXp.Level
            ? level
            : null;

    /// <summary>Finds an object of any of the types, first on the given or current stage and then on all others.</summary>
    public bool TryAssignWorldObject(IReadOnlyList<Key> zoneTypes, EntityId inStageId, Predicate<GuidanceInfo>? filter = null) =>
        TryInTurn(Passes, pass => TryAssignPass(pass, zoneTypes, OrHere(inStageId), filter))
        || TryInTurn(zoneTypes, TryAssignRewardHudOrBuildMenu);

    /// <summary>Finds an object on the given stage only. Without a stage, it searches the current one first and then the others.</summary>
    private bool TryAssignWorldObject(
        Key type, EntityId inStageId = default, Predicate<GuidanceInfo>? filter = null, Look look = Look.Both) =>
        TryInTurn(Passes, pass =>
            pass.IsWanted(look) && (pass.InsideZone || inStageId.IsInvalid) && TryAssignPass(pass, [type], OrHere(inStageId), filter))
        || TryAssignRewardHudOrBuildMenu(type);

    /// <summary>
    /// Searches breadth first from the area through its hidden neighbors, so a quest fewer steps
    /// away is found before one further off. If no area that can be reached this way has a quest,
    /// the result is invalid.
    /// </summary>
    private EntityId FindQuestOnTheWayTo(UnveilGroupId group)
    {
        var fog = Stage.UnveilInfo;
        // The list is both the queue and the record of what was visited. With A first and its
        // neighbors B and C, it grows to A, B, C; if B borders A and D, only D is added.
        var areas = new List<UnveilGroupId> { group };
        for (var next = 0; next < areas.Count; next++)
        {
            if (QuestOf(areas[next]) is { IsValid: true } quest)
                return quest;
            // Except keeps an area from being queued twice, and without it two neighbors would add
            // each other forever. ToList finishes the query, which reads the list, before the list
            // grows.
            areas.AddRange(fog.GetNeighborGroups(areas[next]).Where(area => !fog.IsGroupUnveiled(area)).Except(areas).ToList());
        }

        return EntityId.Invalid;
    }

    /// <summary>Returns the quest without which the area stays hidden.</summary>
    private EntityId FindQuestThatUnveils(UnveilGroupId group) =>
        Design.StageUnveilGroups.TryGet(group, out var area) && area.Flags.IsSet(ZoneStageUnveilGroupFlags.QuestUnveiled)
        && !Stage.UnveilInfo.IsGroupUnveiled(group)
            ? QuestOf(group)
            : EntityId.Invalid;

    /// <summary>
    /// FirstOrDefault gives a default entry if no quest unveils the area, so callers check IsValid
    /// before they use the id.
    /// </summary>
    private EntityId QuestOf(UnveilGroupId group) =>
        Design.BaseQuestGd.QuestUnveils.GetList().FirstOrDefault(unveil => unveil.UnveilGroupId == group).QuestId;

    private bool TryAssignResourceGroup(Group group, EntityId inStageId, Look look, Predicate<GuidanceInfo>? filter)
    {
        var stage = OrHere(inStageId);
        var types = ZoneKeyLookUp.GetZoneTypes(group).ToList();
        // The first pass on the stage that finds anything decides the result, because the filter
        // is applied only afterwards. If it finds three objects and the filter refuses all three,
        // the method returns false and doesn't look at other stages.
        foreach (var pass in Passes.Where(pass => pass.InsideZone && pass.IsWanted(look)))
        {
            if (Find(pass, types, stage) is { Count: > 0 } inside)
                return TryAssignTargets(Keep(inside, filter), stage == CurrentStage, pass.IsUnveiled);
        }

        // Outside the stage, discovered and hidden objects go into one answer. Two discovered and
        // three hidden ones give five targets before the filter, and the answer counts as
        // discovered because the first list isn't empty.
        var unveiled = look.HasFlag(Look.Unveiled) ? Find(new Pass(false, true), types, stage) : [];
        return TryAssignTargets(Keep([.. unveiled, .. Find(new Pass(false, false), types, stage)], filter), false, unveiled.Count > 0);
    }

    /// <summary>
    /// Key.None stands for any encounter: all types of the archetype are then searched together, so
    /// the order of the passes counts more than the order of the types.
    /// </summary>
    private bool TryAssignAnimalEncounter(Key type, EntityId inStageId) => type != Key.None
        ? TryAssignWorldObject(type, filter: RemoveCompletedAnimalEncounters)
        : TryAssignWorldObject([.. ZoneKeyLookUp.GetZoneTypes(ZoneArchetype.AnimalEncounter)], inStageId, RemoveCompletedAnimalEncounters);

    /// <summary>
    /// Finds one of the entities. Those on this stage come before others, and discovered ones come before those in the fog.
    /// </summary>
    public bool TryAssignEntities(IEnumerable<EntityId> entityIds)
    {
        var targets = TargetsOf(entityIds);
        var foundInStage = targets.Exists(IsHere);
        var isUnveiled = targets.Exists(static target => target.IsUnveiled);
        targets.RemoveAll(target => foundInStage && !IsHere(target) || isUnveiled && !target.IsUnveiled);
        return TryAssignTargets(targets, foundInStage, isUnveiled);
    }

    private bool TryAssignConstructionSite(Key buildingType)
    {
        var sites = Stage.Construction.Data.Select(static site => site.EntityId)
            .Where(site => Stage.ZoneType.Get(site) == buildingType)
            .ToList();
        // Sites of this type that are listed in the construction data come first. Only if there
        // are none does the search widen to all entities of the type, including preplaced and
        // hidden ones.
        return TryAssignEntities(sites.Count > 0 ? sites : Stage.EntityQuery.GetAll(Include.PrePlacedAndHidden, buildingType));
    }

    private bool TryAssignInteractableWorldPuzzlePieces(Key puzzleType)
    {
        var puzzles = Stage.WorldPuzzle;
        var pieces = puzzles.GetWorldPuzzlePieces(puzzleType).FindAll(piece => !puzzles.IsPuzzlePieceLocked(piece));
        // The stage of the first piece is used for the whole puzzle, both for the check whether it
        // can be played and for the response. The count is tested first, because an empty list has
        // no first piece.
        if (pieces.Count == 0 || Stage.Location.GetStageId(pieces[0]) is var stage && !Player.Stage.IsStagePlayable(stage, Now))
            return false;

        var targets = TargetsOf(pieces);
        var isUnveiled = targets.Exists(static target => target.IsUnveiled);
        // One discovered piece is enough to drop all hidden ones. If all are hidden, some puzzles
        // lead to the nearest piece only. The check for more than one target also keeps Min away
        // from an empty list, on which it would throw.
        if (isUnveiled)
            targets.RemoveAll(static target => !target.IsUnveiled);
        else if (targets.Count > 1 && puzzles.IsRestrictingGuidanceToNearestPuzzlePiece(puzzleType))
            targets = [targets.Min(Comparer<GuidanceInfo>.Create(SortByDistance))];
        return TryAssignTargets(targets, stage == CurrentStage, isUnveiled);
    }

    private bool TryAssignBuildingThatUpgradesInto(Key type) => TryAssignEntities(GetEntityIdsThatUpgradeToZoneType(type));

    /// <summary>
    /// Looks up the building that turns into the type. If A upgrades to B, a search for B returns
    /// the entities of A.
    /// </summary>
    private IEnumerable<EntityId> GetEntityIdsThatUpgradeToZoneType(Key type) => Stage.EntityQuery.GetAll(
        Has.ZoneTypeIncludingHidden, Design.UpgradableConfigs.FirstOrDefault(upgrade => upgrade.UpgradeTo == type).BuildingType);

    /// <summary>
    /// Both conditions are needed for "in stage": a pass inside a given stage that isn't the
    /// current one is still reported as outside, since the player isn't there.
    /// </summary>
    private bool TryAssignPass(Pass pass, IEnumerable<Key> types, EntityId stage, Predicate<GuidanceInfo>? filter) =>
        TryAssignTargets(Keep(Find(pass, types, stage), filter), pass.InsideZone && stage == CurrentStage, pass.IsUnveiled);

    private List<GuidanceInfo> Find(Pass pass, IEnumerable<Key> types, EntityId stage)
    {
        // The time is read once, so that all targets of a pass are checked against the same
        // moment.
        var now = Now;
        // The chained comparison reads as (StageId == stage) == InsideZone. An inside pass keeps
        // the targets on the stage, and an outside pass keeps those on all other stages. Targets
        // on stages that can't be played now are dropped in both cases.
        return
        [
            .. types.SelectMany(type => pass.IsUnveiled ? FindUnveiledWorldObjects(type) : FindHiddenWorldObjects(type))
                .Where(target => target.StageId == stage == pass.InsideZone && Player.Stage.IsStagePlayable(target.StageId, now)),
        ];
    }

    /// <summary>
    /// Items of resource factories are marked as dynamically placed. The mark lets them through the
    /// existence check without a LocationState, and it sorts them behind other targets.
    /// </summary>
    private IEnumerable<GuidanceInfo> FindUnveiledWorldObjects(Key type) => TargetsOf(Stage.EntityQuery.GetAll(Has.LocationState, type))
        .Concat(TargetsOf(Stage.EntityQuery.GetAll(Include.ResourceFactoryItems, type), isDynamicallyPlaced: true))
        .Where(target => !IsIgnoredByGuidance(target.EntityId));

    /// <summary>
    /// Starts from the objects placed by the design, because the area in which each one lies is
    /// known there. Objects in unveiled areas are left to FindUnveiledWorldObjects.
    /// </summary>
    private List<GuidanceInfo> FindHiddenWorldObjects(Key type) => TargetsOf(Design.StageObjects
        .Where(placed => !Stage.UnveilInfo.IsGroupUnveiled(placed.UnveilAreaId) && Stage.ZoneType.Get(placed.EntityId) == type)
        .Select(static placed => placed.EntityId));

    /// <summary>
    /// An object is ignored through its own entry or through the flag of its area. If neither
    /// lookup finds an entry, it isn't ignored.
    /// </summary>
    private bool IsIgnoredByGuidance(EntityId entity) => Design.StageObjects.TryGet(entity) is { IgnoredByGuidance: true }
        || Design.StageUnveilGroups.TryGet(Stage.UnveilInfo.GetUnveilGroupFromEntity(entity), out var group)
        && group.Flags.HasFlag(ZoneStageUnveilGroupFlags.IgnoredByGuidance);

    /// <summary>
    /// Returns true for targets to keep, as Keep expects: those that are building sites.
    /// </summary>
    private bool FilterNonConstructionSites(GuidanceInfo target)
    {
        var type = TypeOf(target);
        // The steps of a landmark are stored separately.
        if (ZoneKeyLookUp.HasArchetypeType(type, ZoneArchetype.ProgressionBuilding))
            return true;
        // A discovered object is asked for its actual state. For one in the fog, it is enough that
        // its type has construction steps.
        return Stage.UnveilInfo.IsEntityUnveiled(target.EntityId)
            ? IsUnderConstruction(target)
            : Stage.Construction.HasConstructionSteps(type);
    }

    /// <summary>
    /// True means that the encounter is kept, because its reward hasn't been collected.
    /// </summary>
    private bool RemoveCompletedAnimalEncounters(GuidanceInfo target) => !Stage.AnimalEncounter.IsRewardCollected(target.EntityId);

    /// <summary>
    /// Treasures and encounters are asked for their own state; any other archetype counts as
    /// unopened.
    /// </summary>
    private bool IsUnopened(GuidanceInfo chest) => ZoneKeyLookUp.GetArchetype(TypeOf(chest)) switch
    {
        ZoneArchetype.LockableTreasure => !Stage.LockableTreasure.IsUnlocked(chest.EntityId),
        ZoneArchetype.AnimalEncounter => RemoveCompletedAnimalEncounters(chest),
        _ => true,
    };

    private bool IsCollectable(GuidanceInfo totem) => Stage.Collect.IsCollectable(totem.EntityId, Now, ignoreUnsupportedTypes: false);

    private int SortByDistance(GuidanceInfo a, GuidanceInfo b)
    {
        // The hint is read at the time of the comparison, so one that was set after the comparison
        // method was stored still counts.
        var from = _state.CurrentGuidance.SortByDistanceHint ?? GetPlayerCell();
        return GetDistanceSqrt(from, a).CompareTo(GetDistanceSqrt(from, b));
    }

    /// <summary>
    /// False sorts before true, so a placed object at a squared distance of 100 comes before a
    /// dynamic one at 4. Distance decides only between equals.
    /// </summary>
    private int SortDynamicallyPlacedThenDistance(GuidanceInfo a, GuidanceInfo b) =>
        a.IsDynamicallyPlaced.CompareTo(b.IsDynamicallyPlaced) is not 0 and var order ? order : SortByDistance(a, b);

    /// <summary>A workshop that is built comes before a building site, and a free field before a ripe and a growing one.</summary>
    private int SortReadyThenDistance(GuidanceInfo a, GuidanceInfo b) =>
        WorkBefore(a).CompareTo(WorkBefore(b)) is not 0 and var order ? order : SortByDistance(a, b);

    /// <summary>
    /// Lower numbers come first. A finished workshop shares 0 with an empty field, and a building
    /// site shares 1 with a ripe field; equal ranks are then ordered by distance.
    /// </summary>
    private int WorkBefore(GuidanceInfo maker) => ZoneKeyLookUp.GetArchetype(TypeOf(maker)) != ZoneArchetype.FarmPlotType
        ? IsUnderConstruction(maker) ? 1 : 0
        : Stage.FarmPlot.GetInfo(maker.EntityId, Now).State switch
        {
            FarmPlotState.Empty => 0,
            FarmPlotState.Completed => 1,
            _ => 2,
        };

    /// <summary>
    /// Returns the squared distance, which gives the same order without a root. From cell (2, 3) to
    /// (5, 7) it is 9 + 16 = 25, not 5, so don't compare it with a length in cells.
    /// </summary>
    private static float GetDistanceSqrt(Cell cell, GuidanceInfo target) =>
        new Vector2(target.X - cell.X, target.Y - cell.Y).LengthSquared();

    private Cell GetPlayerCell()
    {
        var place = _characterLocation.GetPosition(CurrentStage);
        return Stage.Location.GetCellFromWorldPosition(CurrentStage, place.X, place.Z, clamp: false);
    }

    private bool IsUnderConstruction(GuidanceInfo target) => Stage.Construction.IsUnderConstruction(target.EntityId);

    private bool IsHere(GuidanceInfo target) => target.StageId == CurrentStage;

    private Key TypeOf(GuidanceInfo target) => Stage.ZoneType.Get(target.EntityId);

    /// <summary>
    /// Callers that leave out the stage pass the default id, which becomes the current stage here.
    /// </summary>
    private EntityId OrHere(EntityId stage) => stage.IsValid ? stage : CurrentStage;

    /// <summary>
    /// Without a filter this returns the same list, not a copy; with one, it returns a new list.
    /// </summary>
    private static List<GuidanceInfo> Keep(List<GuidanceInfo> targets, Predicate<GuidanceInfo>? filter) =>
        filter == null ? targets : targets.FindAll(filter);

    /// <param name="InsideZone">Whether to search the given stage or all others.</param>
    private readonly record struct Pass(bool InsideZone, bool IsUnveiled)
    {
        /// <summary>
        /// The pass (true, false) asks for Hidden, so it runs with Look.Both and is skipped with
        /// Look.Unveiled.
        /// </summary>
        public bool IsWanted(Look look) => look.HasFlag(IsUnveiled ? Look.Unveiled : Look.Hidden);
    }
}
