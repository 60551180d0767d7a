/*
 * Creates one logic object for each kind of goal, all with the same locator but each with its own
 * design table. The named properties give access to what is special to a kind, while `All` offers
 * the same objects through their common interface. `All` is built on first access, since a
 * property initializer can't refer to other instance properties, and is then kept. A new kind
 * needs a property and an entry in `All`, whose position decides when its goals are handled.
 */
namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>The nine kinds of goal of one quest system.</summary>
public sealed class QuestConditionKinds(IZoneLocator locator, IZoneBaseQuestDesignAccess design)
{
    public ZoneActionPerformedConditionLogic ActionPerformed { get; } = new(locator, design.ActionPerformedDesign);
    public ZoneResourceCollectedConditionLogic ResourceCollected { get; } = new(locator, design.ResourceCollectedDesign);
    public ZonePlayerHasConditionLogic PlayerHas { get; } = new(locator, design.PlayerHasConditionDesign);
    public ZoneHasEncounteredAnimalConditionLogic HasEncounteredAnimal { get; } =
        new(locator, design.PlayerHasEncounteredAnimalConditionDesign);
    public ZoneHasSolvedWorldPuzzleConditionLogic HasSolvedWorldPuzzle { get; } = new(locator, design.PlayerHasSolvedWorldPuzzleDesign);
    public ZoneHasBuildingConditionLogic HasBuilding { get; } = new(locator, design.PlayerHasBuildingConditionDesign);
    public ZoneHasUnveiledConditionLogic HasUnveiled { get; } = new(locator, design.PlayerHasUnveiledConditionDesign);
    public ZoneHasRemovedConditionLogic HasRemoved { get; } = new(locator, design.PlayerHasRemovedConditionDesign);
    public ZonePayFromInventoryConditionLogic PayFromInventory { get; } = new(locator, design.PayFromInventoryConditionDesign);

    /// <summary>All kinds. A quest's goals are created, saved and counted for the first time in this order.</summary>
    public IReadOnlyList<IQuestConditionTypeLogic> All => field ??=
    [
        ActionPerformed, ResourceCollected, PlayerHas, HasEncounteredAnimal, HasSolvedWorldPuzzle, HasBuilding, HasUnveiled, HasRemoved,
        PayFromInventory,
    ];
}
