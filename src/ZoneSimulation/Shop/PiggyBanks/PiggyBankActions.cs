/*
 * Starts and pays out the diamond, energy and rift energy piggy banks. Each bank has one action to
 * activate it and one to pay it out after a purchase, and they differ only in the logic they call
 * and the feature they name. The rules are shared in AbstractZonePiggyBankLogic. Filling a bank is
 * not an action here, but goes through IncreasePiggyBankInvestment.
 */
namespace Modules.ZoneSimulation.Actions.PiggyBank;

public struct ZoneActivateDiamondPiggyBankAction : IMultiplayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    /// <summary>
    /// The bank runs from this time, not from ExecutionTime, and ends DurationInSeconds later.
    /// </summary>
    public required DateTime ActivationTime { get; set; }
    public required long DurationInSeconds { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.DiamondPiggyBank;
    public readonly string FeatureSubType => "activate";

    /// <summary>
    /// Ignored while the bank is active at ActivationTime. Otherwise a new state replaces the old
    /// one, and an amount invested in an unsold bank is lost.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) =>
        locator.DiamondPiggyBankLogic.ActivatePiggyBank(ActivationTime, DurationInSeconds);
}

public struct ZoneActivateEnergyPiggyBankAction : IMultiplayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required DateTime ActivationTime { get; set; }
    public required long DurationInSeconds { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.PiggyBank;
    public readonly string FeatureSubType => "activate";

    /// <summary>
    /// Copies threshold, maximum and percentage from the config into the state, so they hold until
    /// the next activation.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) =>
        locator.EnergyPiggyBankLogic.ActivatePiggyBank(ActivationTime, DurationInSeconds);
}

public struct ZoneActivateRiftEnergyPiggyBankAction : IMultiplayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required DateTime ActivationTime { get; set; }
    public required long DurationInSeconds { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.RiftEnergyPiggyBank;
    public readonly string FeatureSubType => "activate";

    /// <summary>
    /// The new bank starts with nothing invested, even if the last one was full.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) =>
        locator.RiftEnergyPiggyBankLogic.ActivatePiggyBank(ActivationTime, DurationInSeconds);
}

public struct ZonePurchaseDiamondPiggyBankRewardAction : IMultiplayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.DiamondPiggyBank;
    public readonly string FeatureSubType => "purchase";

    /// <summary>
    /// Empties the bank after the payout. Another purchase before the next activation finds a
    /// reward of 0 and does nothing.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.DiamondPiggyBankLogic.PurchasePiggyBankReward();
}

public struct ZonePurchaseEnergyPiggyBankRewardAction : IMultiplayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.PiggyBank;
    public readonly string FeatureSubType => "purchase";

    /// <summary>
    /// Pays at least the share of the threshold. With a threshold of 100, 50 percent and 80
    /// invested, the player gets 50 and not 40.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.EnergyPiggyBankLogic.PurchasePiggyBankReward();
}

public struct ZonePurchaseRiftEnergyPiggyBankRewardAction : IMultiplayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.RiftEnergyPiggyBank;
    public readonly string FeatureSubType => "purchase";

    /// <summary>
    /// The share is rounded down, so 50 percent of 125 invested pays 62 if the threshold is not
    /// higher.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.RiftEnergyPiggyBankLogic.PurchasePiggyBankReward();
}
