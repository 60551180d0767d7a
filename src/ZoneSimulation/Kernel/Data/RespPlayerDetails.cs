namespace Modules.ZoneSimulation.Data;

/// <summary>A summary of one account, for players who have to choose between two.</summary>
[JsonRecord]
public struct RespPlayerDetails
{
    public string CharacterName;
    public int CharacterLevel;
    public int SoftCurrencyAmount;
    public int HardCurrencyAmount;
}
