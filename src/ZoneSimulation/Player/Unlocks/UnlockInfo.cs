/*
 * Describes one good in a list of unlocks, with its state and sort data.
 */
namespace Modules.ZoneSimulation.Info;

[JsonRecord]
public struct ZoneRecipeUnlockInfo
{
    public Key Recipe;
    /// <summary>
    /// Stock, missing amount or a given value, depending on the ConvertToRecipeUnlockList overload.
    /// </summary>
    public int Amount;
    public int UnlockLevel;
    public UnlockState UnlockState;
    public int Priority;
}

public enum UnlockState
{
    Unlocked = 0,
    UnlockedNext = 1,
    Locked = 2,
}
