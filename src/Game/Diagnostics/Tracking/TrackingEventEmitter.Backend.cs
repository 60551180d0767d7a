/*
 * Maps game actions to named records made of key and value pairs. A public method converts its
 * arguments where needed and hands the pairs to Backend, which builds the record with Record and
 * passes it to PublishBackendTracking together with the caller's time. Animal names, quest names
 * and item data are not in the arguments but are read through _zoneSimulation during the call, so
 * a record has to be sent while the simulation still holds the matching state. Several of the
 * private helpers also serve the records about timed events, passes and rifts, so a change to them
 * reaches those too.
 */
using static Pallmere.Game.Diagnostics.TrackingEventType;
using Group = Modules.GameEnums.ZoneTypeNames.Group;

namespace Pallmere.Game.Diagnostics;

// This part creates the records about the farm, goods, quests and characters, which the server can also derive from the player's actions.
public sealed partial class TrackingEventEmitter
{
    /// <summary>
    /// The order is a rule: ResourceCategoryOf reports the first group that contains the key. A key
    /// in both Goods and AnimalFeed is therefore reported as Goods, and moving an entry changes the
    /// category of such keys.
    /// </summary>
    private static readonly Group[] CategoryGroups = [Group.UserResources, Group.Goods, Group.Resources, Group.Upgrade, Group.AnimalFeed];

    /// <summary>
    /// The pairs are written as one collection because the boost part is spread in and its length
    /// depends on the boosts.
    /// </summary>
    public void SendProductionStarted(
        Key name, Key productionBuilding, int secondsToCompletion, int amount, string[]? appliedBoostTypes, DateTime time) => Backend(
        "produce", Progress, time,
        [
            ("production_name", NameOf(name)), ("production_building", NameOf(productionBuilding)),
            ("production_time", secondsToCompletion), ("production_amount", amount), .. Boosts(appliedBoostTypes),
        ]);

    public void SendCharacterLevelUp(int newLevel, DateTime time) => Backend("player-level-up", Progress, time, ("level", newLevel));

    /// <summary>
    /// Spending and receiving share one payload layout with the key "amount", so the record's name
    /// tells the direction. The amount is passed on with the sign the caller gives it.
    /// </summary>
    public void SendResourceSpend(Key name, int amountSpend, int newAmount, string action, DateTime time) =>
        SendResource("resource-spend", name, amountSpend, newAmount, action, time);

    public void SendResourceReceived(Key name, int amountReceived, int newAmount, string action, DateTime time) =>
        SendResource("resource-receive", name, amountReceived, newAmount, action, time);

    /// <summary>
    /// stage and newLevel may be null; their pairs are still handed over, with null as the value.
    /// The id is sent as the digits of its key, while other records here format the whole EntityId.
    /// </summary>
    public void SendBuildAction(EntityId id, Key zoneType, BuildAction action, int? stage, DateTime time, int? newLevel = null) => Backend(
        "build", Progress, time,
        ("building_name", NameOf(zoneType)), ("building_type", ArchetypeOf(zoneType)), ("building_id", Decimal(id.Key)),
        ("action", LowerCase(action)), ("stage", stage), ("new_level", newLevel));

    /// <summary>
    /// The single request is wrapped in an array so that submitted_item has the same list form as
    /// reward.
    /// </summary>
    public void SendBoatRequestCompleteEvent(
        EntityId orderId, int crateIndex, int requestIndex, ZoneIntData request, ZoneIntData[] rewards, DateTime time) => Backend(
        "boat-request-complete", Boat, time,
        ("order_id", $"{orderId}"), ("crate_index", crateIndex), ("request_index", requestIndex),
        ("submitted_item", Items([request])), ("reward", Items(rewards)));

    public void SendBoatCollect(EntityId orderId, int cratesFilled, bool sentBoat, DateTime time) =>
        Backend("boat-collect", Boat, time, ("crates_filled", cratesFilled), ("order_id", $"{orderId}"), ("boat_actively_send", sentBoat));

