/*
 * Finds the type of a stage's exit and handles its toll. The check and the payment both read
 * GetStageExitCosts and both exclude hard currency, so they agree on what is owed.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>The object through which the player leaves a stage, and its toll.</summary>
public sealed class ZoneStageExitLogic(IZoneLocator locator) : ZoneLogic(locator), IZoneStageExitLogic
{
    /// <summary>
    /// Tries the exit types in order and returns the first match, or the default key without one.
    /// </summary>
    public Key GetStageExitForStage(EntityId stageId) =>
        ZoneKeyLookUp.GetZoneTypes(ZoneArchetype.StageExitType)
            .FirstOrDefault(type => Locator.ZoneTypeLogic.Any(type, exists: false, id => Locator.LocationLogic.GetStageId(id) == stageId));

    public ZoneIntData GetStageExitCosts(Key stageExitType) => Design.StageExits.Get(stageExitType).StageExitCosts;

    public bool IsStageExitPossible(Key stageExitType) =>
        Locator.ItemLogic.CanDeduct(GetStageExitCosts(stageExitType), useHardCurrency: false).HasEnough;

    public void PayStageExit(Key stageExitType) => Locator.ItemLogic.Deduct(GetStageExitCosts(stageExitType), useHardCurrency: false);
}
