namespace Pallmere.Game.People;

/// <summary>What the characters of a building add to it, in percent.</summary>
public sealed class NpcGachaProductionBoostBubbleView : Component
{
    private static readonly ZoneArchetype[] BoostTypes =
        [ZoneArchetype.ProcessSpeedBoost, ZoneArchetype.ProductionAmountBoost, ZoneArchetype.ProductionAdditionalResourceBoosts];

    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public Label PercentText = null!;

    public void SetData(ZoneTypeNames.Key buildingKey)
    {
        var boosts = InfoService.Player.NpcGachaBoost;
        var building = boosts.GetMainBuildingKey(buildingKey);
        var effects =
            from type in BoostTypes
            let npc = boosts.GetAssignedNpc(building, type, TimeService.GetDateTimeNow())
            where npc != null
            select InfoService.Stage.Boost.GetBoostEffectText(
                boosts.GetHighestUnlockedBoostPercentage(npc.Value.Key, building, type), 0, type);
        PercentText.Text = string.Join("  ", effects);
    }
}
