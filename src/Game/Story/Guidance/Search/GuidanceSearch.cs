/*
 * Decides where to lead the player for a requested type, quest or stage: to an object, another
 * stage or a screen. TryAssignZoneType is the general way in; it tests the groups of the type and
 * tries the matching sources in a fixed order, with objects in the world first. Attempts are
 * chained with && and ||, so their order is their priority, and the first success ends the search.
 * Seek records what is being looked for and Answer stores a screen, both in the shared state. A
 * failed attempt can leave its searched type behind, so each path has to set its own.
 */
using static Pallmere.Game.Story.GuidanceResponse;
using Group = Modules.GameEnums.ZoneTypeNames.Group;

namespace Pallmere.Game.Story;

/// <summary>
/// Finds the answer to a request. It only reads the simulation. A "TryAssign" method that returns true has stored the answer in the state.
/// If it returns false, the answer hasn't changed, and the caller tries the next possibility.
/// </summary>
public sealed partial class GuidanceSearch(
    GuidanceState state, IInfoService info, ITimeProvider time, IEnergyBubbleService energyBubbles,
    ICharacterLocationService characterLocation,
    IShopServiceWrapper shop)
{
    private readonly GuidanceState _state = state;
    private readonly IEnergyBubbleService _energyBubbles = energyBubbles;
    private readonly ICharacterLocationService _characterLocation = characterLocation;

    public ZoneStageType CurrentStageType => Design.StageConfigs.Get(CurrentStage).StageType;

    private IZoneStageDataProvider Stage => info.Stage;

    private IZonePlayerInfo Player => info.Player;

    private IZoneGameDesign Design => info.GameDesign;

    private EntityId CurrentStage => Player.Stage.CurrentStage;

    /// <summary>
    /// Each access reads the clock again. Code that checks many targets against one moment should
    /// keep the value in a local variable, as Find does.
    /// </summary>
    private DateTime Now => time.GetDateTimeNow();

    /// <param name="filter">The filter for targets. Like <paramref name="look"/>, it is only used if the type itself is an object in the
    /// world.</param>
    public bool TryAssignZoneType(Key type, EntityId inStageId = default, Predicate<GuidanceInfo>? filter = null, Look look = Look.Both)
    {
        // A type in NoGuidance is looked for only among discovered objects, and as a resource only
        // on one stage. The mask turns Both (3) into Unveiled (1), and Hidden (2) into 0, with
        // which no pass runs.
        var looksFar = !In(Group.NoGuidance);
        if (In(Group.WorldObject) && TryAssignWorldObject(type, inStageId, filter, looksFar ? look : look & Look.Unveiled))
            return true;
        // Crops are looked for as goods first and as loot second, while long grass is the other
        // way round. If both fail, the type still goes through the attempts below.
        if (In(Group.Crops) && (type == Key.LongGrass ? AsResource(false) || AsGood() : AsGood() || AsResource(false)))
            return true;
        // These two types return at once, so none of the later sources is tried for them, even if
        // the building isn't found.
        if (type == Key.IT_RiftKey)
            return TryAssignBuilding(Key.RiftBuildingOrderBoard);
        if (type == Key.RiftPoints)
            return Player.RiftInfo.HasActiveRiftSlot() ? TryAssignStage(EntityIdConstants.RiftStage) : TryAssignBuilding(Key.RiftBuilding);

        // A raw resource that is also a good is looked for as loot before production. Any other
        // type in both groups is looked for in production first.
        var isRaw = ZoneKeyLookUp.HasArchetypeType(type, ZoneArchetype.ResourceType);
        return In(Group.PreferPremiumShopGuidance)
            && TryAssignHardCurrencyShopOffer(type == Key.IT_FallenStar_MSE ? Key.IT_StarKey_MSE : type)
            || In(Group.AnimalFeed) && TryAssignAnimalFeed(type, inStageId)
            || In(Group.MergeTwoOrderReward) && TryAssignMergeOrderReward(type)
            || isRaw && In(Group.Resources) && AsResource(looksFar)
            || (In(Group.Goods) || In(Group.EnergyConsumable) || In(Group.RiftEnergyConsumable)) && AsGood()
            || !isRaw && In(Group.Resources) && AsResource(looksFar)
            || In(Group.RareMaterials) && TryAssignOrderWithReward(type)
            || TryAssignSpecialSource(type);

        bool In(Group group) => ZoneKeyLookUp.IsInGroup(type, group);
        bool AsGood() => TryAssignGood(type, inStageId);
        bool AsResource(bool includeOtherStages) => TryAssignResource(type, inStageId, includeOtherStages, includeHidden: looksFar);
    }

    /// <summary>Returns whether the type is a good of which the player can have an amount.</summary>
    public bool IsKept(Key type) => Stage.Storage.GetStorageForItem(type) != Key.None
        || ZoneKeyLookUp.IsInGroup(type, Group.AnimalFeed) || ZoneKeyLookUp.HasArchetypeType(type, ZoneArchetype.DynamiteType);

    /// <summary>Leads to the first quest of the same line that isn't completed.</summary>
    public bool TryAssignQuest(EntityId questId)
    {
        var quests = Player.QuestsInfo;
        // The requested quest may be replaced by an earlier one of its line, so the code below
        // must use the new id.
        questId = quests.GetFirstAvailableQuestInQuestLine(questId);
        if (!quests.IsQuestVisibleForPlayer(questId))
            return false;
        // Clears the type, so that one left by an earlier attempt isn't taken for the object of
        // this answer.
        _state.SearchedObject = Key.None;
        _state.SearchedObjectId = questId;
        // On an event stage, a quest that is shown there is answered with a target that holds the
        // quest's id and cell (0, 0). It isn't looked up as an entity in the world.
        return CurrentStageType == ZoneStageType.MultiStageEventStage && quests.GetShownQuestsOn(CurrentStage).Contains(questId)
            ? Answer(FoundInQuestShortcuts, new GuidanceInfo(questId, CurrentStage, 0, 0, IsUnveiled: true))
            : Answer(FoundInQuestScreen);
    }

    /// <summary>
    /// Without an active event the expression is null, and the comparison with true turns that into
    /// false.
    /// </summary>
    public bool IsInActiveMultiStageEvent(EntityId stageId) =>
        Player.MultiStageEventInfo.GetActiveEventInfo()?.EventStages.Contains(stageId) == true;

    /// <summary>
    /// Each line is a condition with its own attempt. If the attempt fails, the following lines are
    /// still tested. A boosted type starts a new search from the top with the type it stands for.
    /// </summary>
    private bool TryAssignSpecialSource(Key type) =>
        type is Key.GoldenPassRewardProductionSlot or Key.EnergyPassRewardIncreaseStorageCap or Key.EnergyPassRewardReduceRegenTime
            && TryAssignGoldenPassScreen()
        || type is Key.EpicSweet or Key.Coupon or Key.DryIce && TryAssignHardCurrencyShop()
        || Player.NpcGachaBoost.GetBoostTargetType(type) is not Key.None and var boosted && TryAssignZoneType(boosted)
        || IsChestKey(type) && TryAssignZoneType(Key.BoatSignboard)
        || ZoneKeyLookUp.HasArchetypeType(type, ZoneArchetype.CharacterCustomization) && TryAssignEventMerchantOffer(type);

    private bool IsChestKey(Key type) => type == Player.ChestEncounterInfo.GetChestKeyRequirement(ChestRarity.Normal).ZoneType;

    /// <summary>
    /// This attempt can't fail, because Answer returns true. Anything placed after it in a chain of
    /// || is not reached.
    /// </summary>
    private bool TryAssignStage(EntityId stageId) =>
        Answer(IsInActiveMultiStageEvent(stageId)
            ? FoundInMultiStageEventSceneScreen
            : FoundInWorldMap, CreateGuidanceInfoForStage(stageId));

    /// <summary>
    /// A stage isn't an entity, so the target has an invalid id and the start position of the
    /// player on that stage as its cell.
    /// </summary>
    private GuidanceInfo CreateGuidanceInfoForStage(EntityId stageId)
    {
        var stage = Design.StageConfigs.Get(stageId);
        return new GuidanceInfo(EntityId.Invalid, stageId, stage.PlayerStartX, stage.PlayerStartY, IsUnveiled: false);
    }

    /// <summary>
    /// Only the first active quest on the stage, other than the excluded one, is tried. If it gives
    /// no answer, the method returns false and doesn't go on to the next quest.
    /// </summary>
    private bool TryAssignUncompletedQuestInStage(EntityId stageId, EntityId excludeQuestId) =>
        Player.QuestsInfo.GetAllActiveQuests(sort: false, excludeHidden: true)
            .FirstOrDefault(
                quest => quest != excludeQuestId && Player.QuestsInfo.GetQuestStageId(quest) == stageId) is { IsValid: true } other
        && (TryAssignOpenGoal(other) || TryAssignQuest(other));

    /// <summary>
    /// Met goals are skipped. An unmet goal without an answer doesn't end the search either; the
    /// next one in sorted order is tried.
    /// </summary>
    private bool TryAssignOpenGoal(EntityId quest) => Player.QuestsInfo.GetAllConditionsOfQuest(quest, sorted: true)
        .Exists(goal => !Player.QuestsInfo.IsConditionMet(goal) && TryAssignQuestCondition(goal, quest));

    /// <summary>A type without an object in the world may be among the unclaimed rewards or be for sale.</summary>
    private bool TryAssignRewardHudOrBuildMenu(Key type) => TryAssignRewardOverview(type) || TryAssignBuildMenu(type);

    /// <summary>
    /// Seek comes after the check, so a type that isn't among the rewards leaves the state
    /// unchanged. TryAssignBuildMenu follows the same order.
    /// </summary>
    private bool TryAssignRewardOverview(Key type) => Player.RewardOverview.HasItem(type, 1) && Seek(type) && Answer(FoundInRewardOverview);

    private bool TryAssignBuildMenu(Key type) => Stage.Building.IsVisibleInBuildMenu(type) && Seek(type) && Answer(FoundInBuildMenu);

    /// <summary>
    /// A complete collection is answered with its screen. For an incomplete one the type is looked
    /// for like a resource, beginning on the current stage.
    /// </summary>
    private bool TryAssignCollection(Key type) => Player.Collections.IsComplete(type, Now)
        ? Seek(type) && Answer(FoundInCollections)
        : TryAssignResource(type, CurrentStage);

    // A disabled feature isn't an answer, because its screen wouldn't open or would be empty.
    private bool TryAssignHardCurrencyShop() => shop.IsActive && Answer(FoundInHardCurrencyShop);

    private bool TryAssignGoldenPassScreen() => Player.GoldenPassEvents.HasActiveEvent() && Answer(FoundInGoldenPassScreen);

    private bool TryAssignMazeEventShop() => Player.MazeEvents.HasActiveEvent() && Answer(FoundInMazeEventShop);

    private bool TryAssignTileEventShop() => Player.TileEvents.HasActiveEvent() && Answer(FoundInTileEventShop);

    private bool TryAssignNpcGachaPackOpening() =>
        Player.Unlocks.IsFeatureUnlocked(Key.NpcGachaFeature) && Answer(FoundInNpcGachaPackOpeningScreen);

    private bool TryAssignHardCurrencyShopOffer(Key reward)
    {
        // The reward is recorded before the shop is asked, so it stays recorded even if there is
        // no offer.
        Seek(reward);
        if (!shop.ShopModel.TryGetFirstOfferWithReward(reward, [OfferType.Offers], out var offer))
            return false;
        _state.SearchedOffer = offer;
        return Answer(FoundInHardCurrencyShopOffers);
    }

    private bool TryAssignMergeOrderReward(Key type)
    {
        var tasks = Player.MergeTwoTaskInfo.GetAllTasksSorted(Key.MergeTwoTestBoard);
        var index = tasks.FindIndex(task => Holds(task.Rewards, type));
        // FindIndex returns -1 if no task has this reward. Then the quests that come before such
        // tasks are tried in turn.
        if (index < 0)
            return TryInTurn(info.FindQuestsBeforeTasksFor(type), TryAssignQuest);
        // The state needs both the id of the task and the type of the reward, because the answer
        // itself holds only the screen.
        _state.SearchedObjectId = tasks[index].TaskId;
        return Seek(type) && Answer(FoundInMergeOrder);
    }

    /// <summary>
    /// The reward is recorded, not the order board. TryAssignBuilding would overwrite it with the
    /// board, so the search for objects is called directly.
    /// </summary>
    private bool TryAssignOrderWithReward(Key type) =>
        Stage.OrderBoard.GetOrderIndexWithItemTypeAsReward(type) >= 0 && Seek(type) && TryAssignWorldObject(Key.Orderboard);

    private bool TryAssignEventMerchantOffer(Key type)
    {
        // The category offer is only checked if no spotlight offer is running or it doesn't
        // contain the type. Either one leads to the merchant.
        return (Player.EventMerchantSpotlightOffer.TryGetRunningSpotlightOfferConfig(out var spotlight) && Offers(spotlight.OfferItems)
                || Player.EventMerchantCategoryOffer.TryGetRunningCategoryOfferConfig(out var category) && Offers(category.OfferItems))
            && TryAssignZoneType(Key.EventMerchant);

        bool Offers(List<ZoneEventMerchantOfferItemConfig> items) => items.Exists(item => item.OfferReward.ZoneType == type);
    }

    /// <summary>
    /// Several animals can eat the same feed; the first one whose feeding area is found gives the
    /// answer.
    /// </summary>
    private bool TryAssignAnimalFeed(Key type, EntityId inStageId) =>
        TryInTurn(Design.Animal, animal => animal.Feed == type && TryAssignWorldObject(animal.FeedingArea, inStageId));

    /// <summary>
    /// From here on the building counts as the searched type, in place of the one that was
    /// requested.
    /// </summary>
    private bool TryAssignBuilding(Key type, EntityId inStageId = default) => Seek(type) && TryAssignWorldObject(type, inStageId);

    /// <summary>
    /// Remembers the type that is being searched from here on. It always returns true, so that it can be part of a chain of attempts.
    /// </summary>
    private bool Seek(Key type)
    {
        _state.SearchedObject = type;
        return true;
    }

    private bool Answer(GuidanceResponse screen, GuidanceInfo? target = null)
    {
        // Without a target the result holds only the screen. As with TryAssignTargets, the earlier
        // result is replaced as a whole.
        _state.CurrentGuidance = new GuidanceResult(screen, target == null ? null : [target.Value]);
        return true;
    }

    /// <summary>Stops at the first success. The simulation's own "Any" for lists and arrays doesn't do so.</summary>
    private static bool TryInTurn<T>(IEnumerable<T> candidates, Func<T, bool> tryAssign) => candidates.Any(tryAssign);

    /// <summary>
    /// A missing list counts as empty: null == true is false.
    /// </summary>
    private static bool Holds(IEnumerable<ZoneIntData>? goods, Key type) => goods?.Any(good => good.ZoneType == type) == true;
}
