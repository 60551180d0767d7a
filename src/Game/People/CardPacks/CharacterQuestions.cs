namespace Pallmere.Game.People;

/// <summary>Contains queries about characters that several screens need.</summary>
public static class CharacterQuestions
{
    public const string TitleFormat = "Friendship.Level{0}";

    public static readonly IReadOnlyList<ZoneArchetype> BoostTypes =
        [ZoneArchetype.ProcessSpeedBoost, ZoneArchetype.ProductionAmountBoost, ZoneArchetype.ProductionAdditionalResourceBoosts];

    public static bool IsBoost(Key reward) =>
        ZoneKeyLookUp.IsInGroup(reward, ZoneTypeNames.Group.NpcGachaBoost) || ZoneKeyLookUp.IsInGroup(reward, ZoneTypeNames.Group.Booster);

    public static bool IsBuddyDrop(Key reward) => ZoneKeyLookUp.HasArchetypeType(reward, ZoneArchetype.BuddyDropBoost);

    public static string TitleKey(int level) => string.Format(null, TitleFormat, level);

    /// <summary>Returns the key of a level's title. All levels above the last title use that title.</summary>
    public static string TitleKey(this IZonePlayerInfo player, int level) =>
        TitleKey(Math.Min(level, player.Friendship.GetMaxTitleLevel()));

    /// <summary>
    /// Returns how many shards the player has and how many the next level needs. The second value is null at the last level.
    /// </summary>
    public static (int Held, int? Needed) ShardsOf(this IZonePlayerInfo player, Key npc, int level) => (
        player.NpcGachaInfo.GetNpcShardsByNpcType(npc).Value,
        player.NpcGachaNpcInfo.TryGetShardAmountForNextLevel(npc, level, out var needed) ? needed : null);

    /// <summary>
    /// Returns whether the character can reach its next level. This includes the first level, which unlocks the character.
    /// </summary>
    public static bool CanUpgrade(this IZonePlayerInfo player, Key npc) =>
        player.ShardsOf(npc, player.NpcGachaNpcInfo.GetNpcLevel(npc)) is var (held, needed) && held >= needed;

    public static int RarityOf(this IZonePlayerInfo player, Key npc) =>
        player.NpcGachaInfo.GetNormalizedGachaRarity(player.NpcGachaInfo.GetNpcRarity(npc));

    /// <summary>
    /// Returns whether an idle character could work in the free slot, or would be strictly better than the character that works there.
    /// </summary>
    public static bool HasBetterHelper(this IZoneNpcGachaBoostInfo boosts, Key building, ZoneArchetype boostType, DateTime now)
    {
        var candidates = boosts.GetUnlockedAndUnassignedNpcsForBoostType(boostType, building, now);
        return boosts.GetAssignedNpc(building, boostType, now) is { } helper
            ? NpcGachaBuildingAssignmentView.IsBetterBoostModifierAvailable(
                boosts.GetHighestUnlockedBoostPercentage(helper.Key, building, boostType), candidates.Values)
            : candidates.Count > 0;
    }
}
