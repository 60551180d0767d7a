/*
 * Wraps the use of dynamite and the investment of energy as actions that can be executed on a
 * zone. Each action carries its input, the execution time and the random states, and leaves the
 * work to DynamiteLogic or EnergyLogic.
 */
namespace Modules.ZoneSimulation.Actions;

/// <summary>
/// Takes one dynamite from the player's items and sets it off at the given cell.
/// </summary>
public struct ZoneDynamiteAction : ISinglePlayerAction
{
    public required Key DynamiteType;
    public required EntityId StageId;
    public required Cell Cell;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Dynamite;
    public readonly string FeatureSubType => "use";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.DynamiteLogic.UseDynamite(DynamiteType, StageId, Cell);
}

/// <summary>
/// Sets off dynamite that already stands in the world, paid in hard currency instead of with an
/// item.
/// </summary>
public struct ZoneDynamiteEntityAction : ISinglePlayerAction, IEntityReference
{
    public required EntityId Id { get; set; }

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.BuyItem;
    public readonly string FeatureSubType => "dynamite";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.DynamiteLogic.UseDynamite(Id);
}

public struct ZoneInvestEnergyAction : ISinglePlayerAction, IEntityReference
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required EntityId Id { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Collect;
    public readonly string FeatureSubType => "invest_energy";

    public readonly void ExecuteOn(IZoneLocator locator)
    {
        // Checked first, so an object in a procedural stage is refused before any energy is
        // invested.
        if (locator.RiftLogic.IsEntityInProceduralStage(Id))
            throw new ZoneSimulationException("ZoneInvestEnergyAction can only be executed on entities outside procedural stage");

        locator.EnergyLogic.InvestEnergy(Id, 1);
    }
}
