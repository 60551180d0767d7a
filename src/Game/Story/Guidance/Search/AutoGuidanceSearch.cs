/*
 * Collects candidate entities from quests, buildings, merchants and events, and hands them to
 * GuidanceSearch, which makes the assignment. The public TryAssign runs the stages of the search
 * in order and ends at the first that succeeds. The Find methods only gather candidates, mostly as
 * entity ids that search.TargetsOf turns into targets. The private TryAssign then drops the
 * excluded ones and prefers the current stage. Quests that need dynamite take a path of their own
 * through search.TryAssignDynamite.
 */
namespace Pallmere.Game.Story;

/// <summary>
/// Finds what the player should do next: a goal of an active quest, otherwise a landmark, otherwise anything else that needs attention.
/// </summary>
public sealed class AutoGuidanceSearch(
    GuidanceState state, GuidanceSearch search, IInfoService info, ITimeProvider time, IFeatureFlagService featureFlags,
    IChestEncounterService chestEncounters, IVisualProgressionUpgradeService landmarkUpgrades)
{
    private static readonly Vector3 LandmarkOffset = new(0, 3, 0);

    private IZoneStageDataProvider Stage => info.Stage;

    private IZonePlayerInfo Player => info.Player;

    private EntityId CurrentStage => Player.Stage.CurrentStage;

    private DateTime Now => time.GetDateTimeNow();

    /// <summary>
    /// The type of the current stage decides which searches run. A VisualProgressionStage skips the
    /// quests and begins with the landmarks, a Buildable stage tries the quests and then the
    /// landmarks, and other types skip the landmarks. TriggerAutoGuidance is the last resort for
    /// all of them. Because of the short circuit, a later search isn't even evaluated once an
    /// earlier one has succeeded.
    /// </summary>
    public bool TryAssign()
    {
        var type = Player.Stage.GetStageType(CurrentStage);
        return type != ZoneStageType.VisualProgressionStage
                && (TryAssign(search.TargetsOf(FindQuestEntities())) || FindQuests().Where(NeedsDynamite).Any(search.TryAssignDynamite))
            || type is ZoneStageType.VisualProgressionStage or ZoneStageType.Buildable && TryAssign(FindLandmarks())
            || TriggerAutoGuidance();
    }

    /// <summary>
    /// All these finders run before the assignment, because their results are spread into a single
    /// list. A target in the current stage therefore beats one in another stage, even if the other
    /// comes earlier in the list.
    /// </summary>
    private bool TriggerAutoGuidance() => TryAssign(
    [
        .. FindFinishedConstructionSites(),
        .. search.TargetsOf(
        [
            .. FindUnlockableTreasures(), .. FindUpgradeableLimitedProductionBuilding(), .. FindPossibleStageExits(),
            .. FindMerchantWithNewOffers(), .. FindTownhallAssignment(),
        ]),
        .. FindNewChestEncounterChest(),
        .. search.TargetsOf([.. FindStageResourceLootBoostBuilding(), .. FindEventMerchantWithNewOffers()]),
    ]);

    private bool TryAssign(List<GuidanceInfo> targets)
    {
        FilterWithAutoGuidanceExclusion(targets);
        // Targets elsewhere count only if there is none here. With one target here and two in
        // another stage, only the one here is passed on. With none here, both others are passed
        // and foundInStage is false.
        var here = targets.FindAll(target => target.StageId == CurrentStage);
        return search.TryAssignTargets(here.Count > 0 ? here : targets, foundInStage: here.Count > 0, isUnveiled: true);
    }

    /// <summary>
    /// This changes the list of the caller. It has to happen before the split by stage, or an
    /// excluded target here would hide the usable ones elsewhere.
    /// </summary>
    private void FilterWithAutoGuidanceExclusion(List<GuidanceInfo> targets) =>
        targets.RemoveAll(target => state.AutoGuidanceExclusion.Contains(target.EntityId));

    /// <summary>
    /// Returns the quests of this stage that have targets. Quests whose goals are all complete are left out, since there is nothing left to
    /// do for them in the world.
    /// </summary>
    private IEnumerable<EntityId> FindQuests() => Player.QuestsInfo.GetAllActiveQuests(sort: false, excludeHidden: false)
        .Where(quest => Player.QuestsInfo.GetQuestStageId(quest) == CurrentStage && !Player.QuestsInfo.AreAllConditionsMet(quest)
            && Player.QuestsInfo.GetAllAutoGuidanceEntitiesOfQuest(quest).Any());

    /// <summary>
    /// A single dynamite goal is enough to take the whole quest out of FindQuestEntities and send
    /// it to the dynamite search, whatever its other goals are.
    /// </summary>
    private bool NeedsDynamite(EntityId quest) => Player.QuestsInfo.GetAllConditionsOfQuest(quest, sorted: false)
        .Exists(goal => Stage.QuestSystemsInfo.GetConditionInfo(quest, goal) is IZoneActionPerformedConditionInfo deed
            && deed.GetActionType(goal) == Key.QuestActionUseDynamite);

    /// <summary>
    /// Entities in the fog are left out, and so is scenery. A mini project counts only while it is
    /// under construction.
    /// </summary>
    private IEnumerable<EntityId> FindQuestEntities() => FindQuests().Where(quest => !NeedsDynamite(quest))
        .SelectMany(Player.QuestsInfo.GetAllAutoGuidanceEntitiesOfQuest)
        .Where(entity => Stage.UnveilInfo.IsEntityUnveiled(entity) && ZoneKeyLookUp.GetArchetype(Stage.ZoneType.Get(entity)) switch
        {
            ZoneArchetype.Scenery => false,
            ZoneArchetype.MiniProject => Stage.Construction.IsUnderConstruction(entity),
            _ => true,
        });

    /// <summary>
    /// The target is raised by 3 units, and the same 3 units are taken off the camera offset. The
    /// sum of the two offsets thus stays the value from the upgrade service, so a change to one
    /// needs the same change to the other.
    /// </summary>
    private List<GuidanceInfo> FindLandmarks() => search
        .TargetsOf(Stage.EntityQuery.GetAll(Has.ZoneTypeState, CurrentStage, ZoneArchetype.ProgressionBuilding).Where(IsWorthAVisit))
        .ConvertAll(target =>
            target with { Offset = LandmarkOffset, CameraMoveOffset = landmarkUpgrades.CameraMoveOffset - LandmarkOffset });

    /// <summary>
    /// Returns whether the player can do something at the landmark. At the last level but one it opens its stage, and a landmark that a
    /// quest still locks can't be used.
    /// </summary>
    private bool IsWorthAVisit(EntityId landmark)
    {
        var landmarks = Stage.VisualProgressionBuildingInfo;
        var type = Stage.ZoneType.Get(landmark);
        // With a maximum level of 5, a landmark at level 4 always passes if it is unlocked. At any
        // other level CanProgress decides.
        return Player.Unlocks.IsEntityUnlocked(landmark)
            && (landmarks.CanProgress(type) || landmarks.GetLevel(type) == landmarks.GetMaxLevel(type) - 1);
    }

    /// <summary>
    /// The sites aren't limited to the current stage, so each target is checked for whether its
    /// stage can be played now.
    /// </summary>
    private List<GuidanceInfo> FindFinishedConstructionSites() => search
        .TargetsOf(Stage.Construction.Data.Select(static site => site.EntityId)
            .Where(site => Player.Unlocks.IsEntityUnlocked(site) && Stage.Construction.CanCompleteBuildingStep(site)))
        .FindAll(target => Player.Stage.IsStagePlayable(target.StageId, Now));

    private IEnumerable<EntityId> FindUnlockableTreasures() => Stage.LockableTreasure.GetAllUnlockableTreasures(CurrentStage);

    private IEnumerable<EntityId> FindUpgradeableLimitedProductionBuilding()
    {
        var buildings = Stage.UpgradeableLimitedProductionBuildingInfo;
        // A building without remaining harvest cycles is left out even if the player can pay for
        // its upgrade.
        return Stage.EntityQuery.GetAll(Has.LocationState, CurrentStage, ZoneArchetype.UpgradeableLimitedProductionBuildingType)
            .Where(building => Stage.LimitedProductionBuildings.GetRemainingHarvestCycles(building) > 0
                && !buildings.HasReachedMaxLevel(building) && buildings.CanAffordUpgrade(building));
    }

    private IEnumerable<EntityId> FindPossibleStageExits()
    {
        var mazes = Player.MazeEvents;
        // The order matters: the stage of the maze is only asked for below, once it is certain
        // that an event is active and not over.
        if (!mazes.IsEventFeatureFlagEnabled()
            || !mazes.IsEventFeatureUnlocked()
            || !mazes.HasActiveEvent()
            || mazes.IsActiveEventOver(Now))
        {
            return [];
        }

        var maze = mazes.GetActiveEventMazeStage();
        var exit = Stage.StageExit.GetStageExitForStage(maze);
        return exit != Key.None && Stage.StageExit.IsStageExitPossible(exit) ? Stage.EntityQuery.GetAll(Has.LocationState, maze, exit) : [];
    }

    private IEnumerable<EntityId> FindMerchantWithNewOffers()
    {
        var merchant = Stage.EntityQuery.GetFirst(Has.ZoneTypeState, CurrentStage, ZoneArchetype.MerchantBuildingType);
        // GetFirst can return an invalid id if the stage has no merchant, so validity is checked
        // before the id is used for anything else.
        var hasNews = merchant.IsValid
            && Player.Unlocks.IsEntityUnlocked(merchant)
            && Stage.MerchantBuilding.IsMerchantAvailable(merchant, Now)
            && Stage.MerchantBuilding.HasNewOffers(merchant);
        return hasNews ? [merchant] : [];
    }

    private IEnumerable<EntityId> FindTownhallAssignment() =>
        Player.NpcGachaNpcInfo.GetUnlockedAndUnassignedNpcs(Now).Any() ? [EntityIdConstants.TownhallBuilding] : [];

    /// <summary>
    /// These targets are built straight from the marker data and don't go through search.TargetsOf.
    /// A marker without a design entry gives null, which OfType removes.
    /// </summary>
    private IEnumerable<GuidanceInfo> FindNewChestEncounterChest() => chestEncounters.ShouldShowGuidanceToChests()
        ? chestEncounters.GetChestsToGuideTowards().Select(CreateGuidanceInfoForMarker).OfType<GuidanceInfo>()
        : [];

    private GuidanceInfo? CreateGuidanceInfoForMarker(EntityId markerId) => info.GameDesign.Markers.TryGet(markerId, out var marker)
        ? new GuidanceInfo(markerId, marker.StageId, marker.X, marker.Y, IsUnveiled: true)
        : null;

    /// <summary>
    /// Only the first boost configured for the type of the building is considered. Without a
    /// configured boost, Any gets an empty sequence and the building is left out.
    /// </summary>
    private IEnumerable<EntityId> FindStageResourceLootBoostBuilding() => Stage.EntityQuery
        .GetAll(Has.LocationState, CurrentStage, ZoneArchetype.StageResourceLootBoostBuildingType)
        .Where(building => info.GameDesign.StageResourceBoosts.Where(boost => boost.BoostBuilding == Stage.ZoneType.Get(building)).Take(1)
            .Any(CanActivate));

    /// <summary>
    /// An amount equal to the cost is enough, but a boost of a type that is already active isn't
    /// offered again.
    /// </summary>
    private bool CanActivate(ZoneStageResourceBoostConfig boost) => !Stage.Boost.IsStageResourceLootBoostTypeActive(boost.BoostType, Now)
        && Player.Items.GetAmount(boost.BoostActivationCost.ZoneType, Now) >= boost.BoostActivationCost.Value;

    private IEnumerable<EntityId> FindEventMerchantWithNewOffers()
    {
        var spotlight = Player.EventMerchantSpotlightOffer;
        var category = Player.EventMerchantCategoryOffer;
        // The spotlight event has to be running in every case, even if the news is in the
        // categories. After that, either an unseen spotlight offer or a running category event of
        // which no category has been seen is enough. If the spotlight offer was seen and no
        // category event runs, there is no news.
        var hasNews = featureFlags.IsFeatureEnabled(GameFeatureFlags.EVENT_MERCHANT_EVENT)
            && Player.Unlocks.IsFeatureUnlocked(Key.SeasonalEventsFeature) && spotlight.IsEventRunning(Now)
            && (category.IsEventRunning(Now) && !category.HasSeenAnyCategory() || !spotlight.HasSeenSpotlightOffer());
        return hasNews ? Stage.EntityQuery.GetAll(Has.ZoneTypeState, CurrentStage, Key.EventMerchant) : [];
    }
}
