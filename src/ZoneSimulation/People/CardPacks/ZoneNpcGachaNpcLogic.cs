/*
 * Raises characters' levels in exchange for shards and makes characters rest after a rift.
 * LevelUpNpc first checks price and rewards, then creates the record if needed, pays, stores the
 * level, and grants the rewards. Shards left over at the highest level become film. A rest is a
 * process whose id is stored in the character's record, where the skip and the cooldown queries
 * find it.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Characters from card packs. Shards buy their levels, the first of which unlocks them. After a rift, they rest.</summary>
public sealed partial class ZoneNpcGachaNpcLogic(IZoneLocator locator, IZoneListWriteAccess<ZoneNpcGachaNpcState, Key> npcs)
    : ZoneLogic(locator), IZoneNpcGachaNpcLogic
{
    private readonly IZoneListWriteAccess<ZoneNpcGachaNpcState, Key> _npcs = npcs;

    public IZoneListWriteAccess<ZoneNpcGachaNpcState, Key> NpcStatesData => _npcs;

    private IZoneNpcGachaLogic Cards => Locator.NpcGachaLogic;

    /// <summary>
    /// The record must be in _npcs when this returns, because LevelUpNpc reads it right afterwards.
    /// </summary>
    public void CreateGachaNpcState(Key npcType) => Locator.EntityManager.CreateGachaNpc(npcType);

    /// <summary>
    /// The order matters: the checks come before the first change, so that a refusal by one of them
    /// leaves neither a new record nor a payment behind.
    /// </summary>
    public void LevelUpNpc(Key key)
    {
        var newLevel = GetNpcLevel(key) + 1;
        if (!TryGetShardAmountForNextLevel(key, newLevel - 1, out var price))
            throw Refusal($"Upgrade for \"{NameOf(key)}\" not possible. Level definitions missing or max level reached");

        var held = Cards.GetNpcShardsByNpcType(key);
        if (held.Value < price)
            throw Refusal(ZoneNpcGachaLogic.TooFewShards);

        Locator.ItemLogic.EnsurePayable([held with { Value = price }], useHardCurrency: false);
        Locator.ItemLogic.EnsureGrantable(Locator.LevelLogic.GetRewardsForNpcGachaLevel(key, newLevel));
        // Only the last level turns leftover shards into film, so only then must there be room for
        // it. With 50 held and a price of 30, the film for 20 shards is checked.
        if (IsMaxLevel(key, newLevel) && held.Value > price)
            Locator.ItemLogic.EnsureGrantable([Cards.GetShardToFilmConversion(key, held.Value - price)]);

        if (!_npcs.Contains(key))
            CreateGachaNpcState(key);

        Locator.ItemLogic.Deduct(held.ZoneType, price, useHardCurrency: false);
        _npcs.Set(_npcs.Get(key) with { Level = newLevel });
        // Reads the record again, because the assignment has to see the new level.
        Locator.NpcGachaBoostLogic.UpdateNpcSpeedProcessAssignment(_npcs.Get(key));
        // The result is ignored, since the price is only needed for the event. At the highest
        // level it is the last price again.
        TryGetShardAmountForNextLevel(key, newLevel, out var nextPrice);
        // Has to follow the payment, because it takes the shards that are still held as surplus.
        var rewards = GiveLevelUpRewardsWithDustConversion(key, newLevel);

        // The message contains the number of shards before the payment.
        Publish(new ZoneNpcGachaLevelUpEvent(key, newLevel, Cards.GetNpcRarity(key), price, held.Value, nextPrice, rewards));
        Locator.QuestSystems.GachaNpcLevelUp(key);
    }

    /// <summary>
    /// Makes the character rest. Levels beyond the design's list rest as long as its last one, and a locked character doesn't rest.
    /// </summary>
    public void StartNpcRiftCooldown(Key npcType)
    {
        var npc = _npcs.TryGet(npcType) ?? throw Refusal($"No NpcState for {NameOf(npcType)}");
        // The pattern also rejects a missing or empty list, so the index below is valid. With 5
        // entries, level 2 reads index 1 and level 7 reads index 4.
        if (npc.Level < 1 || Design.RiftGlobalConfig.NpcCooldownPerLevel is not [_, ..] seconds)
            return;

        var cooldown = Locator.EntityManager.CreateNpcRiftCooldownProcess(npc.EntityId);
        _npcs.Set(npc with { RiftCooldownProcessId = cooldown });
        Locator.ProcessLogic.Start(cooldown, Now, TimeSpan.FromSeconds(seconds[Math.Min(npc.Level, seconds.Count) - 1]));
    }

    /// <summary>
    /// Paying is the only way to skip, so a call without it is refused.
    /// </summary>
    public void SkipNpcRiftCooldown(Key npcType, bool payHardCurrency)
    {
        var cooldown = _npcs.Get(npcType).RiftCooldownProcessId;
        if (!payHardCurrency)
            throw Refusal($"Cannot skip the rift cooldown of {NameOf(npcType)} without Hard Currency");

        SkipForHardCurrency(cooldown, Key.QuestTime);
    }

    private IReadOnlyList<ZoneIntData> GiveLevelUpRewardsWithDustConversion(Key npcType, int newLevel)
    {
        var rewards = Locator.LevelLogic.GetRewardsForNpcGachaLevel(npcType, newLevel);
        GrantAll(rewards, ItemCollectContext.NpcLevelUp);
        // Below the highest level the remaining shards are kept for the next one.
        if (!IsMaxLevel(npcType, newLevel) || Cards.GetNpcShardsByNpcType(npcType) is not { Value: > 0 } surplus)
            return rewards;

        var film = Cards.GetShardToFilmConversion(npcType, surplus.Value);
        Locator.ItemLogic.Deduct(surplus, useHardCurrency: false);
        GrantAll([film], ItemCollectContext.NpcLevelUp);
        // The film is included so that the level-up event reports everything that was granted.
        return [.. rewards, film];
    }
}
