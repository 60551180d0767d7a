/*
 * Builds the short effect text of a boost from its type or from given numbers. The type is first
 * resolved to a percentage and a fixed amount from the design, and both paths then share one
 * formatter. An archetype outside the two switches is refused, so a new kind of boost needs a case
 * in each of them.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Short texts with which screens describe a boost.</summary>
public sealed partial class ZoneBoostLogic
{
    public string GetBoostEffectText(Key boostType)
    {
        var archetype = ZoneKeyLookUp.GetArchetype(boostType);
        // Where a boost has a chance, the chance is shown as its percentage. Only production
        // amounts can have a second number.
        var (percent, additional) = archetype switch
        {
            ZoneArchetype.BuddyDropBoost => (GetBuddyDropBoost(boostType), 0),
            ZoneArchetype.ProductionAdditionalResourceBoosts =>
                (Design.ProductionAdditionalResourceBoosts.Get(boostType).ChancePercentage, 0),
            ZoneArchetype.ProductionAmountBoost => GetShownAmounts(Design.ProductionAmountBoosts.Get(boostType)),
            ZoneArchetype.ProcessSpeedBoost => (Design.ProcessSpeedBoosts.Get(boostType).Percent, 0),
            ZoneArchetype.OrderRewardBoost => (Design.OrderRewardBoosts.Get(boostType).Percent, 0),
            _ => throw Unhandled(archetype),
        };
        return GetBoostEffectText(percent, additional, archetype);
    }

    /// <summary>
    /// For production amounts, parts below 1 are left out: 50 and 2 give "+50% +2", and 0 and 2
    /// give "+2".
    /// </summary>
    public string GetBoostEffectText(int percent, int additional, ZoneArchetype boostArchetype) => boostArchetype switch
    {
        ZoneArchetype.BuddyDropBoost or ZoneArchetype.ProductionAdditionalResourceBoosts or ZoneArchetype.OrderRewardBoost =>
            $"+{percent}% ",
        ZoneArchetype.ProductionAmountBoost => (percent >= 1 ? $"+{percent}% " : "") + (additional >= 1 ? $"+{additional}" : ""),
        ZoneArchetype.ProcessSpeedBoost => $"-{GetPercentOfTimeSaved(percent)}% ",
        _ => throw Unhandled(boostArchetype),
    };

    /// <summary>The companion's total boost at the level that grants this one, because the boosts of earlier levels are added.</summary>
    public int GetBuddyDropBoost(Key boostType)
    {
        // The order of the levels matters, because the sum ends at the requested boost. With 5, 10
        // and 15 percent on three levels, the second boost shows 15.
        var levels = Design.NpcGachaConfig.Get(Design.BuddyDropBoosts.Get(boostType).BuddyType).LevelDefinitions ?? [];
        var percent = 0;
        foreach (var reward in levels.SelectMany(level => Locator.LevelLogic.GetMilestoneRewardsForLevel(level.LevelUpRewards ?? [])))
        {
            if (ZoneKeyLookUp.HasArchetypeType(reward.ZoneType, ZoneArchetype.BuddyDropBoost))
                percent += Design.BuddyDropBoosts.Get(reward.ZoneType).Percent;

            // Checked after adding, so the requested boost is included. If no level grants it, the
            // sum covers all levels.
            if (reward.ZoneType == boostType)
                break;
        }

        return percent;
    }

    /// <summary>
    /// A chance of 1 or more replaces both the percentage and the fixed amount.
    /// </summary>
    private static (int Percent, int Additional) GetShownAmounts(ZoneProductionAmountBoostConfig config) =>
        config.ChancePercentage < 1 ? (config.Percent, config.Additional) : (config.ChancePercentage, 0);

    /// <summary>
    /// Extra speed shortens the time by less than its own percentage: 100 extra saves 1 - 100 / 200
    /// = 50 percent, and 50 extra saves about 33.
    /// </summary>
    private static int GetPercentOfTimeSaved(int extraSpeed) => (int)Math.Round((1f - 100f / (extraSpeed + 100)) * 100f);

    private static ZoneSimulationException Unhandled(ZoneArchetype archetype) => Refusal($"Unhandled boost archetype {archetype}");
}
