/*
 * These nodes drive buildings whose number of harvests is limited. BaseLimitedProductionStateChart
 * builds the part that they share: a choice that leads to the finished harvest or to a state that
 * the derived chart supplies. The derived charts add what happens between harvests and name the
 * goods for the bubble. HasProductionsLeftChoice branches on the remaining cycles, and the action
 * node asks for the harvest to be collected. All of them read the simulation anew when a condition
 * is checked, and keep no copy of its state.
 */
namespace Pallmere.Game.Farm;

using static GameWorldOverlayService;

/// <summary>Shows the finished harvest of a building that gives a limited number of them.</summary>
public abstract class BaseLimitedProductionStateChart : BaseOverlayStateChart
{
    public required BaseStateChart FinishedProductionsStateChart { get; init; }

    public required BaseStateChart NoFinishedProductionsStateChart { get; init; }

    /// <summary>
    /// The goods for the bubble, read when the overlay is shown or updated.
    /// </summary>
    protected abstract IEnumerable<Key> GetGoods();

    /// <returns>The choice that looks for a harvest.</returns>
    protected IStateChartVertexEditor AddHarvest(
        IStateChartStateEditor init, IStateChartVertexEditor otherwise, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        // The child runs while the bubble is shown, and its result becomes the result of the whole
        // node.
        var finished = StateWithGoods(init.StateChartEditor, "HasFinishedProductions", GetGoods)
            .NestWithResult(FinishedProductionsStateChart, success, fail);
        var choice = Choose(init, "HasFinishedProductionsChoice", HasAvailableProductions, finished, otherwise);
        // The state already shows a harvest, so new goods only refresh the bubble and the child
        // keeps running.
        finished.Event<LimitedProductionBuildingFinishedEvent>(IsThisBuilding).Effect(UpdateOverlay);
        // Asks again after a collection, since only the simulation knows whether another harvest
        // is ready.
        finished.EventDelayed<ZoneLootCollectedEvent>(IsLootOfThisBuilding).Target(choice);
        return choice;
    }

    protected bool IsThisBuilding(LimitedProductionBuildingFinishedEvent message) => message.EntityId == EntityId;

    /// <summary>
    /// A finished harvest counts only while cycles remain and the building has a process. The
    /// checks stop at the first that fails, so the last one runs only for a building with a
    /// process.
    /// </summary>
    private bool HasAvailableProductions() => this.HasRemainingCycles()
        && InfoService.Stage.Process.TryGetProcessId(EntityId, out _)
        && InfoService.Stage.LimitedProductionBuildings.HasFinishedProduction(EntityId, Now);
}

/// <summary>
/// Waits in a plain state between harvests. When one finishes, it goes back to the choice, which
/// then finds the harvest and shows it.
/// </summary>
public sealed class LimitedProductionBuildingStateChart : BaseLimitedProductionStateChart, IOverlayOffset
{
    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var none = editor.State("NoFinishedProductions").NestWithResult(NoFinishedProductionsStateChart, success, fail);
        // The state and the choice refer to each other, so the state is created first and gets its
        // way back afterwards.
        none.Event<LimitedProductionBuildingFinishedEvent>(IsThisBuilding).Target(AddHarvest(init, none, success, fail));
    }

    /// <summary>
    /// The goods are those of the levels reached so far. At level 2, the first two entries count,
    /// and if both give the same good, it's shown once. At level 0, there are none.
    /// </summary>
    protected override IEnumerable<Key> GetGoods() =>
        InfoService.GameDesign.MultiProductions.Get(WorldObject.ZoneType).LootPerLevel
        .Take(InfoService.Stage.UpgradeLevelData.GetCurrentUpgradeLevel(EntityId)).Select(static loot => loot.ZoneType).Distinct();
}