    /// <summary>
    /// The order type and the action are sent as their own ToString text, without LowerCase, so
    /// renaming an enum member would change what is sent. Null lists stay null.
    /// </summary>
    public void SendOrderBoardEvent(
        EntityId orderId, ZoneOrderType orderType, OrderAction action, List<ZoneIntData>? requiredItems, List<ZoneIntData>? rewards,
        DateTime time) => Backend(
        "order", Progress, time,
        ("order_id", $"{orderId}"), ("order_type", $"{orderType}"), ("action", $"{action}"),
        ("items_required", Items(requiredItems)), ("reward", Items(rewards)));

    public void SendCollectionItemReceived(Key name, Key collectionName, DateTime time) =>
        Backend("collection-item-received", Progress, time, ("item_name", NameOf(name)), ("collection_name", NameOf(collectionName)));

    public void SendQuestChange(EntityId questId, QuestState state, bool isHiddenQuest, DateTime time)
    {
        // Only these three states have a text. Any other state throws before Backend is reached,
        // so no record is published, and callers must filter such states out first.
        var stateText = state switch
        {
            QuestState.Active => "open",
            QuestState.GoalsCompleted => "accomplished",
            QuestState.Completed => "finished",
            _ => throw new ArgumentOutOfRangeException(nameof(state), state, null),
        };
        // quest_id is a readable name where there is one, so entity_id carries the raw key beside
        // it as a value that does not depend on naming.
        Backend(
            "quest", Progress, time,
            ("quest_id", QuestText(questId)), ("entity_id", questId.Key), ("quest_state", stateText),
            ("attributes", isHiddenQuest ? "hidden" : "visible"));
    }

    public void SendMapUnlock(string stageName, DateTime time) => Backend("unlock-map", Progress, time, ("map_name", stageName));

    public void SendMiniProjectUnlock(Key map, DateTime time) =>
        Backend("unlock-mini-project", Progress, time, ("project_name", NameOf(map)));

    public void SendStageVisitedForTheFirstTime(string stageName, DateTime time) =>
        Backend("new-stage-entered", Progress, time, ("stage", stageName));

    /// <summary>
    /// The two numbers travel as one Coordinates value under a single key, not as two entries.
    /// </summary>
    public void SendUnveilFog(UnveilGroupId unveilGroupId, int x, int y, DateTime time) => Backend(
        "unveil-fog", Progress, time, ("unveil_group_id", Decimal(unveilGroupId.Key)), ("first_objects_coodinates", new Coordinates(x, y)));

    /// <summary>
    /// The name is looked up by AnimalName during this call, so the animal's data has to be in the
    /// simulation at that point.
    /// </summary>
    public void SendAnimalRevived(EntityId animal, int coinCost, DateTime time) =>
        Backend("animal-revived", Progress, time, AnimalName(animal), ("coin_costs", coinCost));

    public void SendAnimalFeedingAreaFilled(Key food, int amount, DateTime time) =>
        Backend("animal-feeding-area-filled", Progress, time, ("item_name", NameOf(food)), ("amount", amount));

    public void SendAnimalOutputCollected(EntityId animal, int giftCounter, Key collectedProduct, DateTime time) =>
        Backend("animal-collected", Progress, time, AnimalName(animal), ("gift_counter", giftCounter),
            ("resource", NameOf(collectedProduct)));

    public void SendAnimalExhausted(EntityId animal, DateTime time) => Backend("animal-exhausted", Progress, time, AnimalName(animal));

    /// <summary>
    /// Takes the type from the caller and formats the id itself, so unlike the other animal records
    /// it needs no lookup in the simulation.
    /// </summary>
    public void SendAnimalEncounterComplete(EntityId animalId, Key encounterType, DateTime time) =>
        Backend("animal-encounter-complete", Progress, time, ("animal_type", NameOf(encounterType)), ("animal_id", $"{animalId}"));

