/*
 * Two player actions drive the chest encounters by forwarding their data to ChestEncounterLogic.
 * The first spawns a chest and the second opens one. The rules are checked by that logic when
 * ExecuteOn runs, not by the actions.
 */
namespace Modules.ZoneSimulation.Actions.ChestEncounter;

/// <summary>
/// Carries no place or rarity, because the logic picks both. ExecutionTime is passed on and becomes
/// the start of the next cooldown.
/// </summary>
public struct ZoneChestEncounterSpawnChestAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.ChestEncounter;
    public readonly string FeatureSubType => "spawn";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.ChestEncounterLogic.SpawnChest(ExecutionTime);
}

public struct ZoneChestEncounterOpenChestAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required int SpawnPointIndex;
    public required bool OpenWithKey;

    public readonly MainFeature FeatureMainType => MainFeature.ChestEncounter;
    public readonly string FeatureSubType => "open";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.ChestEncounterLogic.OpenChest(SpawnPointIndex, OpenWithKey);
}
