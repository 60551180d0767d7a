namespace Modules.ZoneSimulation.Data;

/// <summary>A summary of one account, for the choice between two.</summary>
[JsonRecord]
public struct RespPlayerDetails
{
    public string CharacterName;
    public int CharacterLevel;
    public int SoftCurrencyAmount;
    public int HardCurrencyAmount;
}
