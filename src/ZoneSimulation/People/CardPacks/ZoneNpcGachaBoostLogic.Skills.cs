/*
 * Works out which boosts a character has for a building from the rewards of its levels. FindConfig
 * turns a reward into a boost config, and FindHighest goes through the given levels from the top
 * until a config targets the building. The lookups differ mainly in the levels they pass: those
 * already reached for unlocked boosts, those further up for locked ones. The code only reads
 * design data and state, so a new level shows in the next call.
 */
using System.Diagnostics.CodeAnalysis;
using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// A character's skills, which are the boosts among the rewards of its levels. Of similar boosts, that of the highest level counts.
/// </summary>
public sealed partial class ZoneNpcGachaBoostLogic
{
    /// <summary>Returns the building whose boosts count. A branch shares those of its main building.</summary>
    public Key GetMainBuildingKey(Key buildingKey) =>
        Locator.BuildingLogic.GetMainBuildingType(buildingKey, includePremiumVariants: true) is not Key.None and var main
            ? main
            : buildingKey;

    /// <summary>
    /// Only additional resources for animals are excluded. Other pairs pass, even if the second
    /// value is not a boost.
    /// </summary>
    public bool IsBoostSupported(ZoneArchetype targetArchetype, ZoneArchetype boostArchetype) =>
        (targetArchetype, boostArchetype) is not (ZoneArchetype.Animals, Resources);

    /// <summary>
    /// Asks the design data alone. The answer can be true although no character has unlocked such a
    /// boost.
    /// </summary>
    public bool IsAnyBoostAvailableForBuilding(Key buildingKey)
    {
        var building = GetMainBuildingKey(buildingKey);
        return Design.ProcessSpeedBoosts.Any(boost => boost.Target == building)
            || Design.ProductionAmountBoosts.Any(boost => boost.Target == building)
            || Design.ProductionAdditionalResourceBoosts.Any(boost => boost.Target == building);
    }

    /// <summary>
    /// Order reward boosts are not looked up in a table, because their target is the same for each
    /// of them.
    /// </summary>
    public Key GetBoostTargetType(Key boostType) => ZoneKeyLookUp.GetArchetype(boostType) switch
    {
        Speed => Design.ProcessSpeedBoosts.Get(boostType).Target,
        Amount => Design.ProductionAmountBoosts.Get(boostType).Target,
        Resources => Design.ProductionAdditionalResourceBoosts.Get(boostType).Target,
        ZoneArchetype.OrderRewardBoost => Key.Orderboard,
        _ => Key.None,
    };

    public bool TryGetBoostConfigForReward(Key reward, [NotNullWhen(true)] out IZoneBoostConfig? boostConfig)
    {
        boostConfig = FindConfig(reward, Speed) ?? FindConfig(reward, Amount) ?? FindConfig(reward, Resources);
        return boostConfig != null;
    }

    public int GetHighestUnlockedBoostPercentage(Key npcKey, Key buildingKey, ZoneArchetype boostType) =>
        FindUnlockedBoost(npcKey, buildingKey, boostType).GetStrength();

    public bool TryGetHighestUnlockedBoostConfigForNpcLevel<T>(
        Key npcKey, Key buildingKey, out T boostConfig, IZoneListReadAccess<T, Key> table)
        where T : struct, IZoneBoostConfig =>
        TryGetHighestUnlockedBoostConfigForNpcLevel(npcKey, buildingKey, LevelOf(npcKey), out boostConfig, table);

    /// <summary>
    /// The level is a parameter so that callers can ask about one the character doesn't have. A
    /// level beyond the last definition uses all of them, and 0 finds nothing.
    /// </summary>
    public bool TryGetHighestUnlockedBoostConfigForNpcLevel<T>(
        Key npcKey, Key buildingKey, int npcLevel, out T boostConfig, IZoneListReadAccess<T, Key> table)
        where T : struct, IZoneBoostConfig
    {
        // The search returns the struct boxed as an interface. The type test unboxes it, and
        // without a match the caller gets the default value.
        var found = FindHighest(LevelsOf(npcKey).Take(npcLevel), GetMainBuildingKey(buildingKey), reward => FindConfig(reward, table));
        boostConfig = found is T boost ? boost : default;
        return found != null;
    }

    /// <summary>Collects boosts from the given level downwards. Returns true as soon as a level completes all three kinds.</summary>
    public bool TryGetAllBoostConfigTypesForNpcLevel(Key npcKey, int level, out List<IZoneBoostConfig> boostConfigs)
    {
        boostConfigs = [];
        foreach (var step in LevelsOf(npcKey).Take(level).Reverse())
        {
            foreach (var reward in step.LevelUpRewards ?? [])
            {
                // Higher levels come first, so a boost already in the list beats a later one of
                // the same kind and target. The same kind for another building is still added.
                if (TryGetBoostConfigForReward(reward.ZoneType, out var boost)
                    && !boostConfigs.Exists(higher => higher.GetType() == boost.GetType() && higher.Target == boost.Target))
                {
                    boostConfigs.Add(boost);
                }
            }

            // Counts kinds, not entries: two speed boosts for different buildings count once. The
            // test waits for the end of the level, so all rewards of that level are considered. If
            // it never succeeds, the list still holds what was found.
            if (boostConfigs.DistinctBy(boost => boost.GetType()).Count() == Kinds.Length)
                return true;
        }

        return false;
    }

