/*
 * Reports customization, level, referral, friendship, home and NPC gacha messages to the emitter.
 * The listeners run when the executed action arrives and combine the message with levels, XP,
 * boosts and rarities read from _zone at that time. The gacha records need the most work:
 * GetAssignmentTrackingData compares a new NPC with the one it replaces through GetBoostAmount,
 * and GetPackReward turns each reward of a pack into a named entry.
 */
namespace Pallmere.Game.Diagnostics;

// This part collects facts about the player's character, friends and their cards.
public sealed partial class TrackingDataCollector
{
    private void SetupCharacterListeners()
    {
        On<ZoneCharacterChangedCustomizationEvent>(
            (e, time) => _emitter.SendCharacterDetailChanged(e.OldCustomization, e.NewCustomization, time));
        On<ZoneCharacterLevelUpInfoEvent>((e, time) => _emitter.SendCharacterLevelUp(e.Level, time));
        On<ZoneFriendReferralInfoChangedEvent>((e, time) => _emitter.SendSaveFriendReferralEvent(e.ReferredByPlayerId, time));
    }

    private void SetupFriendshipListeners()
    {
        // Delta comes from the message, but XP and level are the totals when the action arrives.
        On<ZoneFriendshipPointChangedEvent>((e, time) => _emitter.SendFriendshipPointsGain(
            e.NpcType, e.Action, e.Delta, _zone.LevelLogic.GetXp(e.NpcType), _zone.LevelLogic.GetLevel(e.NpcType), e.IsLevelUp, time));
        On<ZoneAdventureNpcSelectedEvent>((e, time) => _emitter.SendFriendshipBuddyUp(e.NpcType, time));
        On<ZoneNpcHomeAssignedEvent>(
            (e, time) => _emitter.SendNpcHomeAssigned(
                _zone.NpcHomeLogic.GetAssignedNpc(e.NpcHomeId), TypeOf(e.NpcHomeId), e.NpcHomeId, time));
        // Leaving a home uses the same record as moving in, with Key.None as the NPC.
        On<ZoneNpcHomeUnassignedEvent>((e, time) => _emitter.SendNpcHomeAssigned(Key.None, TypeOf(e.NpcHomeId), e.NpcHomeId, time));
    }

    private void SetupNpcGachaListeners()
    {
        On<ZoneNpcGachaAssignedToBuildingEvent>((e, time) => _emitter.SendNpcGachaNpcAssignEvent(
            time, GetAssignmentTrackingData(e.NpcType, e.PreviousNpcState?.Key, e.BoostArchetype, e.TargetType)));
        On<ZoneNpcGachaLevelUpEvent>((e, time) => _emitter.SendNpcGachaNpcLevelUpEvent(
            time, GameEnum.GetName(e.NpcKey), GameEnum.GetName(e.Rarity), _zone.NpcGachaLogic.GetNormalizedGachaRarity(e.Rarity), e.Level,
            e.SnapshotsSpent, e.RemainingSnapshots, e.SnapshotsNeededForNextLevel));
        // Only the keys of Rewards are reported, not the values stored with them.
        On<ZoneNpcGachaPackOpenedEvent>((e, time) =>
            _emitter.SendNpcGachaPackOpenedEvent(time, GameEnum.GetName(e.PackType), e.Rewards.Keys.Select(GetPackReward).ToList()));
    }

    private NpcGachaAssignmentTrackingData GetAssignmentTrackingData(Key npc, Key? previousNpc, ZoneArchetype boost, Key target)
    {
        // Starts as an assignment that replaces nobody; the values of the replaced NPC stay 0,
        // null and 0 unless there was a previous one.
        var data = new NpcGachaAssignmentTrackingData(
            target, boost, GetBoostAmount(npc, boost, target), 0, GameEnum.GetName(npc), _zone.NpcGachaNpcLogic.GetNpcLevel(npc), null, 0);
        return previousNpc is not { } replaced ? data : data with
        {
            ReplacedBoostAmount = GetBoostAmount(replaced, boost, target),
            ReplacedNpcName = GameEnum.GetName(replaced),
            ReplacedNpcLevel = _zone.NpcGachaNpcLogic.GetNpcLevel(replaced),
        };
    }

    /// <summary>
    /// Returns the value of the highest boost the NPC has unlocked at its level for this target, or
    /// 0 if there is none. Any archetype other than these three throws, so a new one needs its own
    /// case.
    /// </summary>
    private int GetBoostAmount(Key npc, ZoneArchetype boost, Key target)
    {
        var boosts = _zone.NpcGachaBoostLogic;
        var design = _zone.GameDesign;
        return boost switch
        {
            ZoneArchetype.ProductionAdditionalResourceBoosts =>
                boosts.TryGetHighestUnlockedBoostConfigForNpcLevel(npc, target, out var extra, design.ProductionAdditionalResourceBoosts)
                    ? extra.ChancePercentage : 0,
            ZoneArchetype.ProductionAmountBoost =>
                boosts.TryGetHighestUnlockedBoostConfigForNpcLevel(npc, target, out var amount, design.ProductionAmountBoosts)
                    ? amount.ChancePercentage : 0,
            ZoneArchetype.ProcessSpeedBoost =>
                boosts.TryGetHighestUnlockedBoostConfigForNpcLevel(npc, target, out var speed, design.ProcessSpeedBoosts)
                    ? speed.Percent
                    : 0,
            _ => throw new ZoneSimulationException($"Invalid boost archetype: {boost}"),
        };
    }

    private NpcGachaTrackingPackReward GetPackReward(Key reward)
    {
        // Rewards that are not shards have only a name; a shard is reported as the NPC it belongs
        // to, with the rarity and whether that NPC is at its maximum level.
        if (!ZoneKeyLookUp.HasArchetypeType(reward, ZoneArchetype.NpcGachaShard))
            return new(GameEnum.GetName(reward));
        var npc = _zone.NpcGachaLogic.GetNpcForShardType(reward);
        var rarity = _zone.NpcGachaLogic.GetNpcRarity(npc);
        return new(
            GameEnum.GetName(npc), GameEnum.GetName(rarity), _zone.NpcGachaLogic.GetNormalizedGachaRarity(rarity),
            _zone.NpcGachaNpcLogic.IsNpcMaxLevel(npc));
    }
}