    /// <summary>
    /// Compares both looks field by field and sends a flag and the new value for each of the six
    /// traits, even for unchanged ones. If only the hair colour differs, has_hair_color_changed is
    /// true, the other five flags are false, and all six new values are still present. Swapping the
    /// two arguments would leave the flags the same but report the old look as new.
    /// </summary>
    public void SendCharacterDetailChanged(ZonePlayerCustomizationState old, ZonePlayerCustomizationState look, DateTime time) => Backend(
        "change-character-details", Progress, time,
        ("has_skin_color_changed", old.SkinTone != look.SkinTone), ("new_skin_color", NameOf(look.SkinTone)),
        ("has_hair_color_changed", old.HairColor != look.HairColor), ("new_hair_color", NameOf(look.HairColor)),
        ("has_hair_style_changed", old.HairStyle != look.HairStyle), ("new_hair_style", NameOf(look.HairStyle)),
        ("has_face_changed", old.Face != look.Face), ("new_face", NameOf(look.Face)),
        ("has_outfit_changed", old.Outfit != look.Outfit), ("new_outfit", NameOf(look.Outfit)),
        ("has_gender_changed", old.IsFemale != look.IsFemale), ("new_gender", TrackingUtils.GenderOf(look.IsFemale)));

    public void SendRefuelAutoProductionBuilding(Key buildingType, EntityId buildingId, DateTime time) =>
        Backend("refuel-autoproduction-building", Progress, time, ("building_name", NameOf(buildingType)),
            ("building_id", $"{buildingId}"));

    public void SendMerchantOpenSlot(Key merchantType, List<ZoneIntData>? requiredItems, DateTime time) =>
        Backend("merchant-open-slot", Progress, time, ("merchant_name", NameOf(merchantType)), ("items_required", Items(requiredItems)));

    /// <summary>
    /// points_gained is the change and points_total the sum, both taken from the caller without a
    /// check that they fit together.
    /// </summary>
    public void SendFriendshipPointsGain(
        Key npcType, ZoneFriendshipPointChangedEvent.FriendshipGainAction action, int gainedAmount, int total, int friendshipLevel,
        bool isLevelup, DateTime time) => Backend(
        "friendship-points-gain", Friendship, time,
        ("npc_name", NameOf(npcType)), ("action", $"{action}"), ("points_gained", gainedAmount), ("points_total", total),
        ("level", friendshipLevel), ("is_level_up", isLevelup));

    public void SendNpcHomeAssigned(Key npcType, Key npcHomeType, EntityId npcHomeId, DateTime time) => Backend(
        "friendship-assign-home", Friendship, time,
        ("npc_name", NameOf(npcType)), ("building_name", NameOf(npcHomeType)), ("building_id", $"{npcHomeId}"));

    public void SendFriendshipBuddyUp(Key npcType, DateTime time) =>
        Backend("friendship-buddy-up", Friendship, time, ("npc_name", NameOf(npcType)));

    /// <summary>
    /// The replaced character is reported only if it has a name and a level above 0; otherwise both
    /// of its pairs are left out. A name with level 0 gives six pairs, the same name with level 3
    /// gives eight. replaced_boost_amount is sent in either case.
    /// </summary>
    public void SendNpcGachaNpcAssignEvent(DateTime time, NpcGachaAssignmentTrackingData data)
    {
        (string, object?)[] replaced = data is { ReplacedNpcName: not null, ReplacedNpcLevel: > 0 }
            ? [("replaced_npc_id", data.ReplacedNpcName), ("replaced_npc_level", data.ReplacedNpcLevel)]
            : [];
        Backend(
            "npcgacha-npc-assign", NpcGacha, time,
            [
                ("boost_target", NameOf(data.TargetType)), ("boost_type", GameEnum.GetName(data.BoostArchetype)),
                ("assigned_boost_amount", data.BoostAmount), ("replaced_boost_amount", data.ReplacedBoostAmount),
                ("assigned_npc_id", data.NpcName), ("assigned_npc_level", data.NpcLevel), .. replaced,
            ]);
    }

    public void SendNpcGachaNpcLevelUpEvent(
        DateTime time, string npcName, string rarity, int rarityRank, int newLevel, int snapshotsSpent, int remainingSnapshots,
        int snapshotsNeededForNextLevel) => Backend(
        "npcgacha-npc-upgrade", NpcGacha, time,
        ("npc_id", npcName), ("npc_rarity", rarity), ("npc_rarity_rank", rarityRank), ("new_npc_level", newLevel),
        ("snapshots_spent", snapshotsSpent), ("remaining_snapshots", remainingSnapshots),
        ("snapshots_needed_next_level", snapshotsNeededForNextLevel));

