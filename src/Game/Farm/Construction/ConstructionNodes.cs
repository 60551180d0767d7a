/*
 * State chart nodes for building and upgrading world objects. The action nodes only ask the
 * simulation for a change. UpgradableStateChart wraps the object's own chart and reacts to the
 * resulting conversion or removal by taking the object out of the world.
 * UpgradeReadyChoiceStateChart switches between two children by whether the upgrade can be paid.
 * Both use HasUpgrade to ask whether the entity can be converted at all.
 */
namespace Pallmere.Game.Farm;

public sealed class OpenConstructionScreenStateChart : OpenScreenStateChart;

/// <summary>Asks the simulation to complete the building's step. The node succeeds even if the simulation refuses.</summary>
[Spare]
public sealed class CompleteBuildingStepActionStateChart() : BaseZoneActionStateChart("ConstructActionState", "constructed")
{
    protected override void PublishZoneAction() => Publish(new ZoneCompleteBuildingStepAction { Id = EntityId });
}

/// <summary>Removes the object when the simulation converts it to another type or removes its entity.</summary>
public class UpgradableStateChart : BaseChoiceStateChart
{
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public IWorldAssetService WorldAssetService = null!;

    public required BaseStateChart Upgradable { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        // The same child runs in either case, and its result is passed on. Only this state listens
        // for removal and conversion; without an upgrade the child runs in a state that ignores
        // both.
        var upgradable = editor.State("UpgradableState").NestWithResult(Upgradable, success, fail);
        var destruction = editor.State("TriggerDestruction");
        Choose(init, "CanBeUpgraded", this.HasUpgrade, upgradable,
            editor.State("NotUpgradableState").NestWithResult(Upgradable, success, fail));
        // This message is handled a moment later, because the object's own action may have caused it.
        upgradable.EventDelayed<WorldObjectRemovedEvent>(IsCorrectEntity).Target(destruction);
        upgradable.Event<ZoneEntityConvertedEvent>(message => message.EntityId == EntityId).Target(destruction);
        // The state has no transition out, so after the destruction this chart reports neither
        // success nor failure.
        destruction.Entry(TriggerDestruction);
    }

    private void TriggerDestruction()
    {
        // The object may already be gone from the world, and then there is nothing to unregister
        // or announce.
        if (!GameWorldReferenceService.TryGetWorldReference(EntityId, out _))
            return;
        WorldAssetService.UnregisterLoadedWorldObject(EntityId);
        MessageHub.Publish(new WorldObjectRemovedEvent(EntityId, WorldObject.ZoneType, Instant: false));
    }
}

[Spare]
public sealed class ProgressionBuildingStateChart : UpgradableStateChart;

/// <summary>Requests the upgrade and never ends, because an <see cref="UpgradableStateChart"/> around it removes the object.</summary>
[Spare]
public sealed class UpgradeActionStateChart : BaseStateChart
{
    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var interact = editor.State("InteractState");
        init.Transition().Target(interact);
        // The answer comes as a ZoneEntityConvertedEvent, which takes the surrounding chart to its
        // destruction state.
        interact.Entry(() => MessageHub.PublishDeferred(new ZoneConvertEntityAction { Id = EntityId }));
        interact.Transition().Target(editor.State("InteractedState"));
    }
}

/// <summary>Marks the building when the player has everything for its upgrade.</summary>
[Spare]
public sealed class UpgradeReadyChoiceStateChart : BaseChoiceStateChart
{
    [Install] public IUIHighlightService UIHighlightService = null!;

    public required BaseStateChart ReadyStateChart { get; init; }

    public required BaseStateChart NotReadyStateChart { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var ready = editor.State("UpgradeReady").NestWithResult(ReadyStateChart, success, fail);
        var notReady = editor.State("UpgradeNotReady").NestWithResult(NotReadyStateChart, success, fail);
        // The goods are checked once on entry. If they do not suffice, each later item event
        // checks again and can switch to the ready child.
        Choose(init, "UpgradeReadyChoice", IsUpgradeReady, ready, notReady);
        ready.Entry(() => UIHighlightService.ShowHighlightMarker(EntityId, true, true, showHiddenMarker: false, default, default));
        // Tied to leaving the state, so the marker goes away however the ready child ends.
        ready.Exit(RemoveMarker);
        notReady.EventDelayed<ZoneItemAddedOrRemovedEvent>().Condition(IsUpgradeReady).Target(ready);
    }

    /// <summary>
    /// HasUpgrade comes first, so the requirements are read only for an entity that has a type to
    /// convert to.
    /// </summary>
    private bool IsUpgradeReady() => this.HasUpgrade()
        && InfoService.Player.Items.CanDeduct(InfoService.Stage.ConvertZoneTypeInfo.GetConvertRequirements(EntityId), false).HasEnough;

    private void RemoveMarker()
    {
        // The state can also be left while the highlight service is inactive, and then it is not
        // called.
        if (UIHighlightService.IsActive)
            UIHighlightService.RemoveHighlightMarker(EntityId);
    }
}

internal static class UpgradeExtensions
{
    /// <summary>
    /// Key.None as the convert type means that the entity has no upgrade.
    /// </summary>
    public static bool HasUpgrade(this BaseStateChart node) =>
        node.InfoService.Stage.ConvertZoneTypeInfo.GetConvertType(node.WorldObject.EntityId) != Key.None;
}
