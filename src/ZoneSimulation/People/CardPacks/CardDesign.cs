namespace Modules.ZoneSimulation.Logic;

public static class CardDesign
{
    public static ZoneNpcGachaConfig GetCard(this IZoneGameDesign design, Key npc) =>
        design.NpcGachaConfig.TryGet(npc) ?? throw new ZoneSimulationException($"No ZoneNpcGachaConfig for {GameEnum.GetName(npc)}");

    /// <summary>The strength in percent by which two characters with the same kind of boost are compared.</summary>
    public static int GetStrength(this IZoneBoostConfig? boost) => boost switch
    {
        ZoneProcessSpeedBoostConfig speed => speed.Percent,
        ZoneProductionAmountBoostConfig amount => amount.ChancePercentage,
        ZoneProductionAdditionalResourceBoostsConfig resources => resources.ChancePercentage,
        _ => 0,
    };
}