    /// <summary>
    /// The rewards are handed on without being enumerated here, so a lazy sequence would run later,
    /// when the payload is read. Callers should pass a finished collection.
    /// </summary>
    public void SendNpcGachaPackOpenedEvent(DateTime time, string packId, IEnumerable<NpcGachaTrackingPackReward> rewards) =>
        Backend("npcgacha-pack-open", NpcGacha, time, ("pack_id", packId), ("received_rewards", rewards));

    public void SendSaveFriendReferralEvent(int referredByPlayerId, DateTime time) =>
        Backend("friend-referral-registration", FriendReferral, time, ("referrer_id", referredByPlayerId));

    /// <summary>
    /// The invariant culture keeps the text independent of the device's language settings, which
    /// can otherwise change the minus sign.
    /// </summary>
    private static string Decimal(int number) => number.ToString(System.Globalization.CultureInfo.InvariantCulture);

    private static string ArchetypeOf(Key key) => GameEnum.GetName(ZoneKeyLookUp.GetArchetype(key));

    /// <summary>
    /// An empty array is turned into null, so Optional gets the same input whether the list is
    /// empty or missing.
    /// </summary>
    private static (string, object?)[] Boosts(string[]? types) => Optional("applied_boost_types", types is [] ? null : types);

    /// <summary>
    /// Finds the category in three steps: the first matching entry of CategoryGroups, then Gifts,
    /// then the archetype's own name for four archetypes. Anything else becomes "unknown", so a new
    /// kind of resource does not throw but shows up under that text.
    /// </summary>
    private static string ResourceCategoryOf(Key key)
    {
        var archetype = ZoneKeyLookUp.GetArchetype(key);
        // Where is lazy and the body returns at once, so the loop stops at the first matching
        // group and later groups are not tested.
        foreach (var group in CategoryGroups.Where(group => ZoneKeyLookUp.IsInGroup(key, group)))
            return GameEnum.GetName(group);
        // Consumables are kept out of the gift check, so a consumable that is also in Gifts is
        // reported as Consumable by the last step.
        if (archetype != ZoneArchetype.Consumable && ZoneKeyLookUp.IsInGroup(key, Group.Gifts))
            return GameEnum.GetName(Group.Gifts);
        return archetype is ZoneArchetype.Consumable or ZoneArchetype.CharacterCustomization or ZoneArchetype.NpcGachaShard
            or ZoneArchetype.NpcGachaPack ? GameEnum.GetName(archetype) : "unknown";
    }

    private void SendResource(string kind, Key name, int amount, int newAmount, string action, DateTime time) => Backend(
        kind, Consumable, time,
        ("resource_name", NameOf(name)), ("resource_type", ResourceCategoryOf(name)), ("action", action), ("amount", amount),
        ("stock", newAmount));

    private (string, object?) AnimalName(EntityId animal) => ("animal_name", _zoneSimulation.Animal.Data.Get(animal).Name);

    /// <summary>
    /// The pattern rejects both a null and an empty name; in either case the formatted id is sent,
    /// so the text is not blank for a quest without a name.
    /// </summary>
    private string QuestText(EntityId quest) => _zoneSimulation.QuestSystemsInfo.GetName(quest) is { Length: > 0 } name ? name : $"{quest}";

    /// <summary>
    /// A null list stays null, while an empty one becomes an empty array. ToArray runs the
    /// conversion now, because it works with the simulation, whose state may have moved on by the
    /// time the payload is read.
    /// </summary>
    private Dictionary<string, object?>[]? Items(IEnumerable<ZoneIntData>? items) =>
        items?.Select(item => TrackingUtils.ZoneIntDataToTrackingFormatWithStorage(item, _zoneSimulation)).ToArray();

    /// <summary>
    /// Callers can list pairs directly or pass one collection expression. The span is only valid
    /// during the call, so Record has to copy the pairs into the payload.
    /// </summary>
    private void Backend(string name, TrackingEventType type, DateTime time, params ReadOnlySpan<(string, object?)> payload) =>
        PublishBackendTracking(Record(name, type, payload), time);
}