    public Dictionary<Key, IZoneBoostConfig> GetUnlockedNpcsForBoostType(ZoneArchetype boostType, Key buildingKey) =>
        WithBoosts(_npcs.GetKeys(), npc => FindUnlockedBoost(npc, buildingKey, boostType));

    /// <summary>
    /// A character must be free of all three kinds of work, not just the one asked for. The time
    /// matters for amounts and resources only, as a speed assignment counts regardless of it.
    /// </summary>
    public Dictionary<Key, IZoneBoostConfig> GetUnlockedAndUnassignedNpcsForBoostType(
        ZoneArchetype boostType, Key buildingKey, DateTime startProductionTime) =>
        WithBoosts(
            _npcs
                .Where(npc => Array.TrueForAll(Kinds, kind => FindWorkplace(npc, kind, startProductionTime) == null))
                .Select(npc => npc.Key),
            npc => FindUnlockedBoost(npc, buildingKey, boostType));

    /// <summary>
    /// Returns boosts that characters will unlock later. This skips the next level of each character, and treats a branch as a building of
    /// its own.
    /// </summary>
    public Dictionary<Key, IZoneBoostConfig> GetLockedNpcsForBoostType(ZoneArchetype boostType, Key buildingKey) => WithBoosts(
        Locator.NpcGachaNpcLogic.GetAvailableNpcs(),
        npc => FindHighest(LevelsOf(npc).Skip(LevelOf(npc) + 1), buildingKey, reward => FindConfig(reward, boostType)));

    /// <summary>
    /// Characters without a matching boost are left out, so callers never find a null value. A
    /// character that comes twice overwrites its entry instead of causing an exception.
    /// </summary>
    private static Dictionary<Key, IZoneBoostConfig> WithBoosts(IEnumerable<Key> characters, Func<Key, IZoneBoostConfig?> findBoost)
    {
        var boosts = new Dictionary<Key, IZoneBoostConfig>();
        foreach (var npc in characters)
        {
            if (findBoost(npc) is { } boost)
                boosts[npc] = boost;
        }

        return boosts;
    }

    /// <summary>
    /// Levels count from 1, so a character at level 3 has the first three definitions, and one at
    /// level 0 has none.
    /// </summary>
    private IZoneBoostConfig? FindUnlockedBoost(Key npc, Key building, ZoneArchetype kind) =>
        FindHighest(LevelsOf(npc).Take(LevelOf(npc)), GetMainBuildingKey(building), reward => FindConfig(reward, kind));

    /// <summary>
    /// If levels 2 and 5 both have a boost for the building, that of level 5 is returned. Within
    /// one level the rewards keep their order, and the first match counts. Rewards that are not
    /// boosts give null and are passed over.
    /// </summary>
    private static IZoneBoostConfig? FindHighest(
        IEnumerable<ZoneLevelDefinition> levels, Key building, Func<Key, IZoneBoostConfig?> findConfig) =>
        levels.Reverse()
            .SelectMany(level => level.LevelUpRewards ?? [])
            .Select(reward => findConfig(reward.ZoneType))
            .FirstOrDefault(boost => boost?.Target == building);

    private IZoneBoostConfig? FindConfig(Key reward, ZoneArchetype kind) => kind switch
    {
        Speed => FindConfig(reward, Design.ProcessSpeedBoosts),
        Amount => FindConfig(reward, Design.ProductionAmountBoosts),
        Resources => FindConfig(reward, Design.ProductionAdditionalResourceBoosts),
        _ => null,
    };

    /// <summary>
    /// Null is a normal answer here, because level rewards can be other things than boosts, or
    /// boosts from another table.
    /// </summary>
    private static IZoneBoostConfig? FindConfig<T>(Key reward, IZoneListReadAccess<T, Key> table)
        where T : struct, IZoneBoostConfig =>
        ZoneKeyLookUp.IsInGroup(reward, Group.NpcGachaBoost) && table.TryGet(reward, out var boost) ? boost : null;

    private int LevelOf(Key npc) => Locator.NpcGachaNpcLogic.GetNpcLevel(npc);

    private IReadOnlyList<ZoneLevelDefinition> LevelsOf(Key npc) => Locator.NpcGachaNpcLogic.GetLevelDefinitionsForNpc(npc);
}
