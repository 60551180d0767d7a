namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZonePiggyBankState
{
    public DateTime StartTime;
    public DateTime EndTime;
    public int EnergyInvestedIntoPiggyBank;
    public int EnergyActivationThreshold;
    public int EnergyMaximum;
    public int EnergyPercentageOnPayout;
}
