/*
 * Keeps the player's shards and packs in two lists keyed by type, and translates between
 * characters, shards and rarities through the design's cards. Additions go through Add and
 * deductions through Take, so both lists follow the same rules for missing and used-up entries.
 * What the player has already opened or seen lies in State, a record that is replaced as a whole
 * through the resolver. CountOpenablePacks supplies both the current number and the number that
 * MarkPacksAsSeen stores, which makes the two comparable.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>The player's card packs and shards, and the character that each shard belongs to. The other part opens packs.</summary>
public sealed partial class ZoneNpcGachaLogic(
    IZoneLocator locator,
    IZoneNpcGachaDataResolver player,
    IZoneListWriteAccess<ZoneIntData, Key> shards,
    IZoneListWriteAccess<ZoneIntData, Key> packs)
    : ZoneLogic(locator), IZoneNpcGachaLogic
{
    internal const string TooFewShards = "Could not remove shards because we don't have enough.";

    /// <summary>
    /// The position is the normalized rank, from 0 for common to 3 for legendary. Both conversions
    /// read this array, so a new order changes every rank.
    /// </summary>
    private static readonly Key[] Rarities = [Key.NpcGachaCommon, Key.NpcGachaRare, Key.NpcGachaEpic, Key.NpcGachaLegendary];

    private ZonePlayerNpcGachaState State
    {
        get => player.NpcGachaState;
        set => player.NpcGachaState = value;
    }

    public bool IsFeatureEnabled() => Locator.UnlockLogic.IsFeatureUnlocked(Key.NpcGachaFeature);

    /// <summary>
    /// A shard type that the player doesn't hold gives an entry with amount 0, and a key that is no
    /// shard is refused.
    /// </summary>
    public ZoneIntData GetNpcShards(Key shardKey) => GetHeld(shards, shardKey, ZoneArchetype.NpcGachaShard);

    public ZoneIntData GetNpcPacks(Key packKey) => GetHeld(packs, packKey, ZoneArchetype.NpcGachaPack);

    /// <summary>
    /// A key without a card gives None here instead of a refusal.
    /// </summary>
    public ZoneIntData GetNpcShardsByNpcType(Key npcKey) =>
        Design.NpcGachaConfig.TryGet(npcKey, out var npc) ? GetNpcShards(npc.ShardType) : ZoneIntData.None;

    public IReadOnlyList<ZoneIntData> GetAllNpcGachaPacksInStorage() => packs.GetList();

    public Key GetShardType(Key npcKey) => Design.GetCard(npcKey).ShardType;

    public Key GetNpcRarity(Key npcKey) => Design.GetCard(npcKey).RarityType;

    public Key GetNpcForShardType(Key shardKey) => GetCardOfShard(shardKey).NpcType;

    public Key GetShardRarity(Key shardType) => GetCardOfShard(shardType).RarityType;

    /// <summary>
    /// Epic gives 2. IndexOf gives -1 for a key outside the array, and the next two arms only
    /// choose the message: one for a rarity without a rank, one for a key that is no rarity.
    /// </summary>
    public int GetNormalizedGachaRarity(Key rarityKey) => Array.IndexOf(Rarities, rarityKey) switch
    {
        >= 0 and var rank => rank,
        _ when IsRarity(rarityKey) => throw Refusal($"Unknown rarity: {NameOf(rarityKey)}"),
        _ => throw Refusal($"Can't get rarity of key: {NameOf(rarityKey)}"),
    };

    /// <summary>
    /// A shard is first replaced by the rarity of its card. Any other key is taken as a rarity, so
    /// a wrong one is refused by the inner call.
    /// </summary>
    public int GetNormalizedShardOrGachaRarity(Key shardOrRarityKey) =>
        GetNormalizedGachaRarity(IsShard(shardOrRarityKey) ? GetShardRarity(shardOrRarityKey) : shardOrRarityKey);

    public Key ConvertNormalizedGachaRarity(int normalizedRarity) =>
        normalizedRarity >= 0 && normalizedRarity < Rarities.Length
            ? Rarities[normalizedRarity]
            : throw Refusal($"Unknown normalized rarity: {normalizedRarity}");

    /// <summary>
    /// Only calculates, so the caller has to deduct the shards and grant the film. With a
    /// conversion value of 10, 5 shards give 50 film.
    /// </summary>
    public ZoneIntData GetShardToFilmConversion(Key npcType, int amount) => new(
        Key.NpcGachaFilm, amount * Design.NpcGachaShardRarityConfig.Get(Design.NpcGachaConfig.Get(npcType).RarityType).FilmConversionValue);

    /// <summary>
    /// Leaves out shards that no quest unlocks. A shard with several unlocking quests is listed
    /// once per quest, so it can appear under more than one stage.
    /// </summary>
    public Dictionary<EntityId, List<Key>> GetShardUnlocksInStages() => Design.NpcGachaConfig
        .Select(card => card.ShardType)
        .Where(Locator.UnlockLogic.HasQuestUnlockFeature)
        .SelectMany(Locator.UnlockLogic.GetUnlockQuest, (shard, quest) => (Shard: shard, Stage: Locator.Quests.GetQuestStageId(quest)))
        .GroupBy(unlock => unlock.Stage, unlock => unlock.Shard)
        .ToDictionary(stage => stage.Key, stage => stage.ToList());

    /// <summary>
    /// Compares calendar dates, not a span of 24 hours: after an opening at 23:50, the next pack is
    /// available at midnight.
    /// </summary>
    public bool IsDailyFreePackAvailable(DateTime executionTime) => executionTime.Date > State.LastDailyFreePackOpening.Date;

    public DateTime GetNextDailyFreePack() => State.LastDailyFreePackOpening.Date.AddDays(1);

    /// <summary>Returns the packs that can be opened. As long as the player has the tutorial's pack, it is the only one.</summary>
    public List<ZoneIntData> FindAvailablePacks(DateTime executionTime)
    {
        if (packs.TryGet(Key.NpcGachaTutorialPack, out var tutorialPack))
            return [tutorialPack];

        // These two are offered with amount 1 without a look at the inventory, and
        // CountOpenablePacks doesn't count them.
        List<ZoneIntData> shelf = [new(Key.NpcGachaPackPremium, 1), new(Key.NpcGachaPackFilm, 1)];
        if (IsDailyFreePackAvailable(executionTime))
            shelf.Add(new(Key.NpcGachaPackDailyFree, 1));

        return [.. shelf, .. packs];
    }

    /// <summary>
    /// The count is set even if the result is false. With 2 packs seen, a count of 3 is new and a
    /// count of 2 isn't.
    /// </summary>
    public bool IsNewGachaPackAvailableForOpening(DateTime executionTime, out int availablePacks)
    {
        availablePacks = CountOpenablePacks(executionTime);
        return State.LastSeenUnopenedPackCount < availablePacks;
    }

    public void MarkPacksAsSeen() => State = State with { LastSeenUnopenedPackCount = CountOpenablePacks(Now) };

    public bool HasUnseenFeaturedGachaPackOffer(DateTime currentFeaturedGachaPackOfferStartTime) =>
        currentFeaturedGachaPackOfferStartTime > State.LastSeenFeaturedGachaPackOffer;

    /// <summary>
    /// Stores the current time rather than the offer's start, so only an offer that starts later
    /// counts as unseen.
    /// </summary>
    public void MarkCurrentFeaturedGachaPackOfferSeen() => State = State with { LastSeenFeaturedGachaPackOffer = Now };

    public void AddShards(Key key, int amount) => Add(shards, key, amount);

    public void AddPacks(Key zoneType, int amount) => Add(packs, zoneType, amount);

    public void DeductShards(Key key, int amount) => Take(shards, shards.Get(key), amount, TooFewShards);

    public void DeductPacks(Key zoneType, int amount)
    {
        var failure = $"Could not remove packs of type {NameOf(zoneType)}";
        // Looks the entry up with TryGet so that a missing one gets its own message, apart from
        // the one for too few packs.
        var held = packs.TryGet(zoneType) ?? throw Refusal($"{failure}, since the player has none");
        Take(packs, held, amount, $"{failure} because we don't have enough.");
    }

    /// <summary>
    /// The archetype is checked before the lookup. Otherwise a pack key passed as a shard would
    /// look like a shard with amount 0.
    /// </summary>
    private static ZoneIntData GetHeld(IZoneListReadAccess<ZoneIntData, Key> inventory, Key type, ZoneArchetype archetype) =>
        ZoneKeyLookUp.HasArchetypeType(type, archetype)
            ? inventory.TryGet(type) ?? new(type, 0)
            : throw Refusal($"Invalid key passed: {NameOf(type)}");

    /// <summary>
    /// A missing entry counts as 0, so the first gain creates it.
    /// </summary>
    private static void Add(IZoneListWriteAccess<ZoneIntData, Key> inventory, Key type, int amount) =>
        inventory.AddOrSet(type, new(type, (inventory.TryGet(type)?.Value ?? 0) + amount));

    /// <summary>
    /// The held entry must be the current one, because the new amount is calculated from it. Taking
    /// 3 of 5 leaves 2. Taking 5 of 5 removes the entry, so that used-up packs don't stay in the
    /// storage list.
    /// </summary>
    private static void Take(IZoneListWriteAccess<ZoneIntData, Key> inventory, ZoneIntData held, int amount, string tooFew)
    {
        if (held.Value < amount)
            throw Refusal(tooFew);

        if (held.Value == amount)
            inventory.Remove(held.ZoneType);
        else
            inventory.Set(held with { Value = held.Value - amount });
    }

    private static bool IsShard(Key type) => ZoneKeyLookUp.HasArchetypeType(type, ZoneArchetype.NpcGachaShard);

    private static bool IsRarity(Key type) => ZoneKeyLookUp.HasArchetypeType(type, ZoneArchetype.NpcGachaShardRarity);

    /// <summary>
    /// Adds up amounts, not entries: stacks of 2 and 3 plus an unopened daily pack give 6.
    /// </summary>
    private int CountOpenablePacks(DateTime time) => packs.Sum(pack => pack.Value) + (IsDailyFreePackAvailable(time) ? 1 : 0);

    /// <summary>
    /// The first card with the shard wins, and a shard without a card is refused.
    /// </summary>
    private ZoneNpcGachaConfig GetCardOfShard(Key shard)
    {
        var cards = Design.NpcGachaConfig.GetList();
        return cards.TryFindIndexReadOnly(card => card.ShardType == shard, out var index)
            ? cards[index]
            : throw Refusal($"Could not find npc for shard type: {NameOf(shard)}");
    }
}