/// <summary>Also shows between two harvests how many upgrades the player can pay for.</summary>
public sealed class UpgradeableLimitedProductionBuildingStateChart : BaseLimitedProductionStateChart
{
    public required BaseStateChart CanUpgradeBuildingStateChart { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        // Created without transitions, because AddHarvest needs it as a target before the states
        // behind it exist.
        var canUpgrade = editor.Choice("CanUpgradeBuildingChoice");
        var choice = AddHarvest(init, canUpgrade, success, fail);
        var upgrade =
            StateWithOverlay(editor, "CanUpgradeBuilding", GameWorldOverlayType.UpgradeableLimitedProductionBuildingUpgrade, CountUpgrades)
            .NestWithResult(CanUpgradeBuildingStateChart, success, fail);
        var nothing = editor.State("NoFinishedProductionsAndNoUpgrades").NestWithResult(NoFinishedProductionsStateChart, success, fail);

        // The transition with the condition stands before the one without, which serves as the
        // fallback.
        canUpgrade.Transition().Condition(CanUpgradeBuilding).Target(upgrade);
        canUpgrade.Transition().Target(nothing);
        // The next level may cost more or be the last, so everything is decided again, beginning
        // with the harvest.
        upgrade.Event<ZoneUpgradeableBuildingUpgradedEvent>(message => message.EntityId == EntityId).Target(choice);
        // Both states can become outdated in the same ways: a harvest finishes, or the stock of
        // the upgrade resource changes. Going back to the first choice lets a harvest take
        // precedence over an upgrade.
        foreach (var state in new[] { upgrade, nothing })
        {
            state.Event<LimitedProductionBuildingFinishedEvent>(IsThisBuilding).Target(choice);
            state.Event<ZoneItemAddedOrRemovedEvent>(IsUpgradeResource).Target(choice);
        }
    }

    protected override IEnumerable<Key> GetGoods() =>
        InfoService.Stage.UpgradeableLimitedProductionBuildingInfo.GetProductionRewards(EntityId);

    /// <summary>
    /// An upgrade is offered only while harvests remain, the top level isn't reached and the player
    /// can pay.
    /// </summary>
    private bool CanUpgradeBuilding() => this.HasRemainingCycles()
        && !InfoService.Stage.UpgradeableLimitedProductionBuildingInfo.HasReachedMaxLevel(EntityId)
        && InfoService.Stage.UpgradeLevelData.CanAffordUpgrade(EntityId, -1);

    /// <summary>
    /// Ignores other items, which can't change whether the upgrade is affordable. The cost is
    /// looked up for each message, so it fits the present level.
    /// </summary>
    private bool IsUpgradeResource(ZoneItemAddedOrRemovedEvent message) =>
        message.ResourceType == InfoService.Stage.UpgradeLevelData.GetUpgradeCost(EntityId, 0).ZoneType;

    /// <summary>
    /// Counts at the moment when the overlay asks for its data.
    /// </summary>
    private IUiData CountUpgrades() => new UpgradeableBuildingOverlayItemView.UpgradeableBuildingOverlayItemViewData(
        InfoService.Stage.UpgradeLevelData.GetAmountOfPossibleUpgrades(EntityId, Now));
}

/// <summary>
/// Runs one child while the building has harvest cycles left, and the other once they are used up.
/// The cycles are checked only when the node starts.
/// </summary>
public sealed class HasProductionsLeftChoice : BaseChoiceStateChart
{
    public required BaseStateChart HasProductionsLeftStateChart { get; init; }

    public required BaseStateChart NoProductionsLeftStateChart { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail) => Choose(
        init, "HasProductionsLeftChoice", this.HasRemainingCycles,
        editor.State("HasProductionsLeftState").NestWithResult(HasProductionsLeftStateChart, success, fail),
        editor.State("NoProductionsLeftState").NestWithResult(NoProductionsLeftStateChart, success, fail));
}

/// <summary>
/// Publishes one action for the building and leaves the collecting to whoever handles it.
/// </summary>
public sealed class CollectLimitedProductionBuildingActionStateChart() : BaseActionStateChart("CollectLimitedProductionBuildingState")
{
    protected override void Act() => MessageHub.Publish(new ZoneCollectLimitedProductionBuildingAction { BuildingId = EntityId });
}

internal static class LimitedProductionExtensions
{
    /// <summary>
    /// True from one remaining cycle on, so a building with 0 is used up.
    /// </summary>
    public static bool HasRemainingCycles(this BaseStateChart node) =>
        node.InfoService.Stage.LimitedProductionBuildings.GetRemainingHarvestCycles(node.WorldObject.EntityId) > 0;
}
